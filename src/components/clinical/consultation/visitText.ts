import type { CodeableConcept } from "fhir/r4";
import { CONSULTATION_PRIORITIES, CONSULTATION_REASONS } from "#/fhir/consultationStatus";
import { codeableConceptCode, codeableConceptDisplay } from "#/fhir/display";
import { i18n } from "#/i18n/i18n";

const CODES: readonly string[] = [...CONSULTATION_REASONS, ...CONSULTATION_PRIORITIES];

/** The kind or priority of a visit in the language in use; records name them in that of their writer. */
export function visitText(concept?: CodeableConcept): string {
  const code = codeableConceptCode(concept);
  return CODES.includes(code) ? i18n.t(code) : codeableConceptDisplay(concept);
}
