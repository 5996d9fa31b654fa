import type { Invoice } from "fhir/r4";
import { momentText, referredName } from "#/components/cards/recordTexts";
import { resourceIdentifier } from "#/fhir/identifiers";
import { formatMoney } from "#/fhir/money";
import { i18n } from "#/i18n/i18n";
import { invoicePaidLabel, receivedSums, totalSums } from "./invoiceAmounts";

/** What the user sees of an invoice. */
export const invoiceTexts = (invoice: Invoice) => [
  resourceIdentifier(invoice),
  momentText(invoice.date),
  referredName(invoice.subject),
  // Amounts are typed with and without their separators.
  ...[...totalSums(invoice), ...receivedSums(invoice)].flatMap((sum) => [
    formatMoney(sum),
    String(sum.value),
  ]),
  i18n.t(invoicePaidLabel(invoice)),
];
