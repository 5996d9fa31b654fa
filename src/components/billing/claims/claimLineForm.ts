/*
 * Turns an invoice line into the entries an insurer edits and folds the edited entries back into
 * the line. Writing back first reads the stored line with the same reader and replaces only the
 * parts whose entries differ, so tax components and split deductions survive an edit of something
 * else. Two helpers work out, from the entered price and deductible alone, what is left and
 * whether the deductible is too high.
 */
import type { InvoiceLineItem, InvoiceLineItemPriceComponent, Money } from "fhir/r4";
import { compareObjects } from "#/fhir/compare";
import { codeableConceptCode, displayCodeableConcept } from "#/fhir/display";
import { getExtension, withExtension } from "#/fhir/extensions";
import { exactAmount, moneyValue } from "#/fhir/money";
import { lineDeduction } from "../lineMoney";
import { basePrice } from "../lineTotals";

/**
 * Keyed by the code that is entered as the description; the text becomes the display of the
 * written coding.
 */
export const ENCOUNTER_KINDS = { "1": "Outpatient encounter", "2": "Inpatient encounter" };

/** What the insurer edits of a claimed line. */
export interface ClaimLineEntries {
  /** A code. */
  description: string;
  price?: Money;
  deductible?: Money;
  comment: string;
}

/** An emptied field still holds its currency. */
const stated = (money?: Money) => (money?.value === undefined ? undefined : money);

export const claimLineEntries = (line?: InvoiceLineItem): ClaimLineEntries => ({
  description: codeableConceptCode(line?.chargeItemCodeableConcept),
  price: basePrice(line),
  deductible: line && lineDeduction(line),
  comment: getExtension(line, "comment")?.valueString ?? "",
});

/** What is left of the price after the deductible, in the price's currency. */
export const nonDeductible = ({
  price,
  deductible,
}: Pick<ClaimLineEntries, "price" | "deductible">): Money => ({
  ...price,
  value: exactAmount(moneyValue(price) - moneyValue(deductible)),
});

/**
 * A negative price counts as 0 here. A deductible equal to the price passes: 1000 of 1000 is
 * allowed, 1001 is not.
 */
export const exceedsPrice = ({ price, deductible }: Pick<ClaimLineEntries, "price" | "deductible">) =>
  moneyValue(deductible) > Math.max(0, moneyValue(price));

type Components = readonly InvoiceLineItemPriceComponent[];

/** The one amount of a kind, in the place of all that there were. */
function withAmount(components: Components, type: "base" | "deduction", amount?: Money): Components {
  const place = components.findIndex((component) => component.type === type);
  // With no component of that kind the new one goes last, so the existing order stays.
  if (place < 0) return [...components, { type, amount }];
  return components.flatMap((component, index) => {
    if (component.type !== type) return [component];
    // The entry stands for the sum of all deductions, so the later ones must go: 50 and 100
    // changed to 200 leave one 200, where keeping the second would read back as 300.
    return index === place ? [{ ...component, amount }] : [];
  });
}

/** The line with what was entered; without one a new line. */
export function withClaimLineEntries(entries: ClaimLineEntries, line?: InvoiceLineItem): InvoiceLineItem {
  const { description, price, deductible, comment } = entries;
  const stored = claimLineEntries(line);
  // Both sides go through stated, so a field that holds only a currency equals a missing amount.
  // Without a line every amount counts as changed.
  const isChanged = (entered?: Money, known?: Money) =>
    !line || !compareObjects(stated(entered), stated(known));
  let components: Components = line?.priceComponent ?? [];
  if (isChanged(price, stored.price)) components = withAmount(components, "base", stated(price));
  if (isChanged(deductible, stored.deductible)) {
    components = withAmount(components, "deduction", stated(deductible));
  }
  return {
    ...line,
    ...(description !== stored.description && {
      chargeItemCodeableConcept: {
        coding: [{ code: description, display: displayCodeableConcept(description, ENCOUNTER_KINDS) }],
      },
    }),
    priceComponent: [...components],
    ...((!line || comment !== stored.comment) && {
      extension: withExtension(line?.extension, { url: "comment", valueString: comment || undefined }),
    }),
  };
}
