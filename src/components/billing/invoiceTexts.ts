import type { Invoice } from "fhir/r4";
import { referredName } from "#/components/cards/recordTexts";
import { formatDate } from "#/fhir/dates";
import { resourceIdentifier } from "#/fhir/identifiers";
import { formatMoney } from "#/fhir/money";
import { i18n } from "#/i18n/i18n";
import { invoiceMoney, invoicePaidLabel, invoiceTotal } from "./invoiceAmounts";
import { getPerceived } from "./invoicePayments";

/** What the user sees of an invoice. */
export const invoiceTexts = (invoice: Invoice) => [
  resourceIdentifier(invoice),
  formatDate(invoice.date, "LLL"),
  referredName(invoice.subject),
  // Amounts are typed with and without their separators.
  ...[invoiceTotal(invoice), getPerceived(invoice)].flatMap((amount) => [
    formatMoney(invoiceMoney(invoice, amount)),
    String(amount),
  ]),
  i18n.t(invoicePaidLabel(invoice)),
];
