import type { CodeableConcept, Medication, MedicationDispense, MedicationRequest, Reference } from "fhir/r4";
import { catalogueEntryFor } from "./catalogueLookup";
import { codeableConceptDisplay } from "./display";
import { getExtension } from "./extensions";
import { formatQuantity } from "./numbers";
import { conceptKey } from "./pickedCodings";
import { joinPresent } from "./tidyText";

type Medicated = Pick<
  MedicationRequest | MedicationDispense,
  "medicationCodeableConcept" | "medicationReference" | "contained"
>;

/** With the record that the server sent along. */
type SentMedication = Reference & { resource?: Medication };

function medicationOf({ medicationReference, contained = [] }: Medicated): Medication | undefined {
  const reference = medicationReference as SentMedication | undefined;
  if (reference?.resource) return reference.resource;
  return contained.find(
    (each): each is Medication =>
      each.resourceType === "Medication" && `#${each.id}` === reference?.reference,
  );
}

/** Which medicine a record is about, whichever of the standard's two forms names it. */
export function medicineOf(record: Medicated = {}): CodeableConcept | undefined {
  if (record.medicationCodeableConcept) return record.medicationCodeableConcept;
  const { code, ingredient = [] } = medicationOf(record) ?? {};
  if (code) return code;
  const text =
    record.medicationReference?.display ||
    ingredient
      .flatMap(({ itemCodeableConcept: item }) => item?.text || item?.coding?.[0]?.display || [])
      .join(" + ");
  return text ? { text } : undefined;
}

/** The generic to prescribe. One that is the medicine's code alone goes by the medicine's own name. */
export function genericOf(request: MedicationRequest): CodeableConcept | undefined {
  const generic = getExtension(request, "generic")?.valueCodeableConcept;
  const medicine = medicineOf(request);
  const hasWords = !!generic?.text || generic?.coding?.some(({ display }) => display);
  return !hasWords && conceptKey(generic) === conceptKey(medicine) ? medicine : generic;
}

/** How much of what is in it, and in which form, where that isn't known from its name. */
export function medicineStrength(record: Medicated): string {
  const { form, ingredient = [] } = medicationOf(record) ?? {};
  const strengths = ingredient.map(({ itemCodeableConcept, strength }) => {
    const amounts = [strength?.numerator, strength?.denominator].filter((amount) => amount?.value);
    const text = amounts.map(formatQuantity).join(" / ");
    return (
      text &&
      joinPresent(
        [ingredient.length > 1 && codeableConceptDisplay(itemCodeableConcept), text].filter(Boolean),
        " ",
      )
    );
  });
  return joinPresent([...strengths, codeableConceptDisplay(form)], ", ");
}

/** All medicines of a prescription: the first one holds the others, and what these refer to. */
export function prescriptionsOf(request: MedicationRequest): MedicationRequest[] {
  const others = (request.contained ?? []).filter((each) => each.resourceType === "MedicationRequest");
  return [
    request,
    ...others.map((other) => {
      const resource = medicationOf({ ...other, contained: request.contained });
      if (!resource) return other;
      return { ...other, medicationReference: { ...other.medicationReference, resource } as Reference };
    }),
  ];
}

/** How much is prescribed: packages, or what the request's standard field counts. Nothing where it isn't limited. */
export function prescribedQuantity(request: MedicationRequest): number | undefined {
  return getExtension(request, "quantity")?.valuePositiveInt ?? request.dispenseRequest?.quantity?.value;
}

/** Whether it is known that the medicine is made as a tablet, and in no other form. */
export function isTabletOnly(medicine?: CodeableConcept): boolean {
  const entries =
    medicine?.coding?.flatMap(({ system, code }) => catalogueEntryFor(system, code) ?? []) ?? [];
  const forms = entries[0]?.presentations ?? [];
  return forms.length > 0 && forms.every(({ form }) => form === "Comprimé");
}
