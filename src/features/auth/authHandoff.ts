import type { UserProfile } from "#/fhir/userProfile";
import type { PatientLoginRequest } from "#/services/signInRequests";

/** What a right code gave; the consent page opens the session with it. */
export interface AuthHandoff {
  user: UserProfile;
  credentials: object;
  accessToken?: string;
  /** Whether the user shares the record so far, where that could be read. */
  isSharing?: boolean;
}

/** The request that a new code is asked for with. */
export interface ResendCredentials extends PatientLoginRequest {
  type: "patient";
}

/** Kept in memory alone: what a later step of the same sign-in needs is nobody's business after a restart. */
function holder<Value>() {
  let kept: Value | null = null;
  return {
    set(value: Value) {
      kept = value;
    },
    get: () => kept,
    clear() {
      kept = null;
    },
  };
}

export const { set: setHandoff, get: getHandoff, clear: clearHandoff } = holder<AuthHandoff>();

/** A code that the server told in its answer, as in development. A link must not be able to bring one. */
export const {
  set: setToldCode,
  get: getToldCode,
  clear: clearToldCode,
} = holder<{ login: string; code: string }>();

export const {
  set: setResendCredentials,
  get: getResendCredentials,
  clear: clearResendCredentials,
} = holder<ResendCredentials>();
