/*
 * Draws one billed line: its position, what was done, the quantity, the total and how that splits
 * into a deductible and a non-deductible share. The amounts come from the line helpers as money
 * values and are formatted here in the user's language. Amounts that aren't known appear as a
 * dash, and the caller can put controls for the line underneath.
 */
import type { InvoiceLineItem } from "fhir/r4";
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { elementId } from "#/components/foundation/elementId";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { hintColor } from "#/components/foundation/textColor";
import { READ } from "#/components/foundation/typeScale";
import { useConfig } from "#/core/hooks/useConfig";
import { useLocalized } from "#/core/hooks/useLocalized";
import { codeableConceptDisplay } from "#/fhir/display";
import { formatMoney } from "#/fhir/money";
import { lineMoney } from "./lineMoney";
import { lineAmount, lineQuantity } from "./lineTotals";

interface InvoiceLineCardProps {
  id: string;
  item: InvoiceLineItem;
  /**
   * Counts from zero: index 0 is shown as "#1" and has no divider above it, while index 1 is shown
   * as "#2" and has one.
   */
  index: number;
  /** What can be done with the line. */
  children?: ReactNode;
}

/** One line of an invoice or a claim: what was done and what it costs. */
export function InvoiceLineCard({ id, item, index, children }: InvoiceLineCardProps) {
  const { t } = useTranslation();
  const config = useConfig();
  const { theme } = config;
  // Shared by the position, the quantity and the tax note, which are set apart from the name and
  // the amount by this colour.
  const faint = { color: hintColor(config) };
  const labelOf = useLocalized(codeableConceptDisplay);
  const moneyText = useLocalized(formatMoney);
  // Shown from 2 upwards; a quantity of 1 adds nothing to the name and is left out.
  const quantity = lineQuantity(item);
  const { total, deductible, nonDeductible } = lineMoney(item);

  // The total is tested for undefined rather than for truth, so a total of 0 is still shown as an
  // amount. The non-deductible share follows that same test and turns into a dash along with the
  // total, whereas the deductible share does so when its own text comes out empty. The note
  // "before taxes" appears as soon as the line's tax differs from 0.
  return (
    <View
      {...elementId(id)}
      style={[styles.line, index > 0 && [styles.following, { borderColor: theme.divider }]]}
    >
      <View style={styles.sides}>
        <Typography style={[READ.title, styles.title]}>
          <Typography style={[READ.label, faint]}>{`#${index + 1}`}</Typography>
          {`  ${labelOf(item.chargeItemCodeableConcept)}`}
          {quantity > 1 && <Typography style={[READ.label, faint]}>{`  × ${quantity}`}</Typography>}
        </Typography>
        <Typography style={[READ.title, styles.total]}>
          {lineAmount(item, "tax") !== 0 && (
            <Typography style={[READ.label, faint]}>{`${t("ui.invoice.before_taxes")}  `}</Typography>
          )}
          {total?.value === undefined ? "-" : moneyText(total)}
        </Typography>
      </View>
      <View style={styles.shares}>
        <Share label={t("deductible")} amount={moneyText(deductible) || "-"} />
        <Share
          label={t("non_deductible")}
          amount={total?.value === undefined ? "-" : moneyText(nonDeductible)}
        />
      </View>
      {children}
    </View>
  );
}

/**
 * A label with its amount, already formatted by the caller. The two may wrap onto separate lines
 * when space is short.
 */
function Share({ label, amount }: { label: string; amount: string }) {
  const config = useConfig();
  return (
    <View style={styles.share}>
      <Typography style={[READ.label, { color: hintColor(config) }]}>{label}</Typography>
      <Typography style={READ.plain}>{amount}</Typography>
    </View>
  );
}

/**
 * The title's basis of 180 decides when the row wraps: if the total doesn't fit beside that width,
 * it moves to the next line, where its automatic left margin still pushes it to the right edge.
 */
const styles = StyleSheet.create({
  line: { gap: space.sm },
  following: { borderTopWidth: 0.5, marginTop: space.md, paddingTop: space.md },
  sides: { flexDirection: "row", flexWrap: "wrap", columnGap: space.lg },
  shares: { flexDirection: "row", flexWrap: "wrap", columnGap: space.xl },
  // A long name takes a second line rather than push its amount there.
  title: { flexGrow: 1, flexShrink: 1, flexBasis: 180 },
  total: { marginLeft: "auto", flexShrink: 1 },
  share: {
    flexDirection: "row",
    flexWrap: "wrap",
    flexShrink: 1,
    alignItems: "baseline",
    columnGap: space.sm,
  },
});
