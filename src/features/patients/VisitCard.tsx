import type { Encounter } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Doctor } from "#/components/cards/Doctor";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { StatusBadge } from "#/components/cards/StatusBadge";
import { visitText } from "#/components/clinical/consultation/visitText";
import { Divider } from "#/components/foundation/Divider";
import { ItemCard } from "#/components/foundation/ItemCard";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useLocalized } from "#/core/hooks/useLocalized";
import { formatDate } from "#/fhir/dates";
import { visitParties } from "./visitParties";

/** One visit of a patient: when, to whom, for what and how urgent. */
export function VisitCard({ item, value: _value, ...card }: ResourceCardProps<Encounter>) {
  const { t } = useTranslation();
  const dateText = useLocalized(formatDate);
  const labelOf = useLocalized(visitText);
  if (!item) return null;
  const fact = (label: string, text: string) => (
    <View style={styles.fact}>
      <Typography align="center">{label}</Typography>
      <Typography align="center" family="SEMIBOLD">
        {text || "-"}
      </Typography>
    </View>
  );
  return (
    <ItemCard
      {...card}
      date={dateText(item.period?.start, "LL")}
      addon={<StatusBadge recordId={item.id} code={item.status} status={visitStatusColor(item)} />}
    >
      <Doctor
        missing
        borderless
        index={0}
        isPressable={false}
        id={`${item.id}-doctor`}
        item={visitParties(item).practitioner}
      />
      <View style={styles.facts}>
        {fact(t("feature_patient.ehr_patient_appointments.type"), labelOf(item.reasonCode?.[0]))}
        <Divider vertical />
        {fact(t("feature_patient.ehr_patient_appointments.priority"), labelOf(item.priority))}
      </View>
    </ItemCard>
  );
}

export const visitStatusColor = ({ status }: Encounter) => (status === "finished" ? "disabled" : "primary");

const styles = StyleSheet.create({
  facts: { flexDirection: "row", gap: space.md },
  fact: { flex: 1 },
});
