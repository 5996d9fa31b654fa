import type { CodeableConcept, MedicationRequest } from "fhir/r4";
import { defaultDosage, orderedDoseFirst, type PrescriptionDosage } from "./dosage";
import { withDoseType } from "./doseTexts";
import { doseUnitOf, hasDoseUnit } from "./doseUnits";
import { isSameButForWords } from "./editedDosage";
import { getExtension, withExtension } from "./extensions";
import { isTabletOnly, medicineOf } from "./medicines";
import { conceptKey } from "./pickedCodings";
import { hasOwnWords } from "./posology";
import { withoutAbsent } from "./withoutAbsent";

type Changes = Pick<
  MedicationRequest,
  "medicationCodeableConcept" | "medicationReference" | "extension" | "dosageInstruction" | "dispenseRequest"
>;

/**
 * Another medicine. The generic that was filled in with the old one follows, and only the rhythm is kept of how the old
 * one was taken; between two tablets also how many, where it was counted in these.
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
  const { dispenseRequest } = request;
  const quantity = dispenseRequest?.quantity;
  const isCount = !hasDoseUnit(quantity) || (areTablets && doseUnitOf(quantity) === "tablet");
  const start = defaultDosage(isTabletOnly(medicine) ? oralRouteLabel : undefined);
  return {
    medicationCodeableConcept: medicine,
    medicationReference: undefined,
    extension: follows
      ? withExtension(request.extension, { url: "generic", valueCodeableConcept: medicine })
      : request.extension,
    dosageInstruction: request.dosageInstruction?.map((dosage) => {
      const { id, sequence, timing } = dosage;
      const { doseAndRate, route, extension } = areTablets && countsTablets(dosage) ? dosage : start;
      return withoutAbsent({ id, sequence, timing, doseAndRate, route, extension });
    }),
    dispenseRequest:
      dispenseRequest && withoutAbsent({ ...dispenseRequest, quantity: isCount ? quantity : undefined }),
  };
}

/** Whether nothing in the dose depends on what the tablets hold, as 1,000 mg do. */
const countsTablets = (dosage: PrescriptionDosage) =>
  (dosage.doseAndRate ?? []).every(({ doseQuantity, doseRange, ...rates }) => {
    const counted = [doseQuantity, doseRange?.low, doseRange?.high].filter((amount) => amount !== undefined);
    const isRate = rates.rateQuantity || rates.rateRange || rates.rateRatio;
    return !isRate && counted.every((amount) => doseUnitOf(withDoseType(amount, dosage)) === "tablet");
  });

/** Whether an amount is told in packages, and not in the standard field with that one's unit. */
export const countsPackages = (request: Pick<MedicationRequest, "extension" | "dispenseRequest">) =>
  !request.dispenseRequest?.quantity || !!getExtension(request, "quantity")?.valuePositiveInt;

/** The amount where the request has it. */
export function withPrescribedQuantity(
  { extension, dispenseRequest }: MedicationRequest,
  value: number | undefined,
): Pick<MedicationRequest, "extension" | "dispenseRequest"> {
  return countsPackages({ extension, dispenseRequest })
    ? { extension: withExtension(extension, { url: "quantity", valuePositiveInt: value }), dispenseRequest }
    : {
        extension,
        dispenseRequest: { ...dispenseRequest, quantity: { ...dispenseRequest?.quantity, value } },
      };
}

/** Whether a changed dosage says what is taken, and how. One that was left alone is the affair of who wrote it. */
export function isDosageComplete(dosage: PrescriptionDosage, stored?: PrescriptionDosage): boolean {
  if (stored && isSameButForWords(dosage, stored)) return true;
  const { doseQuantity, doseRange, rateQuantity, rateRange, rateRatio } =
    orderedDoseFirst(dosage.doseAndRate)[0] ?? {};
  const hasDose = hasDoseUnit(doseQuantity) || !!(doseRange || rateQuantity || rateRange || rateRatio);
  return (hasDose || hasOwnWords(dosage)) && !!dosage.route?.coding?.length;
}
