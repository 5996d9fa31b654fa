/*
 * Finds the records that a consultation's slots refer to, and writes new references into it.
 * Reading goes from a slot's references to the contained records and then to those known locally.
 * Writing sends the response through `items` and the reference to it through `onSave`; a new
 * response is stored first, because the reference needs its id.
 */
import type { FhirResource, PlanDefinition, QuestionnaireResponse, Reference } from "fhir/r4";
import { useLatest } from "#/components/foundation/useLatest";
import { resolveReference } from "#/core/localRecords";
import { withAdditionName } from "#/fhir/additionName";
import {
  type OrderSetSlot,
  slotReferences,
  type TemplateSlot,
  withHealthTemplate,
  withOrderSet,
} from "#/fhir/consultationChanges";
import type { KnownConsultation } from "#/fhir/consultationNotes";
import { getExtension } from "#/fhir/extensions";
import { templateOf } from "#/fhir/questionnaireAnswers";
import { getReferenceString } from "#/fhir/references";
import type { useConsultationHost } from "./useConsultationHost";

/** The health templates and order sets of the notes' sections. */
export function useSlots(data: KnownConsultation, host: ReturnType<typeof useConsultationHost>) {
  const latest = useLatest(data);
  const { onSave, items } = host;
  const { consultation, healthTemplates, orderSets = [] } = data;

  /** Lies in the consultation as long as that is open. */
  const recordOf = <Item extends FhirResource>(
    references: Reference[],
    others: readonly FhirResource[] = [],
  ) =>
    references
      .map((reference) => {
        const isMeant = (item: FhirResource) => getReferenceString(item) === reference.reference;
        // The contained records come first, so the consultation's own copy wins over one in
        // `others` with the same reference.
        const known = [...(consultation.contained ?? []), ...others].find(isMeant);
        return (known ?? resolveReference(reference as Reference & { resource?: unknown }).resource) as Item;
      })
      .find(Boolean);

  const responseIn = (slot: TemplateSlot) =>
    recordOf<QuestionnaireResponse>(slotReferences(consultation, "health-template", slot));

  const orderSetIn = (slot: OrderSetSlot) =>
    recordOf<PlanDefinition>(slotReferences(consultation, "order-set", slot), orderSets);

  function change(make: ReturnType<typeof withOrderSet>) {
    // Read at the time of the call: storeResponse gets here after awaiting an addition, when the
    // consultation it was rendered with may be outdated. The same object goes along as `from`, so
    // the two differ only by what `make` did.
    const { consultation } = latest.current;
    return onSave?.(make(consultation), consultation);
  }

  /** Answers whether the response is stored. */
  async function storeResponse(slot: TemplateSlot, response: QuestionnaireResponse) {
    // A filled slot already points to the response, so the consultation itself isn't saved again.
    // Only an explicit false is a failure.
    if (responseIn(slot)) return (await items.onUpdate?.(response)) !== false;
    // An earlier try may have stored the answers, but not their place in the notes.
    const id = await items.onAdd?.(withAdditionName(response, `${consultation.id}-${slot}`));
    if (!id) return false;
    return (await change(withHealthTemplate(slot, id))) !== false;
  }

  /** The orders that come with a template. */
  function orderSetOf(response: QuestionnaireResponse) {
    const reference = getExtension(templateOf(response, healthTemplates), "order-bundle")?.valueReference
      ?.reference;
    // The reference may come with or without its type: for the id "a", both "PlanDefinition/a" and
    // "a" match.
    return orderSets.find(({ id }) => id && [`PlanDefinition/${id}`, id].includes(reference ?? ""));
  }

  const noteOrderSet = (slot: OrderSetSlot, { id = "" }: PlanDefinition) => change(withOrderSet(slot, id));

  return { responseIn, orderSetIn, storeResponse, orderSetOf, noteOrderSet };
}
