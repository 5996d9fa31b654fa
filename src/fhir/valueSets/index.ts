import { fillFrenchLabels } from "../localizedCodes";
import type { ValueSetMap } from "./types";

/** The built-in value sets and their French labels, which are downloads of their own, fetched at the first call. */
export async function loadValueSets(): Promise<ValueSetMap> {
  const [{ VALUE_SETS }, { FRENCH_LABELS }] = await Promise.all([
    import("./valueSets"),
    import("./frenchLabels"),
  ]);
  fillFrenchLabels(FRENCH_LABELS, VALUE_SETS);
  return VALUE_SETS;
}
