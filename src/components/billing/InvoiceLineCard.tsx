import type { InvoiceLineItem } from "fhir/r4";
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Divider } from "#/components/foundation/Divider";
import { ItemCard } from "#/components/foundation/ItemCard";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useConfig } from "#/core/hooks/useConfig";
import { useLocalized } from "#/core/hooks/useLocalized";
import { codeableConceptDisplay } from "#/fhir/display";
import { formatMoney } from "#/fhir/money";
import { lineMoney } from "./lineMoney";
import { lineAmount, lineQuantity } from "./lineTotals";

interface InvoiceLineCardProps {
  id: string;
  item: InvoiceLineItem;
  index: number;
  /** What can be done with the line. */
  children?: ReactNode;
}

/** One line of an invoice or a claim: what was done and what it costs. */
export function InvoiceLineCard({ id, item, index, children }: InvoiceLineCardProps) {
  const { t } = useTranslation();
  const { theme, getColor } = useConfig();
  const labelOf = useLocalized(codeableConceptDisplay);
  const moneyText = useLocalized(formatMoney);
  const quantity = lineQuantity(item);
  const { total, deductible, nonDeductible } = lineMoney(item);

  return (
    <ItemCard id={id} index={index} isPressable={false}>
      <Typography family="SEMIBOLD">
        <Typography size="sm">{`#${index + 1}`}</Typography>
        {`  ${labelOf(item.chargeItemCodeableConcept)}`}
        {quantity > 1 && (
          <Typography size="sm" style={{ color: getColor("grey5") }}>
            {`  × ${quantity}`}
          </Typography>
        )}
      </Typography>
      <Typography family="SEMIBOLD" align="right">
        {lineAmount(item, "tax") !== 0 && (
          <Typography size="sm" style={{ color: getColor("grey5") }}>
            {`${t("ui.invoice.before_taxes")}  `}
          </Typography>
        )}
        {total?.value === undefined ? "-" : moneyText(total)}
      </Typography>
      <Divider />
      <View style={styles.shares}>
        <Share label={t("deductible")} amount={moneyText(deductible) || "-"} />
        <View style={[styles.rule, { backgroundColor: theme.divider }]} />
        <Share
          label={t("non_deductible")}
          amount={total?.value === undefined ? "-" : moneyText(nonDeductible)}
        />
      </View>
      {children && <Divider />}
      {children}
    </ItemCard>
  );
}

function Share({ label, amount }: { label: string; amount: string }) {
  return (
    <View style={styles.share}>
      <Typography size="sm" align="center">
        {label}
      </Typography>
      <Typography family="SEMIBOLD" align="center">
        {amount}
      </Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  shares: { flexDirection: "row", gap: space.md },
  share: { flex: 1 },
  rule: { width: 0.5 },
});
