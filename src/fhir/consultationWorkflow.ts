import type { ConsultationEncounter } from "./consultation";

interface Step {
  /** Text key. */
  label: string;
  icon: "logout" | "triage" | "play" | "check-circle";
  next: ConsultationEncounter["status"];
}

const STEPS: { [Status in ConsultationEncounter["status"]]?: Step } = {
  planned: { label: "ui.consultation_list_item.arrival", icon: "logout", next: "arrived" },
  arrived: { label: "ui.consultation_list_item.triage", icon: "triage", next: "triaged" },
  triaged: { label: "ui.consultation_list_item.start", icon: "play", next: "in-progress" },
  "in-progress": { label: "ui.consultation_list_item.finish", icon: "check-circle", next: "finished" },
};

/** What comes after the consultation's status; one that isn't of the workflow stays as it is. */
export const nextStep = ({ status }: ConsultationEncounter): Step =>
  STEPS[status] ?? { label: "ui.consultation_list_item.start", icon: "play", next: status };

/** The consultation that doesn't take place, with the reason if there is one. */
export const withCancellation = (
  consultation: ConsultationEncounter,
  status: "entered-in-error" | "cancelled",
  reason?: string,
): ConsultationEncounter => ({
  ...consultation,
  status,
  ...(reason && {
    extension: [...(consultation.extension ?? []), { url: "encounter-cancel-reason", valueString: reason }],
  }),
});
