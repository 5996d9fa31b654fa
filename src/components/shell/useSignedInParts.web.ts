import { useLoaded } from "#/components/foundation/useLoaded";
import type { signedInParts } from "./signedInParts";

type Parts = Partial<typeof signedInParts>;

const NONE: Parts = {};
const loadNone = async () => NONE;
const load = async (): Promise<Parts> => (await import("./signedInParts")).signedInParts;

/** A download of its own: whoever signs in shouldn't have to wait for it. */
export function useSignedInParts(isSignedIn: boolean): Parts {
  const loaded = useLoaded(isSignedIn ? load : loadNone) ?? NONE;
  return isSignedIn ? loaded : NONE;
}
