import type * as Fhir from "fhir/r4";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Doctor } from "#/components/cards/Doctor";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { labelsOf, timeFromNow } from "#/components/cards/recordTexts";
import { Badge } from "#/components/foundation/Badge";
import { Divider } from "#/components/foundation/Divider";
import { ItemCard, type ItemCardProps } from "#/components/foundation/ItemCard";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useLocalized } from "#/core/hooks/useLocalized";
import { appointmentDisplayStatus } from "#/fhir/appointments";
import { useAppointmentParties } from "./useAppointmentParties";

type AppointmentProps = ItemCardProps & Pick<ResourceCardProps, "value"> & { item: Fhir.Appointment };

export function Appointment({ item, value: _value, ...card }: AppointmentProps) {
  const { t } = useTranslation();
  const agoText = useLocalized(timeFromNow);
  const labels = useLocalized(labelsOf);
  const { practitioner, organization } = useAppointmentParties(item);
  const { label, color } = appointmentDisplayStatus(item.status);
  const facility = item.extension?.find(({ url }) => url.includes("organization"))?.valueString;

  return (
    <ItemCard
      date={agoText(item.start)}
      dateIcon="calendar"
      addon={<Badge type="bulk" value={t(label)} status={color} />}
      {...card}
    >
      <Doctor borderless item={practitioner} isPressable={false} style={styles.doctor} />
      <View style={styles.facts}>
        <Fact label={t("ui.appointment.provider")} value={facility || organization?.name || "N/A"} />
        <Divider vertical />
        <Fact label={t("ui.appointment.reason")} value={labels(item.reasonCode) || "-"} />
      </View>
    </ItemCard>
  );
}

const Fact = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.fact}>
    <Typography size="sm">{label}</Typography>
    <Typography family="SEMIBOLD" style={styles.value}>
      {value}
    </Typography>
  </View>
);

const styles = StyleSheet.create({
  doctor: { marginTop: 0, backgroundColor: "transparent" },
  facts: { flexDirection: "row", gap: space.md },
  fact: { flex: 1, alignItems: "center" },
  value: { textAlign: "center" },
});
