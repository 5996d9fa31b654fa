/*
 * Shows one appointment with its patient, type and first reason, and lets the patient cancel, move
 * or confirm it. Buttons and toolbar entries only set `open`, which names the dialog to show; the
 * dialog then hands a changed appointment to `onUpdate`. `ALLOWED` decides for entries, buttons
 * and dialogs alike, so all three follow the appointment passed in last. Free times are loaded
 * beforehand for the reschedule dialog and loaded again when a move fails. Nothing is stored here:
 * the new state has to come back through the `appointment` prop.
 */
import type * as Fhir from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Appointment } from "#/components/appointments/Appointment";
import { AppointmentReschedule } from "#/components/appointments/AppointmentReschedule";
import { confirmed } from "#/components/appointments/appointmentChanges";
import { patientOf } from "#/components/appointments/calendarEntry";
import type { FreeSlot } from "#/components/appointments/slotSelection";
import { ActionRow } from "#/components/foundation/ActionRow";
import { Button, type ButtonProps } from "#/components/foundation/Button";
import { Captioned } from "#/components/foundation/Captioned";
import { Facts } from "#/components/foundation/Facts";
import { Section } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import type { HostAnswer } from "#/components/foundation/succeeds";
import { Text } from "#/components/foundation/Text";
import { CancelConfirmation } from "#/components/overlays/CancelConfirmation";
import { PatientIdentity } from "#/components/patients/PatientIdentity";
import { useToolbar } from "#/components/shell/useToolbar";
import { useLocalized } from "#/core/hooks/useLocalized";
import { useQuery } from "#/core/hooks/useQuery";
import { appointmentTypeText, isCancellable, isConfirmable, isRescheduleable } from "#/fhir/appointments";
import { codeableConceptDisplay } from "#/fhir/display";

interface PatientAppointmentDetailProps {
  appointment: Fhir.Appointment;
  /** Fails after it has shown why. */
  onUpdate?: (appointment: Fhir.Appointment) => HostAnswer<Fhir.Appointment>;
  /** The free times to which it can be moved. */
  loadOptions?: () => HostAnswer<FreeSlot[]>;
}

type Action = "reschedule" | "cancel" | "confirm";

/**
 * The `satisfies` check ties the rules to `Action`: a new action without a rule here does not
 * compile, and neither does a rule for an unknown action.
 */
const ALLOWED = {
  cancel: isCancellable,
  reschedule: isRescheduleable,
  confirm: isConfirmable,
} satisfies Record<Action, (appointment: Fhir.Appointment) => boolean>;

/** One appointment and what a patient can do about it. */
export function PatientAppointmentDetail({
  appointment,
  onUpdate,
  loadOptions,
}: PatientAppointmentDetailProps) {
  const { t } = useTranslation();
  const labelOf = useLocalized(codeableConceptDisplay);
  const typeText = useLocalized(appointmentTypeText);
  // A single value, so two dialogs cannot be asked for at once; undefined means that none is.
  const [open, setOpen] = useState<Action>();
  const canMove = isRescheduleable(appointment);
  // Where the appointment cannot be moved, the query gives undefined without calling the host.
  // `start` is a dependency because the times on offer belong to where the appointment stands now,
  // and a stored move changes that.
  const slots = useQuery(async () => (canMove ? loadOptions?.() : undefined), [canMove, appointment.start]);

  // The order here is the order in the toolbar; the buttons below have their own, with cancel
  // first.
  const menu = (["reschedule", "cancel", "confirm"] as const).filter((action) =>
    ALLOWED[action](appointment),
  );
  // Without `onUpdate` no entries are given, since nobody could store the change. An entry opens
  // its dialog and sends nothing by itself.
  useToolbar({
    type: "detail",
    more: onUpdate ? menu.map((label) => ({ label, action: () => setOpen(label) })) : [],
  });

  // Stores a move for the reschedule dialog and gives back the host's answer, so that the dialog
  // learns how it ended.
  async function move(change: Fhir.Appointment) {
    // Three outcomes: the stored appointment, false where the host failed, and undefined where
    // there is no `onUpdate`. Only a strict false loads the free times again; a mere test for
    // emptiness would also do so without a host.
    const stored = await onUpdate?.(change);
    // The time may just have been taken.
    if (stored === false) slots.refetch();
    return stored;
  }

  // Ties a dialog to `open`. If the dialog for cancelling is open and the prop then changes to an
  // appointment that cannot be cancelled, `show` turns false by itself, although `open` still says
  // "cancel".
  const dialog = (action: Action) => ({
    // It may have been decided elsewhere while it was asked here.
    show: open === action && ALLOWED[action](appointment),
    setShow: (show: boolean) => setOpen(show ? action : undefined),
  });
  // Gives false for an action that is not allowed, which React draws as nothing. If only
  // cancelling is allowed, two of the three calls below give false and the row holds one button.
  const button = (action: Action, look: ButtonProps) =>
    ALLOWED[action](appointment) && (
      <Button
        {...look}
        id={`featureappointment-detail-${action}`}
        containerStyle={styles.button}
        onPress={() => setOpen(action)}
      />
    );

  // The reschedule dialog gets undefined as `slots` when loading failed or has not ended, and only
  // then a way to retry. An empty list is truthy in JavaScript, so it counts as loaded and brings
  // no retry. Cancelling copies the appointment and replaces its status alone, so that all other
  // fields go back as they came.
  return (
    <View style={styles.parts}>
      <Appointment item={appointment} isPressable={false} />
      <Captioned label={t("feature_appointment.patient_appointment_detail.patient")}>
        <PatientIdentity item={patientOf(appointment)} isPressable={false} />
      </Captioned>
      <Section size="sm" borderless titleText={t("feature_appointment.patient_appointment_detail.details")}>
        <Facts>
          <Text
            label={t("feature_appointment.patient_appointment_detail.appointment_type")}
            value={typeText(appointment.appointmentType, t)}
          />
          <Text
            label={t("feature_appointment.patient_appointment_detail.chief_complaint")}
            value={labelOf(appointment.reasonCode?.[0])}
          />
        </Facts>
      </Section>
      <ActionRow>
        {button("cancel", {
          type: "outline",
          color: "warning",
          title: t("feature_appointment.patient_appointment_detail.cancel"),
        })}
        {button("reschedule", {
          type: "outline",
          color: "secondary",
          title: t("feature_appointment.patient_appointment_detail.reschedule"),
        })}
        {button("confirm", {
          color: "secondary",
          title: t("feature_appointment.patient_appointment_detail.confirm"),
        })}
      </ActionRow>

      <CancelConfirmation
        {...dialog("cancel")}
        title={t("feature_appointment.patient_appointment_detail.cancel_confirmation")}
        closeTitle={t("back")}
        onConfirm={() => onUpdate?.({ ...appointment, status: "cancelled" })}
      >
        <Appointment item={appointment} isPressable={false} />
      </CancelConfirmation>
      <CancelConfirmation
        {...dialog("confirm")}
        title={t("feature_appointment.patient_appointment_detail.confirm_question")}
        onConfirm={() => onUpdate?.(confirmed(appointment))}
      >
        <Appointment item={appointment} isPressable={false} />
      </CancelConfirmation>
      {canMove && (
        <AppointmentReschedule
          {...dialog("reschedule")}
          appointment={appointment}
          slots={slots.data || undefined}
          loading={slots.loading}
          onRetry={slots.data ? undefined : slots.refetch}
          onSave={move}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  parts: { gap: space.lg },
  /** The last one takes a line of its own where three find no room. */
  button: { flexGrow: 1 },
});
