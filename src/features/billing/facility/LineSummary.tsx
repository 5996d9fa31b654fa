/*
 * Draws one invoice line as a card that can't be pressed, with its number, type and description in
 * the title and its quantity and total price below. Everything is derived from the line on each
 * render, and controls come from the caller as `addon`.
 */
import type { InvoiceLineItem } from "fhir/r4";
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { lineMoney, lineShares } from "#/components/billing/lineMoney";
import { lineQuantity } from "#/components/billing/lineTotals";
import { Divider } from "#/components/foundation/Divider";
import { FactColumns } from "#/components/foundation/FactColumns";
import { ItemCard } from "#/components/foundation/ItemCard";
import { Typography } from "#/components/foundation/Typography";
import { useLocalized } from "#/core/hooks/useLocalized";
import { codeableConceptCode, codeableConceptDisplay } from "#/fhir/display";
import { getExtension } from "#/fhir/extensions";
import { formatMoney } from "#/fhir/money";
import { formatNumber } from "#/fhir/numbers";

interface LineSummaryProps {
  id: string;
  line: InvoiceLineItem;
  index: number;
  addon?: ReactNode;
}

/** One line to be read. */
export function LineSummary({ id, line, index, addon }: LineSummaryProps) {
  const { t } = useTranslation();
  const labelOf = useLocalized(codeableConceptDisplay);
  const moneyText = useLocalized(formatMoney);
  const numberText = useLocalized(formatNumber);
  // The type is held in an extension of the line; without it both the code and the fallback
  // description below have nothing to read.
  const type = getExtension(line, "type")?.valueCodeableConcept;
  // `||` also falls back when the item's own text is empty. For index 0, type code "3" and the
  // text "Blood count" the title reads "#1  3 - Blood count"; without a code the filter drops that
  // part together with the dash.
  const description = labelOf(line.chargeItemCodeableConcept) || labelOf(type);
  // Tested against undefined and not for truthiness, so a total of 0 is shown as money and just a
  // missing total becomes "-".
  const isPriced = lineMoney(line).total?.value !== undefined;

  return (
    <ItemCard
      id={id}
      isPressable={false}
      addon={addon}
      title={
        <Typography family="SEMIBOLD">
          <Typography size="sm">{`#${index + 1}`}</Typography>
          {`  ${[codeableConceptCode(type), description].filter(Boolean).join(" - ")}`}
        </Typography>
      }
    >
      <Divider />
      <FactColumns
        facts={[
          { label: t("quantity"), value: numberText(lineQuantity(line)) },
          { label: t("total_price"), value: isPriced ? moneyText(lineShares(line).total) : "-" },
        ]}
      />
    </ItemCard>
  );
}
