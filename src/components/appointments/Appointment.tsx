/*
 * Draws one appointment as a card with its start, status, doctor, provider and reason. The doctor
 * and the organization come from useAppointmentParties, while the other facts are read off the
 * appointment itself. The caller's card props are spread after the card's own date, icon and
 * badge, so a caller who passes one of these replaces it.
 */
import type * as Fhir from "fhir/r4";
import { useTranslation } from "react-i18next";
import { StyleSheet } from "react-native";
import { Doctor } from "#/components/cards/Doctor";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { timeFromNow } from "#/components/cards/recordTexts";
import { Badge } from "#/components/foundation/Badge";
import { FactColumns } from "#/components/foundation/FactColumns";
import { ItemCard, type ItemCardProps } from "#/components/foundation/ItemCard";
import { Typography } from "#/components/foundation/Typography";
import { useLocalized } from "#/core/hooks/useLocalized";
import { appointmentDisplayStatus } from "#/fhir/appointments";
import { formatTitleDate } from "#/fhir/dates";
import { labelsOf } from "#/fhir/display";
import { extensionAbout } from "#/fhir/extensions";
import { useAppointmentParties } from "./useAppointmentParties";

type AppointmentProps = ItemCardProps & Pick<ResourceCardProps, "value"> & { item: Fhir.Appointment };

/**
 * The value is taken out here so that it doesn't travel on to ItemCard with the remaining props.
 */
export function Appointment({ item, value: _value, ...card }: AppointmentProps) {
  const { t } = useTranslation();
  const agoText = useLocalized(timeFromNow);
  const dateText = useLocalized(formatTitleDate);
  const labels = useLocalized(labelsOf);
  const { practitioner, isWithoutPractitioner, organization } = useAppointmentParties(item);
  const { label, color } = appointmentDisplayStatus(item.status);
  // A provider name written on the appointment wins over the name of the organization found for
  // it. An empty name counts as missing, so the next one is tried, and "N/A" comes last.
  const facility = extensionAbout(item, "organization")?.valueString;

  return (
    <ItemCard
      date={agoText(item.start)}
      dateIcon="calendar"
      addon={<Badge type="bulk" value={t(label)} status={color} />}
      {...card}
    >
      {item.start && <Typography family="SEMIBOLD">{dateText(item.start, "LLLL")}</Typography>}
      <Doctor
        borderless
        item={practitioner}
        missing={isWithoutPractitioner}
        isPressable={false}
        style={styles.doctor}
      />
      <FactColumns
        facts={[
          { label: t("ui.appointment.provider"), value: facility || organization?.name || "N/A" },
          { label: t("ui.appointment.reason"), value: labels(item.reasonCode) || item.description || "-" },
        ]}
      />
    </ItemCard>
  );
}

const styles = StyleSheet.create({ doctor: { marginTop: 0, backgroundColor: "transparent" } });
