/*
 * Shows one invoice with its next steps and three tabs for general information, lines and
 * payments. One write function, made from the current item and onUpdate, is shared by the steps,
 * the choice of billed records, the lines and the payments, so every change takes the same way to
 * the store. The hooks keep what the user is working on, and the tabs get that working state
 * together with functions to change it. A stored invoice comes back as a new item and is drawn
 * from there.
 */
import type * as Fhir from "fhir/r4";
import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import type { RecordedCare } from "#/components/billing/billableCare";
import { billedRecords, linesToEdit } from "#/components/billing/billedLines";
import { Invoice } from "#/components/billing/Invoice";
import { ownPayments, withPayments } from "#/components/billing/invoicePayments";
import { withBilled } from "#/components/billing/invoiceReferences";
import { editableParts } from "#/components/billing/invoiceSteps";
import { withLines } from "#/components/billing/lineTotals";
import { exceedsTotal, type InvoicePayment, paidOf, payableTotal } from "#/components/billing/paymentEntries";
import type { Resolved } from "#/components/cards/resolved";
import { Container } from "#/components/foundation/Container";
import { space } from "#/components/foundation/spacing";
import { type ChoicePlace, useRecordChoice } from "#/components/foundation/useRecordChoice";
import { useRecordList } from "#/components/foundation/useRecordList";
import { useRecordSaves } from "#/components/foundation/useRecordSaves";
import { Tabs } from "#/components/tabs/Tabs";
import { getExtension } from "#/fhir/extensions";
import { InvoiceDetails } from "./InvoiceDetails";
import { InvoiceGeneralInfo } from "./InvoiceGeneralInfo";
import { InvoicePayments } from "./InvoicePayments";
import { LINES, PAYMENTS, useInvoiceSteps } from "./useInvoiceSteps";

interface EHRInvoiceDetailProps extends RecordedCare {
  /**
   * The invoice as stored; edits that are under way live in the hooks and not here.
   */
  item: Fhir.Invoice;
  /** Stores the whole invoice and gives it back as the new `item`. */
  onUpdate: (invoice: Fhir.Invoice) => unknown;
}

const ID = "featureinvoice-ehrinvoicedetail";

/**
 * Tells useRecordChoice how to read the billed references from an invoice and how to put a changed
 * choice back. For an empty choice write gives undefined in place of an invoice, so there is
 * nothing to store.
 */
const BILLED: ChoicePlace<Fhir.Invoice> = {
  name: "billed",
  read: (invoice) => billedRecords(invoice).map(({ reference }) => reference),
  // An invoice bills something.
  write: (invoice, references) => (references.length > 0 ? withBilled(invoice, references) : undefined),
};

/** A facility's page of one invoice. */
export const EHRInvoiceDetail = (props: EHRInvoiceDetailProps) => (
  <InvoicePage key={props.item.id} {...props} />
);

/**
 * Keyed by the invoice id in the wrapper above, so another invoice mounts a fresh page and local
 * state isn't carried over from the one before.
 */
function InvoicePage({ item, onUpdate, ...care }: EHRInvoiceDetailProps) {
  const { t } = useTranslation();
  const write = useRecordSaves(item, (invoice: Fhir.Invoice) => onUpdate(invoice));
  // The cast trusts that the reference may carry its resource. Without the extension or the
  // resource, coverage is undefined and the tabs get none.
  const coverage = (getExtension(item, "coverage")?.valueReference as Resolved<Fhir.Coverage> | undefined)
    ?.resource;

  const steps = useInvoiceSteps(item, write);
  const editable = editableParts(item);
  const billed = useRecordChoice(item, write, BILLED);
  const lines = useRecordList(item, write, LINES);
  // Takes the usual settings for payments but puts paidInvoice in place of their write, so the
  // total is checked whenever the list is stored.
  const payments = useRecordList(item, write, { ...PAYMENTS, write: paidInvoice });

  function paidInvoice(invoice: Fhir.Invoice, list: InvoicePayment[]) {
    // Only a rising sum is held against the total. With 100 of 150 stored, a list of 160 is
    // refused with a message and gives undefined, while 150 passes. Deleting or lowering a payment
    // goes through even if the sum would still be above the total.
    const isRising = paidOf(list) > paidOf(ownPayments(invoice));
    if (!isRising || !exceedsTotal(payableTotal(invoice), list)) return withPayments(invoice, list);
    Toast.show({ type: "error", text1: t("feature_invoice.ehr_invoice_detail.payment_card.exceeds_total") });
  }

  // General information is drawn from the chosen records, so a removal shows before it is stored.
  // A line entered by hand is added to the invoice that write hands in, not to the item of this
  // render, so lines stored in the meantime aren't lost.
  return (
    <Container detail id={`${ID}-container`} style={{ gap: space.md }}>
      <Invoice item={item} isPressable={false} actions={steps} />
      <Tabs
        id={`${ID}-tabs`}
        items={{
          "feature_invoice.ehr_invoice_detail.general_info.title": (
            <InvoiceGeneralInfo
              invoice={withBilled(item, billed.chosen)}
              coverage={coverage}
              care={care}
              onUpdate={(edited) => billed.choose(billedRecords(edited).map(({ reference }) => reference))}
              onRemove={(reference) => billed.choose(billed.chosen.filter((other) => other !== reference))}
            />
          ),
          "feature_invoice.ehr_invoice_detail.invoice_details": (
            <InvoiceDetails
              // What was begun and can't be saved any more is no part of the invoice.
              lines={editable.lines ? lines : { ...lines, list: linesToEdit(item) }}
              onAppend={(line) => write((invoice) => withLines(invoice, [...linesToEdit(invoice), line]))}
              editable={editable.lines}
              coverage={coverage}
              billableReferences={billedRecords(item).map(({ reference }) => reference)}
            />
          ),
          "feature_invoice.ehr_invoice_detail.payments": (
            <InvoicePayments invoice={item} payments={payments} />
          ),
        }}
      />
    </Container>
  );
}
