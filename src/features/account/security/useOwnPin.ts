import { useClient } from "#/core/ClientProvider";
import { general$, signedInUser } from "#/core/stores";
import type { UserProfile } from "#/fhir/userProfile";
import { takeTurns } from "#/platform/turns";
import { accountService } from "#/services/accountService";
import { fetch } from "#/services/fetch";

export interface PinHandlers {
  /** Answers false when the PIN was not set. */
  onUpdatePin: (pin: string) => Promise<unknown>;
  onDisablePin: () => Promise<unknown>;
}

/** Sets and removes the signed-in user's PIN. The answered profile tells the whole application whether there is one. */
export function useOwnPin(): PinHandlers {
  const client = useClient();

  // The answer is a whole profile: an older one must not replace what another change has just brought.
  const send = (request: () => Promise<UserProfile | undefined>) =>
    takeTurns("profile", async () => {
      const user = signedInUser();
      const profile = await fetch(request);
      if (profile && user === signedInUser()) general$.userProfile.set(profile);
      return Boolean(profile);
    });

  return {
    onUpdatePin: (pin) => send(() => accountService.setPin(client)(pin)),
    onDisablePin: () => send(accountService.removePin(client)),
  };
}
