import type { LocationHoursOfOperation } from "fhir/r4";

/** Counts for the first of its days. A day with several time slots has an entry for each. */
export type OperatingHoursEntry = LocationHoursOfOperation;

export const DAYS = ["sun", "mon", "tue", "wed", "thu", "fri", "sat"] as const;
export type Day = (typeof DAYS)[number];

export const dayOf = (entry: OperatingHoursEntry): Day | undefined => entry.daysOfWeek?.[0];
