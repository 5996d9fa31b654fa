/*
 * Shows payments without any way to change them, through ListWrapper with a card component and a
 * mapping to table rows. Number, date, type, amount and status are worked out for each row when
 * the list asks for it, and nothing is kept in between.
 */
import { useTranslation } from "react-i18next";
import { Payment } from "#/components/billing/Payment";
import type { InvoicePayment } from "#/components/billing/paymentEntries";
import { StatusBadge } from "#/components/cards/StatusBadge";
import { ListWrapper } from "#/components/lists/ListWrapper";
import { useLocalized } from "#/core/hooks/useLocalized";
import { codeableConceptDisplay, formatDate, formatMoney } from "#/fhir/display";
import { getExtension } from "#/fhir/helpers";
import { resourceIdentifier } from "#/fhir/identifiers";

/** Payments to be read. */
export function PaymentList({ payments }: { payments: readonly InvoicePayment[] }) {
  const { t } = useTranslation();
  const dateText = useLocalized(formatDate);
  const labelOf = useLocalized(codeableConceptDisplay);
  const moneyText = useLocalized(formatMoney);

  // The keys returned by `tableMapFn` have to match those in `fields`. A payment without an
  // identifier is listed under its `id`, its type is read from an extension and may be missing,
  // and the badge gets the look "success" whatever the payment's status code is.
  return (
    <ListWrapper
      id="featureinvoice-ehrinvoicedetail-list"
      searchable={false}
      data={payments}
      CardComponent={Payment}
      fields={[
        { key: "number", label: t("feature_claim.ClaimPaymentList.tableHeader.payment_ID") },
        { key: "date", label: t("feature_claim.ClaimPaymentList.tableHeader.date") },
        { key: "type", label: t("feature_claim.ClaimPaymentList.tableHeader.type") },
        { key: "amount", label: t("feature_claim.ClaimPaymentList.tableHeader.amount") },
        { key: "status", label: t("feature_claim.ClaimPaymentList.tableHeader.status") },
      ]}
      tableMapFn={(payment) => ({
        number: resourceIdentifier(payment) || payment.id,
        date: dateText(payment.created, "ll"),
        type: labelOf(getExtension(payment, "type")?.valueCodeableConcept),
        amount: moneyText(payment.paymentAmount),
        status: <StatusBadge recordId={payment.id} code={payment.status} status="success" />,
      })}
    />
  );
}
