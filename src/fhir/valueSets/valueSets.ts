import type { ValueSetMap } from "./types";

export const VALUE_SETS: ValueSetMap = { ValueSet: {} };
