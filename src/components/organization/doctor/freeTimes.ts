import type { FreeSlot } from "#/components/appointments/slotSelection";
import { dayKey } from "#/fhir/dates";
import { splitSlot } from "#/fhir/slots";
import type { Availability } from "#/services/directoryService";

/** The pieces of a doctor's free times that still lie ahead and aren't taken. */
export function freeTimes({ slots = [], bookedStarts = [] }: Availability = {}): FreeSlot[] {
  const now = Date.now();
  const taken = new Set(bookedStarts);
  return slots.flatMap(splitSlot).filter(({ start }) => {
    const time = Date.parse(start);
    return time > now && !taken.has(time);
  });
}

/** The local day of the earliest one. */
export function firstFreeDay(times: readonly FreeSlot[]): string | undefined {
  if (times.length === 0) return undefined;
  return dayKey(Math.min(...times.map(({ start }) => Date.parse(start))));
}
