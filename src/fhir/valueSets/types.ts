import type { ValueSet } from "fhir/r4";

/** Value sets by id. Most ids that a picker may ask for stand here; an unknown id is no error. */
export type ValueSetMap = { ValueSet: Record<string, ValueSet | undefined> };
