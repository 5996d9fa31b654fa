import type { Address } from "fhir/r4";

/** Where an organization is, without streets. */
export const townsOf = (addresses: readonly Address[] = []) =>
  addresses
    .map(({ city, district, state }) => [city, district, state].filter(Boolean).join(", "))
    .filter(Boolean)
    .join(", ");
