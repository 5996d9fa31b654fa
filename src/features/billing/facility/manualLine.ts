/*
 * Converts between an invoice line entered by hand and the few values its form works with.
 * `manualEntries` reads the values from a line, and `manualLine` writes them back over it,
 * comparing with what was stored so that an unchanged type or description isn't rebuilt.
 */
import type { Extension, InvoiceLineItem, Money } from "fhir/r4";
import { ENCOUNTER_KINDS } from "#/components/billing/claims/claimLineForm";
import { lineEntries, lineTypeOf, withLineEntries } from "#/components/billing/lineEntries";
import { codeableConceptCode, displayCodeableConcept } from "#/fhir/display";
import { withExtension } from "#/fhir/extensions";

/**
 * The keys are the codes stored in a line's type extension; the texts supply the display that goes
 * with them.
 */
export const MANUAL_TYPES = {
  "1": "Consultation",
  "2": "Medication dispense",
  "3": "Laboratory exam",
  "4": "Imaging exam",
  "5": "Vision dispense",
};

interface ManualLine {
  type: string;
  description: string;
  price?: Money;
  quantity?: number;
}

/**
 * Called without a line it gives the values of a blank form, with quantity 1. `??` replaces just a
 * missing quantity, so a stored 0 stays 0.
 */
export function manualEntries(line: InvoiceLineItem = {}): ManualLine {
  const { concept, price, quantity } = lineEntries(line);
  return {
    type: lineTypeOf(line) ?? "",
    description: codeableConceptCode(concept),
    price,
    quantity: quantity ?? 1,
  };
}

const coded = (code: string, labels: Record<string, string>) => ({
  coding: [{ code, display: displayCodeableConcept(code, labels) }],
});

/** A line for something that none of the billed records stands for. */
export function manualLine(
  { type, description, price, quantity }: ManualLine,
  line: InvoiceLineItem = {},
): InvoiceLineItem {
  const stored = manualEntries(line);
  // `description` holds a code, not free text. An empty or unchanged one keeps the stored concept
  // as it is, including any display or further codings that `coded` would drop.
  const isRenamed = !!description && description !== stored.description;
  // The base price component stands before the spread, so it serves only lines that bring no
  // `priceComponent` of their own.
  const edited = withLineEntries(
    { priceComponent: [{ type: "base" }], ...line },
    {
      concept: isRenamed ? coded(description, ENCOUNTER_KINDS) : line.chargeItemCodeableConcept,
      price,
      quantity,
    },
  );
  // Changing type "1" to "3" adds a new type extension, while an empty or equal type leaves the
  // stored one alone. The `manual` mark is written in either case.
  const typed = type && type !== stored.type;
  return {
    ...edited,
    extension: [
      ...(typed ? [{ url: "type", valueCodeableConcept: coded(type, MANUAL_TYPES) }] : []),
      { url: "manual", valueBoolean: true },
    ].reduce<Extension[]>(withExtension, edited.extension ?? []),
  };
}
