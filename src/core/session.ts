import type { Communication } from "fhir/r4";
import type { UserProfile } from "#/fhir/userProfile";

/** How the client tells that a session began, went on or ended. */
export interface AuthEvent {
  isAuthenticated: boolean;
  accessToken?: string;
  loginId?: string;
  profile?: UserProfile;
  /** Notifications not yet received, to be shown as toasts. */
  notifications?: Communication[];
  expiresAt?: Date;
}
