import type { Invoice } from "fhir/r4";
import { momentText, referredName } from "#/components/cards/recordTexts";
import { resourceIdentifier } from "#/fhir/identifiers";
import { formatMoney } from "#/fhir/money";
import { i18n } from "#/i18n/i18n";
import { invoiceMoney, invoicePaidLabel, invoiceTotal } from "./invoiceAmounts";
import { getPerceived } from "./invoicePayments";

/** What the user sees of an invoice. */
export const invoiceTexts = (invoice: Invoice) => [
  resourceIdentifier(invoice),
  momentText(invoice.date),
  referredName(invoice.subject),
  // Amounts are typed with and without their separators.
  ...[invoiceTotal(invoice), getPerceived(invoice)].flatMap((amount) => [
    formatMoney(invoiceMoney(invoice, amount)),
    String(amount),
  ]),
  i18n.t(invoicePaidLabel(invoice)),
];
