import type {
  CodeableConcept,
  FhirResource,
  Medication,
  MedicationDispense,
  MedicationRequest,
  Quantity,
  Reference,
  Substance,
} from "fhir/r4";
import { catalogueEntryFor } from "./catalogueLookup";
import { codeableConceptDisplay } from "./display";
import { getExtension } from "./extensions";
import { formatQuantity } from "./numbers";
import { conceptKey } from "./pickedCodings";
import { joinPresent } from "./tidyText";
import { unitText } from "./units";

type Medicated = Pick<
  MedicationRequest | MedicationDispense,
  "medicationCodeableConcept" | "medicationReference" | "contained"
>;

/** The record that the server sent along, or that lies within the one that refers to it. */
function referredIn<Resource extends FhirResource>(
  contained: readonly FhirResource[] = [],
  reference?: Reference & { resource?: FhirResource },
) {
  const resource = reference?.resource ?? contained.find(({ id }) => `#${id}` === reference?.reference);
  return resource as Resource | undefined;
}

const medicationOf = ({ medicationReference, contained }: Medicated) =>
  referredIn<Medication>(contained, medicationReference);

/** Nothing for a bare code. */
function wordsOf(concept?: CodeableConcept): string {
  const name = codeableConceptDisplay(concept);
  return concept?.coding?.some(({ code }) => code === name) ? "" : name;
}

/** What a medicine contains, each with its name. */
function ingredientsOf(record: Medicated) {
  const { ingredient = [], contained = [] } = medicationOf(record) ?? {};
  return ingredient.map(({ itemCodeableConcept, itemReference, strength }) => {
    const item = referredIn<Medication | Substance>(
      [...contained, ...(record.contained ?? [])],
      itemReference,
    );
    return { name: wordsOf(itemCodeableConcept ?? item?.code) || (itemReference?.display ?? ""), strength };
  });
}

/** Which medicine a record is about, whichever of the standard's two forms names it. */
export function medicineOf(record: Medicated = {}): CodeableConcept | undefined {
  if (record.medicationCodeableConcept) return record.medicationCodeableConcept;
  const { code } = medicationOf(record) ?? {};
  if (wordsOf(code)) return code;
  const text =
    record.medicationReference?.display ||
    joinPresent(
      ingredientsOf(record).map(({ name }) => name),
      " + ",
    );
  return text ? { ...code, text } : code;
}

/** The generic to prescribe. One that is the medicine's code alone goes by the medicine's own name. */
export function genericOf(request: MedicationRequest): CodeableConcept | undefined {
  const generic = getExtension(request, "generic")?.valueCodeableConcept;
  const medicine = medicineOf(request);
  const hasWords = !!generic?.text || generic?.coding?.some(({ display }) => display);
  return !hasWords && conceptKey(generic) === conceptKey(medicine) ? medicine : generic;
}

const amountText = (quantity?: Quantity) =>
  quantity && formatQuantity({ ...quantity, unit: unitText(quantity) });

/** How much of what is in it, and in which form, where that isn't known from its name. */
export function medicineStrength(record: Medicated): string {
  const strengths = ingredientsOf(record).map(({ name, strength }, _, all) => {
    if (!strength?.numerator?.value) return "";
    // "75 µg/h" may come without the one hour.
    const amounts = [strength.numerator, strength.denominator].map(amountText);
    return joinPresent([all.length > 1 ? name : "", joinPresent(amounts, " / ")], " ");
  });
  return joinPresent([...strengths, codeableConceptDisplay(medicationOf(record)?.form)], ", ");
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
