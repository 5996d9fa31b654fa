/*
 * Lists payment reconciliations by giving ListWrapper the records, a card component and the means
 * to build a table from them. One payment thus has two views: the card reads the record itself,
 * while the table shows the plain cells made by tableMapFn. Labels and cell texts come from
 * translation and localisation hooks, which run once per render of the list and not per row.
 */
import type { PaymentReconciliation } from "fhir/r4";
import type { ComponentType } from "react";
import { useTranslation } from "react-i18next";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { StatusBadge } from "#/components/cards/StatusBadge";
import { ListWrapper } from "#/components/lists/ListWrapper";
import { useLocalized } from "#/core/hooks/useLocalized";
import { formatDate } from "#/fhir/dates";
import { codeableConceptDisplay } from "#/fhir/display";
import { getExtension } from "#/fhir/extensions";
import { resourceIdentifier } from "#/fhir/identifiers";
import { formatMoney } from "#/fhir/money";
import { Payment } from "./Payment";

interface PaymentListProps {
  id: string;
  payments: readonly PaymentReconciliation[];
  CardComponent?: ComponentType<ResourceCardProps<PaymentReconciliation>>;
  /** Which of a payment's dates the table shows. */
  date?: "created" | "paymentDate";
}

/** Payments to be read. */
export function PaymentList({ id, payments, CardComponent = Payment, date = "created" }: PaymentListProps) {
  const { t } = useTranslation();
  // These hooks return plain functions, which tableMapFn can call for each row; the hooks
  // themselves must stay at the top level of the component.
  const dateText = useLocalized(formatDate);
  const labelOf = useLocalized(codeableConceptDisplay);
  const moneyText = useLocalized(formatMoney);

  // Each key that tableMapFn returns has its column in fields, so a change to one needs the same
  // change in the other. A payment with an empty identifier shows its id instead.
  return (
    <ListWrapper
      id={id}
      searchable={false}
      data={payments}
      CardComponent={CardComponent}
      fields={[
        { key: "number", label: t("feature_claim.ClaimPaymentList.tableHeader.payment_ID") },
        { key: "date", label: t("feature_claim.ClaimPaymentList.tableHeader.date"), width: 120 },
        { key: "type", label: t("feature_claim.ClaimPaymentList.tableHeader.type") },
        { key: "amount", label: t("feature_claim.ClaimPaymentList.tableHeader.amount"), width: 140 },
        { key: "status", label: t("feature_claim.ClaimPaymentList.tableHeader.status"), width: 140 },
      ]}
      tableMapFn={(payment) => ({
        number: resourceIdentifier(payment) || payment.id,
        date: dateText(payment[date], "L"),
        type: labelOf(getExtension(payment, "type")?.valueCodeableConcept),
        amount: moneyText(payment.paymentAmount),
        status: <StatusBadge recordId={payment.id} code={payment.status} status="success" />,
      })}
    />
  );
}
