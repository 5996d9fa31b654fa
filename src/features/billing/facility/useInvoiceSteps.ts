/*
 * Builds the handlers that cancel, issue or publish an invoice. Each one hands `write` a change
 * function, which works on the invoice it is given at that time and not on the one last rendered.
 * Issuing and publishing are first held back while lines or payments have unsaved entries.
 */
import type { Invoice, InvoiceLineItem } from "fhir/r4";
import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import { linesToEdit } from "#/components/billing/billedLines";
import { ownPayments, withPayments } from "#/components/billing/invoicePayments";
import { afterStep, editableParts, type InvoiceStep } from "#/components/billing/invoiceSteps";
import { lineEntries } from "#/components/billing/lineEntries";
import { withLines } from "#/components/billing/lineTotals";
import { type InvoicePayment, paymentEntries } from "#/components/billing/paymentEntries";
import { type ListPlace, openRecordList } from "#/components/foundation/useRecordList";
import type { SaveRecord } from "#/components/foundation/useRecordSaves";

/**
 * Tells a record list how to read the lines from an invoice and how to put them back; PAYMENTS
 * does the same for payments.
 */
export const LINES: ListPlace<Invoice, InvoiceLineItem> = {
  name: "lines",
  read: linesToEdit,
  write: withLines,
  fields: lineEntries,
};

export const PAYMENTS: ListPlace<Invoice, InvoicePayment> = {
  name: "payments",
  read: ownPayments,
  write: withPayments,
  fields: paymentEntries,
};

/** What is still being typed couldn't be saved any more once the invoice has gone on. */
function holdsUnsaved(invoice: Invoice) {
  // Only parts that are still editable are checked, so entries left in a locked part don't hold up
  // a step.
  const { lines, payments } = editableParts(invoice);
  return (
    (lines && openRecordList(invoice, LINES).isUnsaved()) ||
    (payments && openRecordList(invoice, PAYMENTS).isUnsaved())
  );
}

/** What leads an invoice on, wherever it is shown. */
export function useInvoiceSteps(invoice: Invoice, write: SaveRecord<Invoice>) {
  const { t } = useTranslation();
  // Cancelling skips the check and goes ahead despite unsaved entries. A step that is held back
  // shows an error and returns undefined without writing.
  const take = (step: InvoiceStep) => () => {
    if (step === "cancel" || !holdsUnsaved(invoice)) {
      return write((latest) => afterStep(latest, step), { isFinal: true });
    }
    Toast.show({ type: "error", text1: t("feature_invoice.ehr_invoice_detail.pending_entries") });
  };
  return { onCancel: take("cancel"), onIssue: take("issue"), onPublish: take("publish") };
}
