/*
 * Chooses what the middle of a calendar card shows from the user's role and the kind of entry. A
 * doctor sees the patient of an appointment, or a plain notice for a slot of their own; other
 * users see the practitioner, found with the help of a directory loaded through the client.
 * Appointments also get a toggle, placed inside the person's card, that opens the details below
 * it. Whether they are open is state of this component, so each card folds on its own.
 */
import type { Appointment } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Doctor } from "#/components/cards/Doctor";
import { CollapseControl } from "#/components/foundation/CollapseControl";
import { Divider } from "#/components/foundation/Divider";
import { space } from "#/components/foundation/spacing";
import { Text } from "#/components/foundation/Text";
import { Typography } from "#/components/foundation/Typography";
import { tint } from "#/components/foundation/tint";
import { PatientIdentity } from "#/components/patients/PatientIdentity";
import { useClient } from "#/core/ClientProvider";
import { useConfig } from "#/core/hooks/useConfig";
import { useLocalized } from "#/core/hooks/useLocalized";
import { usePermissions } from "#/core/hooks/usePermissions";
import { useQuery } from "#/core/hooks/useQuery";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { longDay } from "#/fhir/dates";
import { labelsOf } from "#/fhir/display";
import { Icon } from "#/icons/Icon";
import {
  type CalendarEntry,
  cancellationDay,
  isAppointmentCancelled,
  isPastSlot,
  isSlot,
  patientOf,
  practitionerOf,
} from "./calendarEntry";
import { loadPractitionerDirectory } from "./practitionerDirectory";
import type { FreeSlot } from "./slotSelection";

/** Doctors see whom an entry is about, everybody else whose time it takes. */
export function CalendarItemBody({ item }: { item: CalendarEntry }) {
  const { t } = useTranslation();
  const isDoctor = usePermissions().hasRole("Doctor");
  const { searchResources, resolveReference } = useClient();
  // Also runs for doctors, though only the practitioner's card reads the result: a hook may not
  // depend on the role.
  const directory = useQuery(() => loadPractitionerDirectory(searchResources, resolveReference));
  const [isExpanded, setIsExpanded] = useState(false);

  // Is false for a slot, which has no details to open, and React draws nothing for false.
  const toggle = !isSlot(item) && (
    <View style={styles.toggle}>
      <CollapseControl
        collapsed={!isExpanded}
        title={t("chief_complaint")}
        size={24}
        onPress={() => setIsExpanded(!isExpanded)}
      />
    </View>
  );
  // Shared by both person cards, so the toggle sits in the same place whoever is shown. The
  // surrounding ItemCard takes the presses, hence no border and no press here.
  const card = { borderless: true, isPressable: false, addon: toggle } as const;

  // Comes after the last hook, because a hook that is skipped on some renders breaks React's order
  // of hooks.
  if (isDoctor && isSlot(item)) return <OwnSlot slot={item} />;
  return (
    <>
      {isDoctor && !isSlot(item) ? (
        <PatientIdentity {...card} item={patientOf(item)} />
      ) : (
        <Doctor {...card} item={practitionerOf(item, directory.data)} />
      )}
      {isExpanded && !isSlot(item) && <Details appointment={item} />}
    </>
  );
}

function Details({ appointment }: { appointment: Appointment }) {
  const { t } = useTranslation();
  const labels = useLocalized(labelsOf);
  const dayText = useLocalized(longDay);
  // Is false unless the appointment is cancelled, and may be empty if no day is known for the
  // cancellation. Both cases leave out the date line below.
  const cancelledOn = isAppointmentCancelled(appointment) && cancellationDay(appointment);
  return (
    <View style={styles.details}>
      <Divider />
      <Text label={t("chief_complaint")} value={labels(appointment.reasonCode)} />
      {cancelledOn ? <Text label={t("cancellation_date")} value={dayText(cancelledOn)} /> : null}
    </View>
  );
}

/**
 * A doctor's own slot names no person. A past one shows a heading with the day of its start, one
 * still to come shows an icon and says that it is available.
 */
function OwnSlot({ slot }: { slot: FreeSlot }) {
  const { t } = useTranslation();
  const { getColor } = useConfig();
  const { isLarge } = useWindowSize();
  const dayText = useLocalized(longDay);
  const isPast = isPastSlot(slot);
  // One colour serves the border, the tinted background and the icon, so the state of the slot is
  // visible before the text is read.
  const color = getColor(isPast ? "error" : "secondary");
  return (
    <View style={[styles.slot, { borderColor: color, backgroundColor: tint(color, "20") }]}>
      {isPast ? (
        <>
          <Typography family="SEMIBOLD">{t("slot_deleted_on")}</Typography>
          <Typography>{dayText(slot.start)}</Typography>
        </>
      ) : (
        <>
          <Icon name="calendar" size={isLarge ? 40 : 35} color={color} />
          <Typography family="SEMIBOLD">{t("slot_available")}</Typography>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  toggle: { alignSelf: "center" },
  details: { gap: space.md },
  slot: { alignItems: "center", gap: space.sm, padding: space.md, borderWidth: 0.5, borderRadius: 12 },
});
