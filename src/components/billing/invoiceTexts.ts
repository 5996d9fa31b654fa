import type { Invoice, Patient } from "fhir/r4";
import { partyName } from "#/components/cards/recordTexts";
import { embedded } from "#/components/cards/resolved";
import { formatDate } from "#/fhir/dates";
import { resourceIdentifier } from "#/fhir/identifiers";
import { formatNumber } from "#/fhir/numbers";
import { i18n } from "#/i18n/i18n";
import { invoicePaidLabel, invoiceTotal } from "./invoiceAmounts";
import { getPerceived } from "./invoicePayments";

/** What the user sees of an invoice. */
export const invoiceTexts = (invoice: Invoice) => [
  resourceIdentifier(invoice),
  formatDate(invoice.date, "LLL"),
  partyName(embedded<Patient>(invoice.subject)),
  // Amounts are typed with and without their separators.
  ...[invoiceTotal(invoice), getPerceived(invoice)].flatMap((amount) => [
    formatNumber(amount),
    String(amount),
  ]),
  i18n.t(invoicePaidLabel(invoice)),
];
