import { joinTabs } from "#/platform/tabs";
import { takeTurns } from "#/platform/turns";
import { fillStore } from "./prepareApp";
import { endSession, general$, reloadStores, saveStores } from "./stores";

/**
 * Keeps all open tabs in one session. Where somebody signs in or out, the others end theirs at once and
 * then go on from what that tab has stored.
 */
export function shareSession(endHere: () => void): () => void {
  let isFollowing = false;
  const tokenHere = () => general$.authState.token.get();

  const follow = async (token: string | undefined) => {
    const ended = tokenHere();
    if (token === ended) return;
    isFollowing = true;
    // A tab that was just saving its session when that ended finds it again in what is stored.
    const unwatch = general$.authState.token.onChange(({ value }) => {
      if (value && value === ended) endSession();
    });
    try {
      const reloaded = reloadStores();
      endHere();
      await reloaded;
      fillStore();
    } finally {
      unwatch();
      isFollowing = false;
    }
  };

  const tabs = joinTabs((token) => {
    takeTurns("shared-session", () => follow(token)).catch((error) =>
      console.error("Session of another tab not taken over:", error),
    );
  });
  const unwatch = general$.authState.token.onChange(async ({ value }) => {
    if (isFollowing) return;
    // The others read the session from the storage.
    await saveStores();
    if (value === tokenHere()) tabs.tell(value);
  });

  return () => {
    unwatch();
    tabs.leave();
  };
}
