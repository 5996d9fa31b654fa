import type { Communication } from "fhir/r4";
import type { ClientContext } from "#/core/ClientProvider";
import { general$ } from "#/core/stores";
import type { UserProfile } from "#/fhir/userProfile";
import { type AuthHandoff, clearResendCredentials, clearToldCode } from "./authHandoff";

const SESSION_LENGTH = 24 * 60 * 60 * 1000;

type SessionContext = Pick<ClientContext, "client" | "startLogin" | "get">;

function announce(
  { client }: SessionContext,
  accessToken: string,
  profile: UserProfile,
  notifications?: Communication[],
) {
  client?.emit("auth", {
    isAuthenticated: true,
    loginId: profile.id,
    accessToken,
    expiresAt: new Date(Date.now() + SESSION_LENGTH),
    profile,
    notifications,
  });
}

/** Signs the user in with what a right code gave. Without an id there is nobody to sign in. */
export async function openSession(context: SessionContext, { user, credentials, accessToken }: AuthHandoff) {
  if (!user.id) return;
  if (accessToken) {
    announce(context, accessToken, user);
  } else {
    const { code } = await context.startLogin(credentials, user);
    if (!code) throw new Error("The server opened no session");
  }
  clearResendCredentials();
  clearToldCode();
}

interface Bootstrap {
  profile?: UserProfile;
  notifications?: Communication[];
}

/**
 * Replaces the profile that came with the code by the complete one, and tells what the user hasn't read yet. The
 * session stands without it too.
 */
export async function refreshProfile(context: SessionContext, accessToken: string) {
  const answer = await context.get<Bootstrap>("patient/bootstrap").catch(() => undefined);
  // Signed out, or in as somebody else, while the answer was on its way.
  if (!answer?.profile || general$.authState.token.get() !== accessToken) return;
  const unread = answer.notifications?.filter(({ received }) => !received);
  announce(context, accessToken, answer.profile, unread);
}
