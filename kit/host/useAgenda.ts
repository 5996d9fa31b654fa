/*
 * Reads the agenda from the stored records and saves appointments to it. The list of records is a
 * dependency of the query, since each change replaces that list.
 */
import type { Appointment } from "fhir/r4";
import { useSyncExternalStore } from "react";
import { useQuery } from "#/core/hooks/useQuery";
import { getEhrAppointmentsData } from "#/services/facility/agenda";
import { allRecords, subscribeRecords } from "./memory";
import { resolvedAppointment } from "./resolved";
import { useHost } from "./useHost";

/** A facility's agenda, read anew after every change, and callbacks that change it. */
export function useAgenda() {
  const records = useSyncExternalStore(subscribeRecords, allRecords);
  const agenda = useQuery(getEhrAppointmentsData, [records]);
  const { onSave } = useHost("Appointment");
  return {
    agenda,
    async saveAppointment(appointment: Appointment) {
      const saved = await onSave(appointment);
      // Without an answer from `onSave`, the caller gets that empty value.
      return saved && resolvedAppointment(saved);
    },
  };
}
