/*
 * Books an appointment for a patient in a dialog. The form opens with entries made from the
 * caller's preset and the booker's own role, and the fields for doctor, patient and time all write
 * into one form state that the schema checks on each change. On saving, staffBooking turns the
 * entries into an appointment and the host stores it. A refusal leaves the form as it is;
 * otherwise the dialog closes and the stored appointment is handed on.
 */
import { zodResolver } from "@hookform/resolvers/zod";
import type { Appointment, Patient, PractitionerRole } from "fhir/r4";
import { useState } from "react";
import { useForm } from "react-hook-form";
import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import { NewRecordScope } from "#/components/dictation/DictationScope";
import { FieldRow } from "#/components/foundation/FieldRow";
import { Form } from "#/components/foundation/Form";
import { answerOf, type HostAnswer } from "#/components/foundation/succeeds";
import { TextAreaInput } from "#/components/foundation/TextAreaInput";
import { TextInput } from "#/components/foundation/TextInput";
import { FormButtons } from "#/components/inputs/FormButtons";
import { FormField } from "#/components/inputs/FormField";
import { useFormValue } from "#/components/inputs/formValues";
import { useDoctorChoice } from "#/components/organization/doctor/useDoctorChoice";
import { Modal } from "#/components/overlays/Modal";
import { Select } from "#/components/pickers/Select";
import { makeOptionsById } from "#/core/hooks/useOptionsById";
import { generalActions } from "#/core/stores";
import { appointmentTypeOptions } from "#/fhir/appointments";
import { generateId } from "#/fhir/identifiers";
import { BookedDoctor } from "./BookedDoctor";
import { BookedPatient, type BookedPatientProps } from "./BookedPatient";
import { BookedTime } from "./BookedTime";
import type { FreeSlot } from "./slotSelection";
import {
  type BookingPreset,
  openingEntries,
  type StaffBookingEntries,
  staffBooking,
  staffBookingSchema,
} from "./staffBooking";
import { usePatientOptions } from "./usePatientOptions";

/**
 * A patient given in the preset is settled: the patient field is then not editable.
 */
export type AppointmentBookingProps = BookingPreset &
  Pick<BookedPatientProps, "onSearchPatient"> & {
    show: boolean;
    /** Only called with false. */
    setShow: (show: boolean) => void;
    /** Among whom the doctor is chosen. */
    roles?: readonly PractitionerRole[];
    patients?: readonly Patient[];
    /** Free times; by default the facility's. */
    slots?: readonly FreeSlot[];
    /** Fails after it has shown why. */
    onSave: (appointment: Appointment) => HostAnswer<Appointment>;
    /**
     * Called after the dialog was told to close, and only if the host answered with the stored
     * appointment.
     */
    onDetail?: (appointment: Appointment) => void;
    /** Takes a patient into the facility and gives the stored record. */
    onAddPatient?: (patient: Patient) => HostAnswer<Patient>;
  };

/** Facility staff book an appointment for a patient. */
export function AppointmentBooking({ show, setShow, ...form }: AppointmentBookingProps) {
  const { t } = useTranslation();
  return (
    <Modal
      show={show}
      setShow={setShow}
      size="md"
      fullScreen
      cancelConfirmation
      icon="calendar"
      title={t("appointment_booking")}
    >
      {/* Drawn with the open dialog alone, so that every opening starts afresh. */}
      <BookingForm {...form} onClose={() => setShow(false)} />
    </Modal>
  );
}

type BookingFormProps = Omit<AppointmentBookingProps, "show" | "setShow"> & { onClose: () => void };

/**
 * One list for all renders: a literal as the default would be a new array each time and look like
 * changed roles.
 */
const NOBODY: PractitionerRole[] = [];

