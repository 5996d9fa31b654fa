/*
 * Turns a payment into the flat fields of a form and back, creates new payments, and works out how
 * much may still be paid. paymentEntries reads the fields and withPaymentEntries writes them into
 * a copy, so that whatever the form doesn't show is kept. payableTotal gives the total that
 * remainingDue and exceedsTotal can be given along with the facility's own payments.
 */
import dayjs from "dayjs";
import type { Identifier, Invoice, Money, PaymentReconciliation } from "fhir/r4";
import { codeableConceptCode } from "#/fhir/display";
import { getExtension, withExtension } from "#/fhir/extensions";
import { exactAmount, moneyValue, sumOf } from "#/fhir/money";
import { getPerceived, ownPayments } from "./invoicePayments";

/** A payment that a facility keeps inside its invoice. */
export type InvoicePayment = PaymentReconciliation;

/** Code of a means of payment → translation key. */
export const PAYMENT_TYPES = { "1": "cash", "2": "bank_card", "3": "bank" } as const;

export const paidOf = (payments: readonly InvoicePayment[]): number =>
  sumOf(payments, ({ paymentAmount }) => moneyValue(paymentAmount));

/**
 * Never negative: 1200 paid of 1000 leaves 0, and so does an unknown total.
 */
export const remainingDue = (total: number | undefined, payments: readonly InvoicePayment[]): number =>
  Math.max(0, exactAmount((total ?? 0) - paidOf(payments)));

/**
 * An unknown total can't be exceeded, and paying it exactly doesn't exceed it.
 */
export const exceedsTotal = (total: number | undefined, payments: readonly InvoicePayment[]): boolean =>
  total !== undefined && paidOf(payments) > total;

/** What a facility edits of a payment. */
export interface PaymentEntries {
  /** Code of the means of payment. */
  type: string;
  reference: string;
  date: string;
  amount?: Money;
}

const isReference = ({ system }: Identifier) => system === "reference";

export const paymentEntries = (payment: InvoicePayment): PaymentEntries => ({
  type: codeableConceptCode(getExtension(payment, "type")?.valueCodeableConcept),
  reference: payment.identifier?.find(isReference)?.value ?? "",
  date: payment.paymentDate ?? "",
  amount: payment.paymentAmount,
});

const typeExtension = (code: string, display: string) => ({
  url: "type",
  valueCodeableConcept: { coding: [{ code, display }] },
});

/**
 * Changes the value where a reference exists, keeping the order of the identifiers, and otherwise
 * appends one.
 */
const withReference = (identifiers: readonly Identifier[] = [], value: string): Identifier[] =>
  identifiers.some(isReference)
    ? identifiers.map((identifier) => (isReference(identifier) ? { ...identifier, value } : identifier))
    : [...identifiers, { system: "reference", value }];

/**
 * An unchanged reference isn't written, so a payment without one doesn't gain an empty identifier.
 * An empty type leaves the stored extension as it is.
 */
export const withPaymentEntries = (
  payment: InvoicePayment,
  { type, reference, date, amount }: PaymentEntries,
  /** As the user reads it. */
  typeLabel: string,
): InvoicePayment => ({
  ...payment,
  paymentAmount: { ...amount, value: moneyValue(amount) },
  paymentDate: date,
  ...(reference !== paymentEntries(payment).reference && {
    identifier: withReference(payment.identifier, reference),
  }),
  ...(type && { extension: withExtension(payment.extension, typeExtension(type, typeLabel)) }),
});

interface NewPayment {
  type: string;
  typeLabel: string;
  amount: number;
  /**
   * May be empty; the reference is then empty too, instead of a number with a gap in it.
   */
  invoiceNumber: string;
  /** Of the payment among those of the invoice, from 1. */
  place: number;
}

export const newPayment = ({
  type,
  typeLabel,
  amount,
  invoiceNumber,
  place,
}: NewPayment): InvoicePayment => ({
  resourceType: "PaymentReconciliation",
  status: "active",
  created: new Date().toISOString(),
  paymentDate: dayjs().format("YYYY-MM-DD"),
  paymentAmount: { value: amount },
  identifier: [{ system: "reference", value: invoiceNumber && `PR-${invoiceNumber}-${place}` }],
  extension: [typeExtension(type, typeLabel)],
});

/** What the payments that the facility lists may come to; those of a notice count as paid. */
export function payableTotal(invoice: Invoice): number | undefined {
  const net = invoice.totalNet?.value;
  if (net === undefined) return undefined;
  // Own payments are not deducted here: with a net of 1000, 300 from a notice and 200 of its own,
  // this is 500 − 200 = 300, which leaves 700.
  const noticed = exactAmount(getPerceived(invoice) - paidOf(ownPayments(invoice)));
  return exactAmount(net - noticed);
}
