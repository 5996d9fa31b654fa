import { fillFrenchLabels } from "../localizedCodes";
import type { ValueSetMap } from "./types";

/** The built-in value sets and their French labels, which are downloads of their own, fetched at the first call. */
export async function loadValueSets(): Promise<ValueSetMap> {
  const [{ VALUE_SETS }, { FRENCH_LABELS }, { VACCINE_NAMES }] = await Promise.all([
    import("./valueSets"),
    import("./frenchLabels"),
    import("./vaccineNames"),
  ]);
  fillFrenchLabels(FRENCH_LABELS, VALUE_SETS, VACCINE_NAMES);
  return VALUE_SETS;
}
