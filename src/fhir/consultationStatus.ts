import type { ConsultationEncounter } from "./consultation";

/** Kinds of visit and priorities in the order in which they are offered; each code is also its text key. */
export const CONSULTATION_REASONS = ["walk-in", "check-up", "emergency", "follow-up", "routine"] as const;
export const CONSULTATION_PRIORITIES = ["routine", "emergency", "as-needed", "preop", "elective"] as const;

/** Whether it never took place, which every list has to say. */
export const isWithdrawnVisit = ({ status }: { status?: string }) =>
  status === "cancelled" || status === "entered-in-error";

export const isConsultationEnded = (consultation: ConsultationEncounter) =>
  isWithdrawnVisit(consultation) || consultation.status === "finished";

/** Another doctor can take over from the day the consultation is planned. */
export const canChangeDoctor = (consultation: ConsultationEncounter) =>
  !isConsultationEnded(consultation) && !consultation.period?.end;

/** Documentation begins when the patient has arrived. */
export const isDocumentable = (consultation: ConsultationEncounter) =>
  canChangeDoctor(consultation) && consultation.status !== "planned";
