import type { LocationHoursOfOperation } from "fhir/r4";

/** Counts for each of its days. A day with several time slots has an entry for each. */
export type OperatingHoursEntry = LocationHoursOfOperation;

export const DAYS = ["sun", "mon", "tue", "wed", "thu", "fri", "sat"] as const;
export type Day = (typeof DAYS)[number];

export const isOpenOn = ({ daysOfWeek = [] }: OperatingHoursEntry, day: Day) => daysOfWeek.includes(day);

/** Changes the time slots of one day, or closes it where nothing is given. The other days of an entry keep theirs. */
export const withDayOf = (
  hours: readonly OperatingHoursEntry[],
  day: Day,
  change: (slot: OperatingHoursEntry, place: number) => OperatingHoursEntry | undefined,
): OperatingHoursEntry[] =>
  hours.flatMap((entry, place) => {
    if (!isOpenOn(entry, day)) return [entry];
    const changed = change(entry, place);
    if (changed === entry) return [entry];
    const others = (entry.daysOfWeek ?? []).filter((other) => other !== day);
    return [
      // First, so that a slot being edited keeps its place.
      ...(changed ? [{ ...changed, daysOfWeek: [day] }] : []),
      ...(others.length > 0 ? [{ ...entry, daysOfWeek: others }] : []),
    ];
  });

/** As the tables take them: an entry for each day, and none twice, since services often share their hours. */
export function hoursByDay(hours: readonly OperatingHoursEntry[] = []): OperatingHoursEntry[] {
  const entries = hours.flatMap((entry) =>
    (entry.daysOfWeek ?? []).map((day) => ({ ...entry, daysOfWeek: [day] })),
  );
  const textOf = ({ daysOfWeek, allDay, openingTime, closingTime }: OperatingHoursEntry) =>
    [daysOfWeek, allDay, openingTime, closingTime].join(" ");
  return [...new Map(entries.map((entry) => [textOf(entry), entry])).values()];
}