function BookingForm({
  roles = NOBODY,
  patients,
  slots,
  onSave,
  onDetail,
  onSearchPatient,
  onAddPatient,
  onClose,
  ...preset
}: BookingFormProps) {
  const { t } = useTranslation();
  const doctors = useDoctorChoice(makeOptionsById(roles));
  const patientOptions = usePatientOptions(patients, onAddPatient);
  // Worked out again at each render, because ownId may still be missing at the first one.
  const opening = openingEntries(preset, doctors.ownId);
  // Suppose staff choose a patient and only then the own role is found: the doctor's entry is
  // filled in, while the patient, being dirty, stays. The schema is built with the patient options
  // of the present render, so a patient is checked against the current list.
  const { control, handleSubmit, setValue } = useForm<StaffBookingEntries>({
    defaultValues: opening,
    // A doctor's own role may be found late, when others are chosen already.
    values: opening,
    resetOptions: { keepDirtyValues: true },
    resolver: zodResolver(staffBookingSchema(t, patientOptions.options)),
    mode: "onChange",
  });
  const patient = useFormValue(control, "patient");
  // Drawn once and kept in state, so that the dictation scope stays the same while the form is
  // open. An id made at each render would move the text fields to a new scope every time.
  const [firstId] = useState(generateId);

  // Reached through handleSubmit, so the entries have passed the schema by now.
  async function save(entries: StaffBookingEntries) {
    // The role is read when saving, so one that became known after the form opened still counts.
    const parties = { ownRole: generalActions.getUserRole(), doctors: doctors.options };
    const saved = await answerOf(() => onSave(staffBooking(entries, preset.slot, parties)));
    // Only false means failure. A host that answers nothing is taken to have saved, and then no
    // detail is opened below.
    if (saved === false) return;
    Toast.show({ type: "success", text1: t("ui.appointment_booking.success") });
    onClose();
    if (saved) onDetail?.(saved);
  }

  // A value set from code isn't marked dirty or validated by itself. Without shouldDirty, late
  // opening values could overwrite it; without shouldValidate, the form's validity would lag
  // behind the choice. The type parameter ties each value to the type of its entry.
  const change = <Name extends keyof StaffBookingEntries>(name: Name, value: StaffBookingEntries[Name]) =>
    setValue(name, value as never, { shouldDirty: true, shouldValidate: true });

  // Choosing a doctor empties the service, so that one picked earlier doesn't stay in the entries
  // beside the new doctor. The three text fields share a dictation scope that names the patient,
  // so it changes when another patient is chosen and is empty while there is none.
  return (
    <Form id="ui-appointmentbooking">
      <FieldRow>
        <BookedDoctor control={control} doctors={doctors} onChange={() => change("service", "")} />
        <BookedPatient
          control={control}
          editable={!preset.patient}
          patients={patientOptions}
          onChoose={(id) => change("patient", id)}
          onSearchPatient={onSearchPatient}
        />
      </FieldRow>
      <BookedTime control={control} change={change} doctors={doctors} roles={roles} slots={slots} />
      <FieldRow>
        <FormField
          control={control}
          name="type"
          input={Select}
          required
          id="ui-appointmentbooking-type"
          label={t("type")}
          placeholder={t("type_desc")}
          options={appointmentTypeOptions(t)}
        />
        <FormField
          control={control}
          name="priority"
          input={Select}
          required
          id="ui-appointmentbooking-priority"
          label={t("priority")}
          placeholder={t("ui.appointment_booking.priority_desc")}
          options={{
            urgent: t("ui.appointment_booking.priority.urgent"),
            not_urgent: t("ui.appointment_booking.priority.not_urgent"),
          }}
        />
      </FieldRow>
      <NewRecordScope of={patient && `Patient/${patient}/Appointment/${firstId}`}>
        <FormField
          control={control}
          name="reason"
          input={TextInput}
          transcript
          id="ui-appointmentbooking-reason"
          label={t("reasons")}
          placeholder={t("reasons_desc")}
        />
        <FormField
          control={control}
          name="chiefComplaint"
          input={TextAreaInput}
          transcript
          id="ui-appointmentbooking-chiefcomplaint"
          label={t("chief_complaint")}
          placeholder={t("ui.appointment_booking.chief_complaint.placeholder")}
        />
        <FormField
          control={control}
          name="additionalInfo"
          input={TextAreaInput}
          transcript
          id="ui-appointmentbooking-additionalinfo"
          label={t("additional_information")}
          placeholder={t("ui.appointment_booking.additional_information.placeholder")}
        />
      </NewRecordScope>
      <FormButtons
        id="ui-appointmentbooking"
        control={control}
        onCancel={onClose}
        onSave={handleSubmit(save)}
      />
    </Form>
  );
}
