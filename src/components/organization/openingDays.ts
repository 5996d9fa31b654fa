import type { LocationHoursOfOperation } from "fhir/r4";

/** Counts for the first of its days. A day with several time slots has an entry for each. */
export type OperatingHoursEntry = LocationHoursOfOperation;

export const DAYS = ["sun", "mon", "tue", "wed", "thu", "fri", "sat"] as const;
export type Day = (typeof DAYS)[number];

export const dayOf = (entry: OperatingHoursEntry): Day | undefined => entry.daysOfWeek?.[0];

/** As the tables take them: an entry for each day, and none twice, since services often share their hours. */
export function hoursByDay(hours: readonly OperatingHoursEntry[] = []): OperatingHoursEntry[] {
  const entries = hours.flatMap((entry) =>
    (entry.daysOfWeek ?? []).map((day) => ({ ...entry, daysOfWeek: [day] })),
  );
  const textOf = ({ daysOfWeek, allDay, openingTime, closingTime }: OperatingHoursEntry) =>
    [daysOfWeek, allDay, openingTime, closingTime].join(" ");
  return [...new Map(entries.map((entry) => [textOf(entry), entry])).values()];
}
