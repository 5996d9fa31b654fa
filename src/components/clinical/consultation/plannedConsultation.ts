import type { CodeableConcept } from "fhir/r4";
import type { ConsultationEncounter } from "#/fhir/consultation";
import { displayCodeableConcept, type OptionsMap } from "#/fhir/display";

export interface ConsultationEntries {
  /** Ids of the patient, of the doctor's role and of the coverage. */
  patient: string;
  doctor: string;
  coverage: string;
  reason: string;
  priority: string;
  healthcareServices: string[];
  chiefComplaint: string;
}

type Labels = Record<"reasons" | "priorities" | "services", OptionsMap>;

const coded = (code: string, labels: OptionsMap): CodeableConcept => ({
  coding: [{ code, display: displayCodeableConcept(code, labels) }],
});

/** A consultation that is to take place. `doctor` is the reference of who is going to hold it. */
export function plannedConsultation(
  entries: Omit<ConsultationEntries, "doctor">,
  doctor: string | undefined,
  labels: Labels,
): ConsultationEncounter {
  const { patient, coverage, reason, priority, healthcareServices, chiefComplaint } = entries;
  return {
    resourceType: "Encounter",
    status: "planned",
    class: {},
    period: { start: new Date().toISOString() },
    subject: { reference: `Patient/${patient}` },
    priority: coded(priority, labels.priorities),
    reasonCode: [coded(reason, labels.reasons), { text: chiefComplaint }],
    type: healthcareServices.map((code) => coded(code, labels.services)),
    extension: coverage ? [{ url: "coverage", valueReference: { reference: `Coverage/${coverage}` } }] : [],
    ...(doctor && { participant: [{ individual: { reference: doctor } }] }),
  };
}
