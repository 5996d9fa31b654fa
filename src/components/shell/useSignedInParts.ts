/*
 * Gives the statically imported parts at once, or none when signed out.
 */
import { signedInParts } from "./signedInParts";

export const useSignedInParts = (isSignedIn: boolean): Partial<typeof signedInParts> =>
  isSignedIn ? signedInParts : {};
