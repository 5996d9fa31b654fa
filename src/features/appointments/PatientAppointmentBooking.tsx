/*
 * Shows the dialog that completes the booking of a picked time. The choice fills the form at
 * first, and an effect copies in a later date or slot without touching the other entries. On
 * saving, `bookingRequest` joins entries and choice into the request for `onSave`. A stored
 * appointment closes the dialog and goes to `onDetail`; anything else shows a reason and reads the
 * times again. `useBookingOptions` supplies doctors, patients and times, with a retry for patients
 * and times.
 */
import { zodResolver } from "@hookform/resolvers/zod";
import type { Appointment, Patient } from "fhir/r4";
import { useEffect, useState } from "react";
import { useForm } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { PatientTimeChoice } from "#/components/appointments/PatientTimeChoice";
import { type BookingChoice, isFull } from "#/components/appointments/slotSelection";
import { timeSlotOf } from "#/components/appointments/timeSlot";
import { Doctor } from "#/components/cards/Doctor";
import { NewRecordScope } from "#/components/dictation/DictationScope";
import { AS_HIGH, FieldRow } from "#/components/foundation/FieldRow";
import { Form } from "#/components/foundation/Form";
import { NotLoaded } from "#/components/foundation/NotLoaded";
import { answerOf } from "#/components/foundation/succeeds";
import { TextAreaInput } from "#/components/foundation/TextAreaInput";
import { CardSelect } from "#/components/inputs/CardSelect";
import { FormButtons } from "#/components/inputs/FormButtons";
import { FormField } from "#/components/inputs/FormField";
import { useFormValue } from "#/components/inputs/formValues";
import { useKeptForm } from "#/components/inputs/useKeptForm";
import { Modal } from "#/components/overlays/Modal";
import { PatientIdentity } from "#/components/patients/PatientIdentity";
import { Select } from "#/components/pickers/Select";
import { showDone, showFailed } from "#/core/showOutcome";
import { appointmentTypeOptions } from "#/fhir/appointments";
import { generateId } from "#/fhir/identifiers";
import { codedKey } from "#/i18n/keys";
import {
  type AppointmentBookingRequest,
  type BookingEntries,
  bookingEntries,
  bookingRequest,
  bookingSchema,
} from "./bookingRequest";
import { useBookingOptions } from "./useBookingOptions";

/**
 * Each part of the choice may be missing. The dialog then starts without it, and the effect for
 * date and slot leaves that field alone.
 */
export type PatientAppointmentBookingProps = Partial<BookingChoice> & {
  show: boolean;
  /** Only called with false. */
  setShow: (show: boolean) => void;
  /** Gives the stored appointment, the code of a refusal, or nothing when nothing was stored. */
  onSave: (
    request: AppointmentBookingRequest,
  ) => Promise<Appointment | { errorCode: string } | false | undefined>;
  /** Without a connection the appointment has no id yet. */
  onDetail: (appointment: Appointment) => void;
};

