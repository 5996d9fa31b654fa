import type { Encounter, MedicationRequest, ServiceRequest } from "fhir/r4";
import { dosageTexts } from "#/i18n/dosageTexts";
import { codedKey } from "#/i18n/keys";
import { isWithdrawnVisit } from "./consultationStatus";
import { fhirContext } from "./context";
import { codeableConceptDisplay } from "./display";
import { dosesText } from "./doseTexts";
import { type Bilingual, inLanguage } from "./inLanguage";
import { medicineOf, prescriptionsOf } from "./medicines";
import { getWorkflowStatus, isForbidden, isWithdrawn, type Order } from "./orderWorkflow";

/** The medicine's own record wasn't sent along. */
const UNNAMED: Bilingual = ["Unnamed medicine", "Médicament sans nom"];

/** What a prescription is of, or warns of. */
export function medicineName(request: Partial<MedicationRequest>): string {
  const name =
    codeableConceptDisplay(medicineOf(request)) || (request.medicationReference ? inLanguage(UNNAMED) : "");
  return isForbidden(request)
    ? dosageTexts(fhirContext.language)("ui.dosage.not_to_do.medicine", { name })
    : name;
}

/** What a request asks for, or warns of. */
export function examinationName(request?: Partial<ServiceRequest>): string {
  const name = codeableConceptDisplay(request?.code);
  return isForbidden(request)
    ? dosageTexts(fhirContext.language)("ui.dosage.not_to_do.request", { name })
    : name;
}

const withdrawnText = (status: string) =>
  dosageTexts(fhirContext.language)(codedKey("ui.dosage.withdrawn", status));

/** Why an order no longer holds, for lists that have no badges. */
export const withdrawnOrderText = (order: Order): string =>
  isWithdrawn(order) ? withdrawnText(getWorkflowStatus(order)) : "";

/** The same of a consultation that never took place. */
export const withdrawnVisitText = (visit: Pick<Encounter, "status">): string =>
  isWithdrawnVisit(visit) ? withdrawnText(visit.status) : "";

/** All medicines of a prescription, each with its dose. */
export const medicationsOf = (request: MedicationRequest): string =>
  prescriptionsOf(request)
    .map((one) => {
      const doses = isForbidden(one) ? "" : dosesText(one.dosageInstruction);
      return doses ? `${medicineName(one)} (${doses})` : medicineName(one);
    })
    .join(", ");
