import type * as Fhir from "fhir/r4";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { Badge } from "#/components/foundation/Badge";
import { ItemCard } from "#/components/foundation/ItemCard";
import { Typography } from "#/components/foundation/Typography";
import { useLocalized } from "#/core/hooks/useLocalized";
import { formatDate } from "#/fhir/dates";
import { resourceIdentifier } from "#/fhir/identifiers";
import { InvoiceActionRow, type InvoiceActions } from "./InvoiceActionRow";
import { invoiceBadgeStatus, invoicePaidLabel, invoiceTotal } from "./invoiceAmounts";
import { getPerceived } from "./invoicePayments";
import { allowsStep } from "./invoiceSteps";
import { useTenantMoney } from "./useTenantMoney";

type InvoiceProps = ResourceCardProps<Fhir.Invoice> & {
  patient?: Fhir.Patient;
  /** What the user may do with a draft or an issued invoice. */
  actions?: InvoiceActions;
};

/** Keeps an amount with its label and currency on one line. */
const unbroken = (text: string) => text.replaceAll(" ", "\u00a0");

/** What an invoice asks for and how far it is paid. */
export function Invoice({ item, actions, patient, value: _value, ...card }: InvoiceProps) {
  const { t } = useTranslation();
  const dateText = useLocalized(formatDate);
  const moneyText = useTenantMoney();
  const number = resourceIdentifier(item);
  const paidState = invoicePaidLabel(item);

  return (
    <ItemCard
      {...card}
      id={item?.id}
      icon="billing"
      title={dateText(item?.date, "LLL") || t("ui.invoice.no_date")}
      subtitle={
        <Typography size="sm">
          {[
            unbroken(`${t("ui.invoice.issued")}: ${moneyText(invoiceTotal(item))}`),
            unbroken(`${t("ui.invoice.received")}: ${moneyText(getPerceived(item))}`),
          ].join(" | ")}
        </Typography>
      }
      // Without a number too the state stands above the amounts, which need the whole width.
      prepend={
        number ? (
          <Badge id={`${item?.id}-number`} type="outline" value={number} containerStyle={styles.number} />
        ) : (
          <View />
        )
      }
      addon={
        item?.status && (
          <Badge
            id={`ui-invoice-badge-${item.id}`}
            type="bulk"
            status={invoiceBadgeStatus(paidState)}
            value={t(paidState)}
          />
        )
      }
    >
      {item && actions && allowsStep(item, "cancel") && (
        <InvoiceActionRow
          invoice={item}
          actions={actions}
          preview={<Invoice {...card} item={item} patient={patient} isPressable={false} />}
        />
      )}
    </ItemCard>
  );
}

const styles = StyleSheet.create({ number: { alignSelf: "flex-start" } });
