/*
 * Joins the names of a prescription's drugs with commas, leaving out contained resources of other
 * types.
 */
import type { MedicationRequest } from "fhir/r4";
import type { TFunction } from "i18next";
import { codeableConceptDisplay } from "#/fhir/display";
import { doseText } from "#/fhir/posology";

function medicationText({ medicationCodeableConcept, dosageInstruction }: MedicationRequest, t: TFunction) {
  // Just the first dose of the first instruction is read; if any link is missing, the name stands
  // without brackets.
  const dose = dosageInstruction?.[0]?.doseAndRate?.[0]?.doseQuantity;
  const name = codeableConceptDisplay(medicationCodeableConcept);
  return dose ? `${name} (${doseText(dose, t)})` : name;
}

/** All drugs of a prescription: the first one holds the others. */
export const medicationsOf = (request: MedicationRequest, t: TFunction) =>
  [request, ...(request.contained ?? []).filter((one) => one.resourceType === "MedicationRequest")]
    .map((one) => medicationText(one, t))
    .join(", ");
