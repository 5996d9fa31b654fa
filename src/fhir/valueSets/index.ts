import type { ValueSetMap } from "./types";

/** The built-in value sets; their codes are a chunk of their own, fetched at the first call. */
export async function loadValueSets(): Promise<ValueSetMap> {
  return (await import("./valueSets")).VALUE_SETS;
}
