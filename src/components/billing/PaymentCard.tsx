/*
 * Shows a payment that was received: its means and date on the left, the amount on the right, and
 * above them a badge with its reference if it has one. The means is read from an extension of the
 * record and the reference from its identifiers. Every field may be missing, since the record is
 * partial.
 */
import type { PaymentReconciliation } from "fhir/r4";
import { StyleSheet, View } from "react-native";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { Badge } from "#/components/foundation/Badge";
import { ItemCard } from "#/components/foundation/ItemCard";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useLocalized } from "#/core/hooks/useLocalized";
import { formatDate } from "#/fhir/dates";
import { codeableConceptDisplay } from "#/fhir/display";
import { getExtension } from "#/fhir/extensions";
import { formatMoney } from "#/fhir/money";

/** A payment as invoices and claims keep it. */
export type KeptPayment = Partial<PaymentReconciliation>;

type PaymentCardProps = ResourceCardProps<KeptPayment> & { referenceId: string };

/**
 * The value is taken out here so that it isn't spread onto the card with the remaining props.
 */
export function PaymentCard({ item, referenceId, value: _value, ...card }: PaymentCardProps) {
  const dateText = useLocalized(formatDate);
  const labelOf = useLocalized(codeableConceptDisplay);
  const moneyText = useLocalized(formatMoney);
  // The first identifier whose system is exactly "reference" counts. Without one, or with an empty
  // value, the whole badge row is left out, so no gap remains above the payment.
  const reference = item?.identifier?.find(({ system }) => system === "reference")?.value;

  return (
    <ItemCard {...card}>
      {reference ? (
        <View style={styles.references}>
          <Badge id={referenceId} type="outline" value={reference} />
        </View>
      ) : null}
      <View style={styles.payment}>
        <View style={styles.means}>
          <Typography family="SEMIBOLD">
            {labelOf(getExtension(item, "type")?.valueCodeableConcept)}
          </Typography>
          <Typography size="sm">{dateText(item?.paymentDate, "LL")}</Typography>
        </View>
        <Typography family="SEMIBOLD">{moneyText(item?.paymentAmount)}</Typography>
      </View>
    </ItemCard>
  );
}

/**
 * The means may shrink and wrap, while the amount keeps its width because React Native doesn't
 * shrink items by default.
 */
const styles = StyleSheet.create({
  references: { flexDirection: "row", gap: space.sm },
  payment: { flexDirection: "row", justifyContent: "space-between", alignItems: "center", gap: space.md },
  means: { flexShrink: 1 },
});
