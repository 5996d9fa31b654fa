import type { Reference } from "fhir/r4";
import { type ConsultationEncounter, consultationChiefComplaint } from "#/fhir/consultation";
import { codeableConceptCode } from "#/fhir/display";
import { getExtension } from "#/fhir/extensions";
import { conceptKey } from "#/fhir/pickedCodings";
import { parseReference } from "#/fhir/references";
import { consultationDoctor } from "./doctors";

interface ConsultationField {
  /** Text key. */
  title: string;
  read: (consultation: ConsultationEncounter) => string;
}

export const coverageReference = (consultation: ConsultationEncounter): Reference | undefined =>
  getExtension(consultation, "coverage")?.valueReference;

/** What is saved of the consultation itself, each for itself. */
export const CONSULTATION_FIELDS = {
  reason: {
    title: "feature_consultation.consultation_detail.classification.reason",
    read: ({ reasonCode }) => conceptKey(reasonCode?.[0]),
  },
  priority: { title: "priority", read: ({ priority }) => conceptKey(priority) },
  doctor: {
    title: "feature_consultation.ehr_consultation_detail.doctor",
    read: (consultation) => consultationDoctor(consultation).roleId,
  },
  coverage: {
    title: "feature_consultation.ehr_consultation_detail.coverage.label",
    read: (consultation) => parseReference(coverageReference(consultation))[1] ?? "",
  },
  "chief-complaint": { title: "chief_complaint", read: consultationChiefComplaint },
  "additional-info": {
    title: "feature_consultation.consultation_detail.reasons.additional_info",
    read: (consultation) => getExtension(consultation, "additional-info")?.valueString ?? "",
  },
} satisfies Record<string, ConsultationField>;

export type ConsultationFieldName = keyof typeof CONSULTATION_FIELDS;

/** Place of each healthcare service → its code. It stays with the service when another one goes. */
export function serviceCodes({ type = [] }: Pick<ConsultationEncounter, "type">): Record<string, string> {
  const codes = type.map((service) => codeableConceptCode(service) ?? "");
  const placeOf = (code: string, place: number) =>
    codes.slice(0, place).filter((other) => other === code).length;
  return Object.fromEntries(codes.map((code, place) => [`${code}#${placeOf(code, place)}`, code]));
}
