import type { InvoiceLineItem, Money } from "fhir/r4";
import { codeableConceptCode, displayCodeableConcept } from "#/fhir/display";
import { getExtension, withExtension } from "#/fhir/extensions";
import { exactAmount, moneyValue } from "#/fhir/money";

export const ENCOUNTER_KINDS = { "1": "Outpatient encounter", "2": "Inpatient encounter" };

/** What the insurer edits of a claimed line. */
export interface ClaimLineEntries {
  /** A code. */
  description: string;
  price?: Money;
  deductible?: Money;
  comment: string;
}

const amountOf = (line: InvoiceLineItem | undefined, wanted: "base" | "deduction") =>
  line?.priceComponent?.find(({ type }) => type === wanted)?.amount;

/** An emptied field still holds its currency. */
const stated = (money?: Money) => (money?.value === undefined ? undefined : money);

export const claimLineEntries = (line?: InvoiceLineItem): ClaimLineEntries => ({
  description: codeableConceptCode(line?.chargeItemCodeableConcept),
  price: amountOf(line, "base"),
  deductible: amountOf(line, "deduction"),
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

/** The line with what was entered; without one a new line. */
export function withClaimLineEntries(entries: ClaimLineEntries, line?: InvoiceLineItem): InvoiceLineItem {
  const { description, price, deductible, comment } = entries;
  const stored = claimLineEntries(line);
  const amounts = { base: stated(price), deduction: stated(deductible) };
  const components = line?.priceComponent ?? [];
  const missing = (["base", "deduction"] as const).filter(
    (type) => !components.some((component) => component.type === type) && (!line || amounts[type]),
  );
  return {
    ...line,
    ...(description !== stored.description && {
      chargeItemCodeableConcept: {
        coding: [{ code: description, display: displayCodeableConcept(description, ENCOUNTER_KINDS) }],
      },
    }),
    priceComponent: [
      ...components.map((component) =>
        component.type === "base" || component.type === "deduction"
          ? { ...component, amount: amounts[component.type] }
          : component,
      ),
      ...missing.map((type) => ({ type, amount: amounts[type] })),
    ],
    ...((!line || comment !== stored.comment) && {
      extension: withExtension(line?.extension, { url: "comment", valueString: comment || undefined }),
    }),
  };
}
