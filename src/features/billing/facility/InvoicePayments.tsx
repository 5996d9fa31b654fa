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
  type PaymentEntries,
  payableTotal,
  remainingDue,
} from "#/components/billing/paymentEntries";
import type { useEntryList } from "#/components/billing/useEntryList";
import { space } from "#/components/foundation/spacing";
import { AddPicker } from "#/components/pickers/AddPicker";
import { resourceIdentifier } from "#/fhir/identifiers";

interface InvoicePaymentsProps {
  invoice: Invoice;
  payments: ReturnType<typeof useEntryList<InvoicePayment, PaymentEntries>>;
}

/** What was received for an invoice. */
export function InvoicePayments({ invoice, payments }: InvoicePaymentsProps) {
  const { t } = useTranslation();
  const types = usePaymentTypes();
  if (!editableParts(invoice).payments)
    return <PaymentList id="featureinvoice-ehrinvoicedetail-list" payments={getPayments(invoice)} />;

  const own = ownPayments(invoice);
  const noticed = getPayments(invoice).filter((payment) => !own.includes(payment));
  const add = (type: string) =>
    payments.add(
      newPayment({
        type,
        typeLabel: types[type],
        amount: remainingDue(payableTotal(invoice), own),
        invoiceNumber: resourceIdentifier(invoice),
        place: payments.entries.length + 1,
      }),
    );

  return (
    <View style={styles.payments}>
      {noticed.length > 0 && <PaymentList id="featureinvoice-ehrinvoicedetail-list" payments={noticed} />}
      {payments.entries.map((payment, index) => (
        <PaymentEditor
          key={payment.key}
          id="featureinvoice-ehrinvoicedetail-paymentcard"
          payment={payment}
          index={index}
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
