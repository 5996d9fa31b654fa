/*
 * Offers the buttons for one calendar entry and turns a press into one of the caller's callbacks.
 * A free slot gets a button to remove it and one to book it; an appointment that isn't done gets
 * one to cancel it and, where showsSecondAction allows, a second that starts the consultation,
 * confirms or reschedules. Which of these the second button is depends on the appointment, the
 * user's role and whether it was confirmed on this card. Nothing is stored here beyond that flag
 * and the running state; changing the data is up to the callbacks.
 */
import type { Appointment, Patient } from "fhir/r4";
import { type PropsWithChildren, useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Button, type ButtonProps } from "#/components/foundation/Button";
import { Divider } from "#/components/foundation/Divider";
import { space } from "#/components/foundation/spacing";
import { succeeds } from "#/components/foundation/succeeds";
import { useRunning } from "#/components/foundation/useRunning";
import { usePermissions } from "#/core/hooks/usePermissions";
import { useValue } from "#/core/hooks/useValue";
import { general$ } from "#/core/stores";
import { canConfirmAppointment, showsSecondAction } from "#/fhir/appointments";
import { getExtension } from "#/fhir/extensions";
import {
  type CalendarEntry,
  isAppointmentBeginning,
  isAppointmentDone,
  isPastSlot,
  isSlot,
  patientOf,
  type SlotBooking,
  slotBooking,
} from "./calendarEntry";
import type { FreeSlot } from "./slotSelection";

export interface CalendarItemCallbacks {
  onHide?: (item: CalendarEntry) => void;
  /**
   * Called for appointments and for slots that are not past; a past slot goes to onHide instead.
   */
  onCancel?: (item: CalendarEntry) => void;
  onReschedule?: (item: Appointment) => void;
  /** Gets the patient where the appointment carries the record. */
  onStart?: (appointment: Appointment, patient?: Patient) => unknown;
  onBook?: (booking: SlotBooking) => void;
  /**
   * The outcome counts: the card moves on to starting the consultation only if this succeeds.
   */
  onConfirm?: (appointment: Appointment) => unknown;
}

/** What can be done about an entry, at the foot of its card. */
export function CalendarItemActions({ item, ...callbacks }: CalendarItemCallbacks & { item: CalendarEntry }) {
  // Checked first because the two lines below treat the entry as an appointment.
  if (isSlot(item)) return <SlotActions slot={item} {...callbacks} />;
  if (isAppointmentDone(item)) return null;
  return <AppointmentActions appointment={item} {...callbacks} />;
}

function SlotActions({ slot, onHide, onCancel, onBook }: CalendarItemCallbacks & { slot: FreeSlot }) {
  const { t } = useTranslation();
  const isDoctor = usePermissions().hasRole("Doctor");
  // Decides three things at once: the label of the first button, whether it calls onHide or
  // onCancel, and whether booking goes through. On a past slot a press on the second button calls
  // nothing.
  const isPast = isPastSlot(slot);
  const removal = isPast ? t("hide") : isDoctor ? t("delete") : t("cancel");
  return (
    <Actions>
      <Button
        {...LOOK}
        id="ui-calendaritem-remove"
        color="warning"
        icon="delete"
        removes={isPast}
        title={removal}
        onPress={() => (isPast ? onHide?.(slot) : onCancel?.(slot))}
      />
      <Button
        {...LOOK}
        id="ui-calendaritem-book"
        color="secondary"
        icon="add-circle"
        title={t("book")}
        onPress={() => !isPast && onBook?.(slotBooking(slot))}
      />
    </Actions>
  );
}

function AppointmentActions({
  appointment,
  onCancel,
  onStart,
  onConfirm,
  onReschedule,
}: CalendarItemCallbacks & { appointment: Appointment }) {
  const { t } = useTranslation();
  const { hasRole, hasPermission } = usePermissions();
  const role = getExtension(useValue(general$.userProfile), "role")?.valueReference;
  // Bridges the time until the appointment itself arrives with its new status. It belongs to the
  // mounted card, not to the appointment, so a list must give another appointment another key or
  // the flag carries over.
  const [isConfirmedHere, setIsConfirmedHere] = useState(false);
  const { isRunning, run } = useRunning();
  const isDoctor = hasRole("Doctor");
  const isUnderWay = isAppointmentBeginning(appointment) || isConfirmedHere;

  // Only then does the button start a consultation: a second press must not.
  async function confirm() {
    // The flag is set only after the callback has finished and succeeded. After a failure the
    // button still says confirm, so the user can try again.
    if (await run(() => succeeds(() => onConfirm?.(appointment)))) setIsConfirmedHere(true);
  }

  // The order of the cases matters. Being under way comes first, so an appointment just confirmed
  // here offers the consultation even while its own data would still allow confirming.
  // Rescheduling is what remains when neither of the others applies, and it has no loading state
  // because its callback isn't run through useRunning.
  const second: ButtonProps = isUnderWay
    ? {
        title: t("start_consultation"),
        icon: "export-square",
        loading: isRunning,
        onPress: () => run(() => onStart?.(appointment, patientOf(appointment))),
      }
    : canConfirmAppointment(appointment, role?.reference, isDoctor)
      ? { title: t("confirm"), icon: "check-circle", loading: isRunning, onPress: confirm }
      : { title: t("reschedule"), icon: "refresh", onPress: () => onReschedule?.(appointment) };

  return (
    <Actions>
      <Button
        {...LOOK}
        id="ui-calendaritem-cancel"
        color="warning"
        icon="delete"
        removes={false}
        title={t("cancel")}
        onPress={() => onCancel?.(appointment)}
      />
      {showsSecondAction(isUnderWay, Boolean(onStart)) && (
        <Button
          {...LOOK}
          {...second}
          id="ui-calendaritem-second"
          color={isDoctor || hasPermission("appointment:modify") ? "secondary" : "grey5"}
        />
      )}
    </Actions>
  );
}

const Actions = ({ children }: PropsWithChildren) => (
  <>
    <Divider />
    <View style={styles.row}>{children}</View>
  </>
);

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: space.md },
  button: { flexGrow: 1, flexShrink: 1 },
});

/**
 * Must stand below styles, which it reads while the module loads. Each button spreads it first, so
 * props written after it win.
 */
const LOOK = { type: "clear", size: "sm", containerStyle: styles.button } as const;
