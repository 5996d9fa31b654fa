/*
 * Plays the sign-out of another tab while this tab's session is still in the storage. The reload
 * is held up halfway, so the test can look at the token both before and after the stored content
 * arrives.
 */
import { storage } from "#/platform/storage";
import { joinTabs } from "#/platform/tabs";
import { shareSession } from "./sharedSession";
import { endSession, general$, loadStores, saveStores } from "./stores";

jest.mock("#/platform/tabs", () => ({ joinTabs: jest.fn(() => ({ tell: jest.fn(), leave: jest.fn() })) }));

test("a session that ended in another tab stays ended, though this one was just saving it", async () => {
  await loadStores();
  general$.set((state) => ({
    ...state,
    authState: { loginId: "l", token: "t" },
    userProfile: { id: "ada" },
  }));
  await saveStores();
  const leave = shareSession(endSession);
  // The callback that shareSession gave to joinTabs; calling it stands for a message from another
  // tab.
  const [hear] = jest.mocked(joinTabs).mock.calls[0];

  // What else was stored takes its time to arrive, and until then nothing may be read for the ended session.
  const { entries } = storage;
  let arrive = () => {};
  const isDue = new Promise<void>((resolve) => (arrive = resolve));
  jest.spyOn(storage, "entries").mockImplementation(async (prefix) => {
    if (prefix.startsWith("get-cache")) await isDue;
    return entries(prefix);
  });
  hear(undefined);
  await new Promise((resolve) => setTimeout(resolve, 50));
  // The reload still hangs on the held entries, so this shows that the session ends without
  // waiting for it.
  expect(general$.authState.token.get()).toBeUndefined();
  arrive();
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(general$.authState.token.get()).toBeUndefined();
  expect(general$.userProfile.get()).toBeUndefined();
  leave();
});
