import type { CodeableConcept, MedicationRequest } from "fhir/r4";
import { defaultDosage, orderedDoseFirst, type PrescriptionDosage } from "./dosage";
import { hasDoseUnit } from "./doseUnits";
import { isSameButForWords } from "./editedDosage";
import { getExtension, withExtension } from "./extensions";
import { isTabletOnly, medicineOf } from "./medicines";
import { conceptKey } from "./pickedCodings";
import { hasOwnWords } from "./posology";

type Changes = Pick<
  MedicationRequest,
  "medicationCodeableConcept" | "medicationReference" | "extension" | "dosageInstruction"
>;

/**
 * Another medicine. The generic that was filled in with the old one follows, and what was taken of the old one says
 * nothing about the new one, unless both are tablets.
 */
export function withMedicine(
  request: MedicationRequest,
  medicine: CodeableConcept,
  oralRouteLabel: string,
): Changes {
  const old = medicineOf(request);
  const generic = getExtension(request, "generic")?.valueCodeableConcept;
  const follows = !conceptKey(generic) || conceptKey(generic) === conceptKey(old);
  const areTablets = isTabletOnly(old) && isTabletOnly(medicine);
  return {
    medicationCodeableConcept: medicine,
    medicationReference: undefined,
    extension: follows
      ? withExtension(request.extension, { url: "generic", valueCodeableConcept: medicine })
      : request.extension,
    dosageInstruction: areTablets
      ? request.dosageInstruction
      : request.dosageInstruction?.map((dosage) =>
          restarted(dosage, isTabletOnly(medicine) ? oralRouteLabel : undefined),
        ),
  };
}

/** When and how long stays; how much, by which way and in which words belonged to the old medicine. */
function restarted(dosage: PrescriptionDosage, oralRouteLabel?: string): PrescriptionDosage {
  const { doseAndRate: _dose, route: _route, text: _text, ...others } = dosage;
  const { doseAndRate, route, extension } = defaultDosage(oralRouteLabel);
  return { ...others, extension, ...(doseAndRate && { doseAndRate }), ...(route && { route }) };
}

/** The amount where the request has it: in packages, or in its standard field with that one's unit. */
export function withPrescribedQuantity(
  { extension, dispenseRequest }: MedicationRequest,
  value: number | undefined,
): Pick<MedicationRequest, "extension" | "dispenseRequest"> {
  const isStandard = !getExtension({ extension }, "quantity")?.valuePositiveInt && dispenseRequest?.quantity;
  return isStandard
    ? { extension, dispenseRequest: { ...dispenseRequest, quantity: { ...dispenseRequest.quantity, value } } }
    : { extension: withExtension(extension, { url: "quantity", valuePositiveInt: value }), dispenseRequest };
}

/** Whether a changed dosage says what is taken, and how. One that was left alone is the affair of who wrote it. */
export function isDosageComplete(dosage: PrescriptionDosage, stored?: PrescriptionDosage): boolean {
  if (stored && isSameButForWords(dosage, stored)) return true;
  const { doseQuantity, doseRange, rateQuantity, rateRange, rateRatio } =
    orderedDoseFirst(dosage.doseAndRate)[0] ?? {};
  const hasDose = hasDoseUnit(doseQuantity) || !!(doseRange || rateQuantity || rateRange || rateRatio);
  return (hasDose || hasOwnWords(dosage)) && !!dosage.route?.coding?.length;
}