/** Completes the booking of a free time: for whom, and why. */
export function PatientAppointmentBooking({
  show,
  setShow,
  onSave,
  onDetail,
  ...choice
}: PatientAppointmentBookingProps) {
  const { t } = useTranslation();
  const { date, slot, role, organizationName } = choice;
  const options = useBookingOptions(role);
  // `defaultValues` count for the first render only, so a choice that changes later has to be set
  // by the effect below.
  const form = useForm({
    defaultValues: bookingEntries(choice),
    resolver: zodResolver(bookingSchema(t)),
    mode: "onChange",
  });
  const { control, handleSubmit, reset, setValue } = form;
  useKeptForm("booking", form);
  const patient = useFormValue(control, "patient");
  const day = useFormValue(control, "date");
  // The new appointment has no id until it is stored, but the complaint's scope needs a path of
  // its own. This id is used only there and isn't part of the request.
  const [firstId, setFirstId] = useState(generateId);

  // Another picked time leaves the other entries of a dialog that was closed before.
  useEffect(() => {
    // A missing date or slot must not wipe out what the form already holds.
    if (date) setValue("date", date, CHANGED);
    if (slot) setValue("slot", timeSlotOf(slot), CHANGED);
  }, [date, slot, setValue]);

  // Who has a single record books for nobody else.
  const [onlyPatient, ...others] = Object.keys(options.patients ?? {});
  // `show` is a dependency so that the patient is set again at the next opening, after `close` has
  // reset the form. The count stands in for `others`, which is a new array at each render and
  // would run the effect each time. The entry is validated but not marked as changed, since the
  // user didn't make it.
  useEffect(() => {
    if (show && onlyPatient && others.length === 0)
      setValue("patient", onlyPatient, { shouldValidate: true });
  }, [show, onlyPatient, others.length, setValue]);

  // The only way out that empties the form. The modal gets `setShow` itself, and closing through
  // that leaves the entries for the next opening. The new id gives the next booking a scope apart
  // from this one.
  function close() {
    reset(bookingEntries(choice));
    setFirstId(generateId());
    setShow(false);
  }

  async function save(entries: BookingEntries) {
    const reply = await answerOf(() => onSave(bookingRequest(entries, choice)));
    // A stored appointment is told from a refusal by the missing `errorCode`. `false` and
    // undefined fail the first test and go on to the message below.
    if (reply && !("errorCode" in reply)) {
      showDone(reply, t("ui.appointment_booking.success"));
      close();
      onDetail(reply);
      return;
    }
    // `t` gives back the key when there is no text for it. So "slot_taken" gets its own sentence,
    // while a code without one, such as "never_heard_of", ends at the general message.
    const key = codedKey("ui.appointment_booking.errors", reply ? reply.errorCode : "");
    const reason = t(key);
    showFailed(reason === key ? t("ui.appointment_booking.error") : reason);
    // Somebody else may have been faster.
    options.reloadTimes();
  }

  // The doctor follows from `role` and can't be edited, hence the empty `onChange`. If the
  // patients couldn't be read, a retry takes the place of their field, as an empty list would look
  // like having no records. On a day that `isFull` finds full, the buttons get no save handler.
  // The complaint's scope stays unset until a patient is chosen, because its path contains the
  // patient's id.
  return (
    <Modal
      show={show}
      setShow={setShow}
      fullScreen
      cancelConfirmation
      icon="calendar"
      title={t("appointment_booking")}
    >
      <Form id="appointment-booking">
        <FieldRow>
          <CardSelect
            editable={false}
            id="appointment-booking-doctor"
            label={t("feature_consultation.consultation_form.doctor.label")}
            placeholder={t("feature_consultation.consultation_form.doctor.placeholder")}
            options={options.doctors}
            value={role}
            onChange={() => {}}
            CardComponent={Doctor}
            style={AS_HIGH}
          />
          {options.retryPatients ? (
            <NotLoaded onRetry={options.retryPatients} />
          ) : (
            <FormField
              control={control}
              name="patient"
              input={CardSelect<Patient>}
              style={AS_HIGH}
              required
              searchable
              touched
              CardComponent={PatientIdentity}
              id="appointment-booking-patient"
              label={t("feature_consultation.consultation_form.patient.label")}
              placeholder={t("feature_consultation.consultation_form.patient.placeholder")}
              options={options.patients}
            />
          )}
        </FieldRow>
        <PatientTimeChoice
          control={control}
          slots={options.times}
          loading={options.isLoadingTimes}
          onRetry={options.retryTimes}
          roles={options.roles}
          organizationName={organizationName}
          onDateChange={(day) => setValue("date", day, CHANGED)}
          onChangeTimeSlot={(selection) => setValue("slot", timeSlotOf(selection.slot), CHANGED)}
        />
        <FormField
          control={control}
          name="type"
          input={Select}
          required
          id="appointment-booking-type"
          label={t("type")}
          placeholder={t("type_desc")}
          options={appointmentTypeOptions(t)}
        />
        <NewRecordScope of={patient && `Patient/${patient}/Appointment/${firstId}`}>
          <FormField
            control={control}
            name="chiefComplaint"
            input={TextAreaInput}
            transcript
            id="appointment-booking-complaint"
            label={t("chief_compliant")}
            placeholder={t("ui.appointment_booking.chief_complaint.placeholder")}
          />
        </NewRecordScope>
        <FormButtons
          id="appointment-booking"
          control={control}
          onCancel={close}
          onSave={isFull(day, options.times) ? undefined : handleSubmit(save)}
        />
      </Form>
    </Modal>
  );
}

/**
 * Counts an entry as the user's change and validates it at once. It may stand below the component
 * because it is read only when effects and handlers run, after the module has loaded.
 */
const CHANGED = { shouldDirty: true, shouldValidate: true };
