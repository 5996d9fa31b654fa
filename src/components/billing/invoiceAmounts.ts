import type { Invoice, Money } from "fhir/r4";
import type { ListSortOption } from "#/components/lists/filterRecords";
import type { ThemeColorKey } from "#/core/tenant";
import { moneyValue, sumOf, sumsByCurrency } from "#/fhir/money";
import { getPayments, getPerceived } from "./invoicePayments";
import { lineAmount, lineCosts, netTotal } from "./lineTotals";

/** How far an invoice is paid, which is a translation key too. */
type PaidState = "draft" | "issued" | "partially_paid" | "paid" | "cancelled" | "entered-in-error";

const PAID_STATE_COLORS: Record<PaidState, ThemeColorKey> = {
  draft: "primary",
  issued: "warning",
  partially_paid: "warning",
  paid: "secondary",
  cancelled: "error",
  "entered-in-error": "error",
};

export const invoiceTaxes = (invoice?: Invoice): number =>
  sumOf(invoice?.lineItem, (line) => lineAmount(line, "tax"));

/** The stored total, of which some state the gross one alone, else what the lines come to. */
export const invoiceTotal = (invoice?: Invoice): number =>
  invoice?.totalNet?.value ?? invoice?.totalGross?.value ?? moneyValue(netTotal(invoice?.lineItem));

const pricesOf = (invoice?: Invoice) =>
  (invoice?.lineItem ?? []).flatMap(({ priceComponent = [] }) => priceComponent);

/** That the invoice is made out in. */
function currencyOf(invoice?: Invoice): Money["currency"] {
  const amounts = [invoice?.totalNet, invoice?.totalGross, ...pricesOf(invoice).map(({ amount }) => amount)];
  return amounts.find((money) => money?.currency)?.currency;
}

/** An amount in the currency that the invoice is made out in. */
export function invoiceMoney(invoice: Invoice | undefined, value: number): Money {
  const currency = currencyOf(invoice);
  return { value, ...(currency && { currency }) };
}

/** The total as it is shown: what the lines come to may be in several currencies. */
export function totalSums(invoice?: Invoice): Money[] {
  const stored = [invoice?.totalNet, invoice?.totalGross].find((total) => total?.value !== undefined);
  return sumsByCurrency(
    stored ? [stored] : (invoice?.lineItem ?? []).flatMap(lineCosts),
    currencyOf(invoice),
  );
}

export function taxSums(invoice?: Invoice): Money[] {
  const taxes = pricesOf(invoice).flatMap(({ type, amount }) => (type === "tax" && amount ? [amount] : []));
  return sumsByCurrency(taxes, currencyOf(invoice));
}

export const receivedSums = (invoice?: Invoice): Money[] =>
  sumsByCurrency(
    getPayments(invoice).flatMap(({ paymentAmount }) => paymentAmount ?? []),
    currencyOf(invoice),
  );

/** Whether each sum was received in its own currency. Publishing needs no warning then. */
export function isFullyPaid(invoice?: Invoice): boolean {
  const received = receivedSums(invoice);
  return totalSums(invoice).every(({ value, currency }) => {
    const fitting = received.filter((sum) => !currency || sum.currency === currency);
    return sumOf(fitting, moneyValue) >= moneyValue({ value });
  });
}

export function invoicePaidLabel(invoice?: Invoice): PaidState {
  switch (invoice?.status) {
    case "draft":
    case "cancelled":
    case "entered-in-error":
      return invoice.status;
    case "balanced":
      return "paid";
  }
  const asksForMoney = totalSums(invoice).some(({ value = 0 }) => value > 0);
  if (asksForMoney && isFullyPaid(invoice)) return "paid";
  return getPerceived(invoice) > 0 ? "partially_paid" : "issued";
}

export const invoiceBadgeStatus = (state: PaidState): ThemeColorKey => PAID_STATE_COLORS[state];

const byText = (textOf: (invoice: Invoice) => string | undefined) => (a: Invoice, b: Invoice) =>
  (textOf(a) ?? "").localeCompare(textOf(b) ?? "");

export const invoiceSortOptions = (): ListSortOption<Invoice>[] => [
  { key: "date", label: "date", compare: byText(({ date }) => date) },
  {
    key: "amount",
    label: "amount",
    compare: (a, b) => invoiceTotal(a) - invoiceTotal(b),
  },
  { key: "status", label: "status", compare: byText(({ status }) => status) },
];
