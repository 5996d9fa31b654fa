/*
 * Shows the payments of an invoice, as a plain list when they can't be edited and otherwise as
 * editors with a picker for adding more. While editing, the invoice's payments are split: its own
 * ones are worked on through the record list that the caller passes in, the others stay read-only
 * above them. Choosing a type in the picker begins a new entry in that record list, and changes to
 * existing entries go through its `save`.
 */
import type { Invoice } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { getPayments, ownPayments } from "#/components/billing/invoicePayments";
import { editableParts } from "#/components/billing/invoiceSteps";
import { PaymentEditor, usePaymentTypes } from "#/components/billing/PaymentEditor";
import { PaymentList } from "#/components/billing/PaymentList";
import {
  type InvoicePayment,
  newPayment,
  payableTotal,
  remainingDue,
} from "#/components/billing/paymentEntries";
import { space } from "#/components/foundation/spacing";
import { useEditedList } from "#/components/foundation/useEditedList";
import type { RecordList } from "#/components/foundation/useRecordList";
import { AddPicker } from "#/components/pickers/AddPicker";
import { resourceIdentifier } from "#/fhir/identifiers";

interface InvoicePaymentsProps {
  invoice: Invoice;
  /**
   * Supplies the rows of the editors. The invoice itself is used here for the read-only payments
   * and for the figures of a new entry.
   */
  payments: RecordList<InvoicePayment>;
}

/** What was received for an invoice. */
export function InvoicePayments({ invoice, payments }: InvoicePaymentsProps) {
  const { t } = useTranslation();
  const types = usePaymentTypes();
  // Stays above the early return below, because React needs the same hooks in the same order on
  // each render, also when an invoice stops being editable. `keys` identifies the editors, since
  // with a bare index React would hand a removed editor's state to the one that moves into its
  // place.
  const { list, keys, replace, remove } = useEditedList({ list: payments.list, setList: payments.save });
  if (!editableParts(invoice).payments)
    return <PaymentList id="featureinvoice-ehrinvoicedetail-list" payments={getPayments(invoice)} />;

  const own = ownPayments(invoice);
  // `includes` compares by identity, so this relies on both helpers returning the very same
  // payment objects. A copy in `own` would let the same payment appear here and in an editor.
  const noticed = getPayments(invoice).filter((payment) => !own.includes(payment));
  // The suggested amount is worked out from the invoice's payable total and its own payments;
  // `noticed` isn't passed in. `place` counts the edited list instead: with two entries there, the
  // new one gets place 3.
  const add = (type: string) =>
    payments.begin(
      newPayment({
        type,
        typeLabel: types[type],
        amount: remainingDue(payableTotal(invoice), own),
        invoiceNumber: resourceIdentifier(invoice),
        place: list.length + 1,
      }),
    );

  return (
    <View style={styles.payments}>
      {noticed.length > 0 && <PaymentList id="featureinvoice-ehrinvoicedetail-list" payments={noticed} />}
      {list.map((payment, index) => (
        <PaymentEditor
          key={keys[index]}
          id="featureinvoice-ehrinvoicedetail-paymentcard"
          payment={payment}
          index={index}
          onSave={(saved) => replace(index, saved)}
          onDelete={() => remove(index)}
          texts={{
            type: {
              label: t("feature_invoice.ehr_invoice_detail.payment_add.type.label"),
              placeholder: t("feature_invoice.ehr_invoice_detail.payment_add.type.placeholder"),
            },
            reference: {
              label: t("feature_invoice.ehr_invoice_detail.payment_add.reference.label"),
              placeholder: t("feature_invoice.ehr_invoice_detail.payment_add.reference.placeholder"),
            },
            date: {
              label: t("feature_invoice.ehr_invoice_detail.payment_add.date.label"),
              placeholder: t("feature_invoice.ehr_invoice_detail.payment_add.date.placeholder"),
            },
            amount: {
              label: t("feature_invoice.ehr_invoice_detail.payment_add.amount.label"),
              placeholder: t("feature_invoice.ehr_invoice_detail.payment_add.amount.placeholder"),
            },
          }}
        />
      ))}
      <AddPicker
        id="featureinvoice-ehrinvoicedetail-payments-add"
        options={types}
        placeholder={t("feature_invoice.ehr_invoice_detail.payment_card.type.placeholder")}
        onChange={add}
      />
    </View>
  );
}

const styles = StyleSheet.create({ payments: { gap: space.md } });
