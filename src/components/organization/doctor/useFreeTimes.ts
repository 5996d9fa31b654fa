/*
 * Turns a doctor's availability into bookable times and completes them in a second step. The times
 * are read first and can be shown at once; their references then drive the reading of the
 * schedules. On each render the two are joined, and what has been taken here in the meantime is
 * left out.
 */
import type { Schedule } from "fhir/r4";
import { roleOf } from "#/components/appointments/calendarEntry";
import type { FreeSlot } from "#/components/appointments/slotSelection";
import type { Resolved } from "#/components/cards/resolved";
import { isRefusal } from "#/core/answers";
import { useClient } from "#/core/ClientProvider";
import { useQuery } from "#/core/hooks/useQuery";
import { directoryService } from "#/services/directoryService";
import type { CanGet } from "#/services/requestContext";
import { useTimesTakenHere } from "#/services/useTimesTakenHere";
import { freeTimes } from "./freeTimes";

/** When a doctor can be booked. The schedules, which tell for which role, follow a little later. */
export function useFreeTimes(doctorId: string) {
  const { resolveReference } = useClient();
  const isTakenHere = useTimesTakenHere();
  const times = useQuery((service) => readFreeTimes(service, doctorId), [doctorId], { readsOnFocus: true });
  const schedules = useQuery(async () => {
    // Many times share a schedule, so each reference is resolved once.
    const references = new Set(times.data?.map(({ schedule }) => schedule.reference));
    const read = await Promise.all([...references].map((reference) => resolveReference({ reference })));
    return new Map(read.map((schedule) => [schedule.reference, schedule as Resolved<Schedule>]));
  }, [times.data]);

  // The time's own fields win over those read, and until the schedules are there nothing is added.
  const withSchedule = (time: FreeSlot): FreeSlot => ({
    ...time,
    schedule: { ...schedules.data?.get(time.schedule.reference), ...time.schedule },
  });
  const isFree = (time: FreeSlot) => !isTakenHere(time.start, roleOf(time)?.reference);
  // Filtered after joining, since the role may be known only from the schedule.
  return { ...times, data: times.data?.map(withSchedule).filter(isFree) };
}

async function readFreeTimes(service: CanGet, doctorId: string) {
  try {
    return freeTimes(await directoryService.getAvailability(service)(doctorId));
  } catch (error) {
    // Not everyone takes appointments.
    if (isRefusal(error)) return [];
    // Other failures go on to the query, so they aren't mistaken for a doctor without free times.
    throw error;
  }
}
