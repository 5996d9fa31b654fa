import type { Appointment, Patient, Task } from "fhir/r4";
import { succeeds } from "#/components/foundation/succeeds";
import { parseReference } from "#/fhir/references";

export interface ConsultationStart {
  /** Gets the patient where the appointment carries the record. */
  onStartConsultation?: (appointment: Appointment, patient?: Patient) => unknown;
  /** Stores the completed task. */
  onCloseTask?: (task: Task) => unknown;
}

/** Starts the consultation; what waited for it is then done. */
export const consultationStarter = (tasks: readonly Task[], host: ConsultationStart) => {
  const { onStartConsultation, onCloseTask } = host;
  if (!onStartConsultation) return undefined;
  return async (appointment: Appointment, patient?: Patient) => {
    if (!(await succeeds(() => onStartConsultation(appointment, patient)))) return;
    const task = tasks.find(({ focus }) => appointment.id && parseReference(focus)[1] === appointment.id);
    if (task) await succeeds(() => onCloseTask?.({ ...task, status: "completed" }));
  };
};
