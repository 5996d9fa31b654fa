/*
 * Gathers what a booking form offers: the patients, the doctor's role with its practitioner, and
 * the free times. Role and times are fetched by separate queries that run again when `roleId`
 * changes. Before they are given out, answers for another role are held back, and times that
 * `isTakenHere` reports are removed.
 */
import type { PractitionerRole } from "fhir/r4";
import type { FreeSlot, ResolvedRole } from "#/components/appointments/slotSelection";
import { useClient } from "#/core/ClientProvider";
import { retryOf } from "#/core/hooks/retryOf";
import { useQuery } from "#/core/hooks/useQuery";
import { appointmentsService } from "#/services/appointmentsService";
import { useOpenRecords } from "#/services/useOpenRecords";
import { useTimesTakenHere } from "#/services/useTimesTakenHere";

/** For whom the user can book, and when the doctor's role has time. */
export function useBookingOptions(roleId: string | undefined) {
  const client = useClient();
  const isTakenHere = useTimesTakenHere();
  const { patients, retry } = useOpenRecords();

  const role = useQuery(
    async (fhirSync): Promise<ResolvedRole | undefined> => {
      if (!roleId) return undefined;
      const found = await fhirSync.readResource<PractitionerRole>("PractitionerRole", roleId);
      // The reference is passed as a copy, so resolving it can't alter the one in `found`.
      const practitioner = found.practitioner && (await client.resolveReference({ ...found.practitioner }));
      return { ...found, practitioner } as ResolvedRole;
    },
    [roleId],
  );
  // The answer carries the id it was asked for, because the slots alone are not checked for whose
  // they are.
  const times = useQuery(
    async (fhirSync) => ({
      roleId,
      slots: roleId ? ((await appointmentsService.getFreeTimes(fhirSync)(roleId)) as FreeSlot[]) : [],
    }),
    [roleId],
  );

  // While another doctor's answers are on their way, or if they fail, the last one's aren't shown as theirs.
  const shownRole = role.data?.id === roleId ? role.data : undefined;
  // After a change from role "a" to "b", the data may still say "a", so the times are undefined
  // until the answer for "b" is in. Undefined thus means not known yet, while an empty list means
  // that no time is free.
  const shownTimes = times.data?.roleId === roleId ? times.data?.slots : undefined;
  return {
    patients,
    retryPatients: retry,
    roles: shownRole ? [shownRole] : [],
    doctors: shownRole?.practitioner?.resource
      ? { [shownRole.id ?? ""]: shownRole.practitioner.resource }
      : {},
    times: shownTimes?.filter(({ start }) => !isTakenHere(start, `PractitionerRole/${roleId}`)),
    isLoadingTimes: times.loading,
    reloadTimes: times.refetch,
    retryTimes: retryOf({ ...times, data: shownTimes }),
  };
}
