/*
 * Lists the single values of a consultation that are saved separately, each with a title for the
 * user and a way to read it as a string. A value that isn't set is read as the empty string where
 * a fallback is given, so callers can compare texts without asking for undefined. The healthcare
 * services are a list and are described apart from these.
 */
import type { CodeableConcept, Reference } from "fhir/r4";
import { fieldList } from "#/components/foundation/useRecordList";
import { type ConsultationEncounter, consultationChiefComplaint } from "#/fhir/consultation";
import { codeableConceptCode } from "#/fhir/display";
import { getExtension } from "#/fhir/extensions";
import { conceptKey } from "#/fhir/pickedCodings";
import { parseReference } from "#/fhir/references";
import { consultationDoctor } from "./doctors";

interface ConsultationField {
  /** Text key. */
  title: string;
  /**
   * Gets the whole consultation, since a value may sit in an extension or a participant and not in
   * a field of its own.
   */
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

/**
 * Follows the keys above: satisfies checks each entry without widening the keys to string, so a
 * new field adds its name here.
 */
export type ConsultationFieldName = keyof typeof CONSULTATION_FIELDS;

/** What the row of a healthcare service edits. */
export const serviceEntries = (service: CodeableConcept) => ({ code: codeableConceptCode(service) ?? "" });

/** The healthcare services. */
export const SERVICES = fieldList<ConsultationEncounter, "type">("type", serviceEntries);
