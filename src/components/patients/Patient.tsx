/*
 * Shows a patient in a card with badges for number and interpreter, their identity, and buttons to
 * begin an appointment or a consultation. Which buttons appear depends on the callbacks the caller
 * gives. Each button opens a dialog whose state comes from `useDialog`. The dialog is mounted at
 * its first opening, and that is when the code of its form is imported; until it arrives nothing
 * is drawn in its place.
 */
import type { Appointment, Encounter } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import type { AppointmentBookingProps } from "#/components/appointments/AppointmentBooking";
import type { ConsultationFormProps } from "#/components/clinical/consultation/ConsultationForm";
import { Badge } from "#/components/foundation/Badge";
import { Button } from "#/components/foundation/Button";
import { Divider } from "#/components/foundation/Divider";
import { ItemCard } from "#/components/foundation/ItemCard";
import { CardSkeleton } from "#/components/foundation/Skeleton";
import { space } from "#/components/foundation/spacing";
import type { HostAnswer } from "#/components/foundation/succeeds";
import { useLoaded } from "#/components/foundation/useLoaded";
import { resourceIdentifier } from "#/fhir/identifiers";
import { interpreterLanguage, needsInterpreter } from "#/fhir/interpreter";
import { PatientIdentity, type PatientIdentityProps } from "./PatientIdentity";

/**
 * The omitted identity props can't be set by a caller of the card; the remaining ones, such as
 * `onPress`, are passed on to `PatientIdentity`.
 */
type PatientProps = Omit<PatientIdentityProps, "qr" | "share" | "missing" | "children"> &
  Pick<AppointmentBookingProps, "roles" | "slots"> &
  Pick<ConsultationFormProps, "patientCoverageOptions"> & {
    /** With `roles`: offers to book an appointment. */
    onSaveAppointment?: (appointment: Appointment) => HostAnswer<Appointment>;
    /** Offers to open a consultation. */
    onSaveConsultation?: (consultation: Encounter) => unknown;
  };

/** A patient as a facility's lists show them, with what can be begun for them. */
export function Patient({
  item,
  roles,
  slots,
  patientCoverageOptions,
  onSaveAppointment,
  onSaveConsultation,
  ...card
}: PatientProps) {
  const { t } = useTranslation();
  const booking = useDialog();
  const consultation = useDialog();
  // Stands after the hooks on purpose: they must run in the same order whether the patient has
  // arrived or not. A new hook belongs above this line.
  if (!item) return <CardSkeleton style={card.style} />;

  // `style` and `index` are for the outer card and `id` is the prefix for badges and buttons.
  // Taken out here, they don't reach `PatientIdentity` with the spread, where `style` would
  // replace `styles.identity`. `onPress` stays in `identity`, so a press on the identity opens the
  // patient while the outer card is not pressable.
  const { id, style, index, ...identity } = card;
  const number = resourceIdentifier(item);
  // Joined without its empty parts: "Interpreter · Ewondo" with a known language, "Interpreter"
  // alone without one, and no dangling dot.
  const interpreter = [t("ui.communication_input.interpreter"), interpreterLanguage(item)];
  // Holds `roles` when both are given, so it is used purely as a condition. It guards the button
  // and the dialog alike; `onSaveAppointment` without `roles` offers neither.
  const canBook = onSaveAppointment && roles;

  return (
    <ItemCard id={item.id} index={index} style={style} isPressable={false}>
      <View style={styles.badges}>
        {number !== "" && <Badge id={`${id}-number`} type="outline" value={number} />}
        {needsInterpreter(item) && (
          <Badge
            id={`${id}-interpreter`}
            type="bulk"
            status="warning"
            value={interpreter.filter(Boolean).join(" · ")}
          />
        )}
      </View>
      <PatientIdentity borderless style={styles.identity} {...identity} item={item} />
      {(canBook || onSaveConsultation) && (
        <>
          <Divider />
          <View style={styles.actions}>
            {canBook && (
              <Button
                id={`${id}-appointment`}
                type="clear"
                color="warning"
                icon="calendar"
                title={t("new_appointment")}
                onPress={booking.open}
                containerStyle={styles.action}
                buttonStyle={styles.tight}
              />
            )}
            {onSaveConsultation && (
              <Button
                id={`${id}-consultation`}
                type="clear"
                color="secondary"
                icon="health-records"
                title={t("new_consultation")}
                onPress={consultation.open}
                containerStyle={styles.action}
                buttonStyle={styles.tight}
              />
            )}
          </View>
        </>
      )}
      {canBook && booking.isNeeded && (
        <BookingDialog
          {...booking.props}
          roles={roles}
          slots={slots}
          patient={item.id}
          patients={[item]}
          onSave={onSaveAppointment}
        />
      )}
      {onSaveConsultation && consultation.isNeeded && (
        <ConsultationDialog
          {...consultation.props}
          patient={item}
          patientCoverageOptions={patientCoverageOptions}
          onSave={onSaveConsultation}
        />
      )}
    </ItemCard>
  );
}

/** Who somebody is, without anything to begin. */
Patient.Pure = PatientIdentity;

/** A dialog that is drawn from its first opening on: a list has many cards, and each would read by itself. */
function useDialog() {
  // Has three states: undefined before the first opening, true while open, false once closed.
  // `isNeeded` stays true after closing, so the dialog remains mounted and is hidden by `show`
  // instead of being torn down.
  const [show, setShow] = useState<boolean>();
  return { isNeeded: show !== undefined, open: () => setShow(true), props: { show: !!show, setShow } };
}

/**
 * Defined outside the component, so `useLoaded` gets the same function on each render. The import
 * is unwrapped to the component itself, since the result is used as a JSX tag.
 */
const loadBooking = () =>
  import("#/components/appointments/AppointmentBooking").then(({ AppointmentBooking }) => AppointmentBooking);

function BookingDialog(props: AppointmentBookingProps) {
  // The hook sits in a component of its own so that loading begins when that component is mounted,
  // not when the card is. Called in `Patient`, it would run for each card in a list.
  const AppointmentBooking = useLoaded(loadBooking);
  return AppointmentBooking && <AppointmentBooking {...props} />;
}

const loadConsultation = () =>
  import("#/components/clinical/consultation/ConsultationForm").then(
    ({ ConsultationForm }) => ConsultationForm,
  );

function ConsultationDialog(props: ConsultationFormProps) {
  // When the form arrives it is drawn with the current props, `show` among them, so the press that
  // asked for it needn't be repeated.
  const ConsultationForm = useLoaded(loadConsultation);
  return ConsultationForm && <ConsultationForm {...props} />;
}

/**
 * The identity gives up its padding and background because it lies inside a card here. `flex: 1`
 * makes two buttons share the row equally and lets a single one fill it.
 */
const styles = StyleSheet.create({
  badges: { flexDirection: "row", flexWrap: "wrap", gap: space.sm },
  identity: { marginTop: space.sm, padding: 0, backgroundColor: "transparent" },
  actions: { flexDirection: "row", gap: space.md },
  action: { flex: 1 },
  /** The longest word of either title fits a phone. */
  tight: { paddingHorizontal: space.sm },
});
