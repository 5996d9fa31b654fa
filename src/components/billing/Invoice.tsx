/*
 * Shows one invoice as a card: its date as title, the patient's name with the issued and received
 * sums below, its number and a badge for how far it is paid. The sums and the paid state are
 * worked out from the record by the invoice amount helpers, then turned into text in the user's
 * language. Where actions are given and the invoice may still be cancelled, a row of buttons is
 * added that asks before it acts.
 */
import type * as Fhir from "fhir/r4";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { momentText, partyName, referredName } from "#/components/cards/recordTexts";
import { Badge } from "#/components/foundation/Badge";
import { ItemCard } from "#/components/foundation/ItemCard";
import { Typography } from "#/components/foundation/Typography";
import { useConfig } from "#/core/hooks/useConfig";
import { useLocalized } from "#/core/hooks/useLocalized";
import { resourceIdentifier } from "#/fhir/identifiers";
import { InvoiceActionRow, type InvoiceActions } from "./InvoiceActionRow";
import { invoiceBadgeStatus, invoicePaidLabel, receivedSums, totalSums } from "./invoiceAmounts";
import { allowsStep } from "./invoiceSteps";
import { useMoneyText } from "./useMoneyText";

type InvoiceProps = ResourceCardProps<Fhir.Invoice> & {
  /**
   * When left out, or when it yields no name, the name is taken from the invoice's subject
   * reference instead.
   */
  patient?: Fhir.Patient;
  /** What the user may do with a draft or an issued invoice. */
  actions?: InvoiceActions;
};

/** What an invoice asks for and how far it is paid. */
export function Invoice({ item, actions, patient, value: _value, ...card }: InvoiceProps) {
  const { t } = useTranslation();
  const dateText = useLocalized(momentText);
  const { getColor } = useConfig();
  const moneyText = useMoneyText();
  const number = resourceIdentifier(item);
  // A translation key that serves twice: translated it is the badge's text, and as it stands it
  // chooses the badge's status.
  const paidState = invoicePaidLabel(item);
  const name = partyName(patient) || referredName(item?.subject);

  // The preview handed to the action row is this same component drawn without actions. That ends
  // the recursion: a card without actions draws no row, and so no further preview. Passing the
  // actions on would nest cards without end.
  return (
    <ItemCard
      {...card}
      id={item?.id}
      icon="billing"
      title={dateText(item?.date) || t("ui.invoice.no_date")}
      subtitle={
        <>
          {name ? <Typography>{name}</Typography> : null}
          <View style={styles.amounts}>
            {[
              `${t("ui.invoice.issued")}${t("colon")} ${moneyText(...totalSums(item))}`,
              `${t("ui.invoice.received")}${t("colon")} ${moneyText(...receivedSums(item))}`,
            ].map((amount) => (
              <View key={amount} style={[styles.amount, { borderColor: getColor("grey5") }]}>
                <Typography size="sm">{amount}</Typography>
              </View>
            ))}
          </View>
        </>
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

/**
 * The numbers of the amounts belong together. The margin of -9 equals the padding of 8 plus the
 * rule of 1, so the first text of a line starts at the box's edge and its rule lies outside, where
 * overflow cuts it off. Between two amounts the gap of 17 less 9 leaves 8 before the rule, and the
 * padding puts 8 after it.
 */
const styles = StyleSheet.create({
  number: { alignSelf: "flex-start" },
  // Every line begins left of the box, which hides the rule before its first amount.
  amounts: { flexDirection: "row", flexWrap: "wrap", columnGap: 17, overflow: "hidden" },
  amount: { marginLeft: -9, paddingLeft: 8, borderLeftWidth: 1, flexShrink: 1 },
});
