/*
 * Offers free times by day. The slots are narrowed to the chosen role and services and then
 * grouped by day, and this one grouping both feeds the calendar and gives the times of the
 * selected day. The caller holds the selected day and time and hears of changes through callbacks;
 * without a selected day, today's times are shown. Calendar props from the caller are spread last,
 * so they win over those set here.
 */
import type { HealthcareService } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { NotLoaded } from "#/components/foundation/NotLoaded";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { textColor } from "#/components/foundation/textColor";
import { useConfig } from "#/core/hooks/useConfig";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { dayKey } from "#/fhir/dates";
import { Icon } from "#/icons/Icon";
import { groupByDay } from "./agenda";
import { Calendar, type CalendarProps } from "./Calendar";
import { PractitionerAvailability, type PractitionerAvailabilityProps } from "./PractitionerAvailability";
import { type FreeSlot, offeredSlots } from "./slotSelection";

/**
 * The availability is left out of the props because it is worked out here from the slots and the
 * selected day.
 */
export type AppointmentCalendarProps = CalendarProps &
  Omit<PractitionerAvailabilityProps, "availability"> & {
    /** Of all days. */
    slots?: readonly FreeSlot[];
    /** Id of the chosen role. */
    practitionerRole?: string;
    /** Without a chosen role only services have times. */
    requireRole?: boolean;
    loading?: boolean;
    /** Given where the times couldn't be read. */
    onRetry?: () => void;
    /** The calendar stands above the times on a large window too. */
    vertical?: boolean;
    /** Shows one day with arrows in place of the month. */
    calendarWithdraw?: boolean;
    /** Leaves the times at the top of their half. */
    doctorAvailability?: boolean;
  };

/** Finds a free time: a calendar of the days that have one, and the times of the chosen day. */
export function AppointmentCalendar({
  slots,
  practitionerRole,
  roles = [],
  services = NO_SERVICES,
  requireRole = false,
  selectedTime,
  loading = false,
  onRetry,
  onChangeTimeSlot,
  vertical = false,
  calendarWithdraw = false,
  doctorAvailability = false,
  ...calendar
}: AppointmentCalendarProps) {
  const { t } = useTranslation();
  const { isLarge } = useWindowSize();
  // Both parts stand side by side only on a large window, and there only if the caller doesn't ask
  // for the vertical form.
  const isSplit = isLarge && !vertical;

  const days = groupByDay(offeredSlots({ slots, practitionerRole, services, requireRole }));
  // The selected date must be written the way dayKey writes it, or the lookup finds nothing. A day
  // without an entry gives an empty list, which leads to the notice below.
  const availability = days[calendar.selectedDate ?? dayKey()] ?? [];
  // Tells why the list is empty. With requireRole, no role and no services, the notice asks for a
  // doctor first; with one service in the list, it says that no slot is available.
  const needsDoctor = requireRole && !practitionerRole && services.length === 0;

  // The order of the cases matters. Loading comes first, so a new attempt hides the earlier
  // failure. The mere presence of onRetry stands for a failure and hides even times that were
  // given, so a caller must pass it only then. With a chosen role, the other roles are filtered
  // out before the times are drawn.
  return (
    <View style={[styles.parts, isSplit && styles.split]}>
      <View style={isSplit && styles.half}>
        {isLarge && (
          <View style={styles.heading}>
            <Typography family="SEMIBOLD" color="primary">
              {t("calendar")}
            </Typography>
            <Typography family="MEDIUM" size="sm">
              {t("ui.appointment_calendar.subtitle")}
            </Typography>
          </View>
        )}
        <Calendar
          withdraw={calendarWithdraw}
          agendaItems={days}
          navigable
          showToday
          showNextAvailability
          {...calendar}
        />
      </View>
      <View style={[isSplit && styles.half, isSplit && !doctorAvailability && styles.centred]}>
        {loading ? (
          <Loading />
        ) : onRetry ? (
          <NotLoaded onRetry={onRetry} />
        ) : availability.length > 0 ? (
          <View style={styles.times}>
            <Typography role="heading" family="SEMIBOLD">
              {t("timeslot")} <Typography size="sm">({t("ui.appointment_calendar.interval")})</Typography>
            </Typography>
            <PractitionerAvailability
              roles={practitionerRole ? roles.filter(({ id }) => id === practitionerRole) : roles}
              services={services}
              availability={availability}
              selectedTime={selectedTime}
              onChangeTimeSlot={onChangeTimeSlot}
            />
          </View>
        ) : (
          <NoTimes
            text={needsDoctor ? t("ui.appointment_calendar.select_doctor_first") : t("no_available_slot")}
          />
        )}
      </View>
    </View>
  );
}

/**
 * The spinner carries the same text as its label, so that a screen reader can announce it.
 */
function Loading() {
  const { t } = useTranslation();
  const config = useConfig();
  return (
    <View style={styles.notice}>
      <ActivityIndicator aria-label={t("loading_slots")} color={textColor(config, "secondary")} />
      <Typography>{t("loading_slots")}</Typography>
    </View>
  );
}

/**
 * On a small window the notice is framed as a card of fixed height; on a large one it stands
 * without a border.
 */
function NoTimes({ text }: { text: string }) {
  const { theme } = useConfig();
  const { isLarge } = useWindowSize();
  return (
    <View style={[styles.notice, !isLarge && [styles.card, { borderColor: theme.divider }]]}>
      <Icon name="calendar" size={50} color={theme.disabled} />
      <Typography align="center">{text}</Typography>
    </View>
  );
}

/**
 * Shared by all renders, so that the default is the same array each time. It may stand below the
 * component because it is read only when that runs.
 */
const NO_SERVICES: HealthcareService[] = [];

const styles = StyleSheet.create({
  parts: { gap: space.lg },
  split: { flexDirection: "row" },
  half: { flex: 1 },
  centred: { justifyContent: "center" },
  heading: { marginBottom: space.md },
  times: { gap: space.md },
  notice: { alignItems: "center", justifyContent: "center", gap: space.md, padding: space.md },
  card: { height: 130, borderWidth: 0.5, borderRadius: 12 },
});
