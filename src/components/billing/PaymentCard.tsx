import type { PaymentReconciliation } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { Badge } from "#/components/foundation/Badge";
import { ItemCard } from "#/components/foundation/ItemCard";
import { Typography } from "#/components/foundation/Typography";
import { codeableConceptDisplay, formatDate, formatMoney } from "#/fhir/display";
import { getExtension } from "#/fhir/helpers";

/** A payment as invoices and claims keep it. */
export type KeptPayment = Partial<PaymentReconciliation>;

type PaymentCardProps = ResourceCardProps<KeptPayment> & { referenceId: string };

export function PaymentCard({ item, referenceId, value: _value, ...card }: PaymentCardProps) {
  // The date is written in the interface language.
  useTranslation();
  const reference = item?.identifier?.find(({ system }) => system === "reference")?.value;

  return (
    <ItemCard {...card}>
      <View style={styles.references}>
        <Badge id={referenceId} type="outline" value={reference || "—"} />
      </View>
      <View style={styles.payment}>
        <View style={styles.means}>
          <Typography family="SEMIBOLD">
            {codeableConceptDisplay(getExtension(item, "type")?.valueCodeableConcept)}
          </Typography>
          <Typography size="sm">{formatDate(item?.paymentDate, "LL")}</Typography>
        </View>
        <Typography family="SEMIBOLD">{formatMoney(item?.paymentAmount)}</Typography>
      </View>
    </ItemCard>
  );
}

const styles = StyleSheet.create({
  references: { flexDirection: "row", gap: 5 },
  payment: { flexDirection: "row", justifyContent: "space-between", alignItems: "center", gap: 12 },
  means: { flexShrink: 1 },
});
