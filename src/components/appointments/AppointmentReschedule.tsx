/*
 * Lets a user move an existing appointment to another time in a dialog and hands the result to the
 * host. The form starts from the appointment's own time. Patients and staff get different pickers,
 * but both write to the same form fields through `choice`. Saving validates the entries, applies
 * the change, reports success and closes; an answer of `false` leaves the dialog open with what
 * was entered.
 */
import { zodResolver } from "@hookform/resolvers/zod";
import type * as Fhir from "fhir/r4";
import { useForm } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { Form } from "#/components/foundation/Form";
import type { HostAnswer } from "#/components/foundation/succeeds";
import { FormButtons } from "#/components/inputs/FormButtons";
import { useFormValue } from "#/components/inputs/formValues";
import { Modal } from "#/components/overlays/Modal";
import { useConfig } from "#/core/hooks/useConfig";
import { showDone } from "#/core/showOutcome";
import { Appointment } from "./Appointment";
import { moved } from "./appointmentChanges";
import { CalendarItem } from "./CalendarItem";
import { type NewTimeChoice, type NewTimeEntries, newTimeSchema, openingTime, rolesOf } from "./newTime";
import { PatientTimeChoice } from "./PatientTimeChoice";
import { StaffNewTime } from "./StaffNewTime";
import { type FreeSlot, isFull } from "./slotSelection";
import { timeSlotOf } from "./timeSlot";
import { useEntryChange } from "./useEntryChange";

interface AppointmentRescheduleProps {
  show: boolean;
  setShow: (show: boolean) => void;
  appointment?: Fhir.Appointment;
  /** The free times of all days, once they are known. */
  slots?: readonly FreeSlot[];
  loading?: boolean;
  /** Given where the times couldn't be read. */
  onRetry?: () => void;
  /** Titles the chosen time. */
  organization?: string;
  /** Gives the stored appointment, or nothing after the failure has been shown. */
  onSave: (appointment: Fhir.Appointment) => HostAnswer<Fhir.Appointment>;
}

/** Moves an appointment to another free time. */
export function AppointmentReschedule({
  show,
  setShow,
  appointment,
  slots,
  loading,
  onRetry,
  organization,
  onSave,
}: AppointmentRescheduleProps) {
  const { t } = useTranslation();
  const isPatient = useConfig().type === "patient";
  // Hooks must run on every render, so a missing appointment is bridged with `NO_APPOINTMENT`.
  // `save` returns before calling `change` in that case, so the placeholder isn't sent from here.
  const change = useEntryChange(appointment ?? NO_APPOINTMENT, onSave);
  const opening = openingTime(appointment);
  // `defaultValues` fills the first render, while `values` lets the form follow when another
  // appointment, and so another opening time, is passed in later.
  const { control, handleSubmit, reset, setValue } = useForm({
    defaultValues: opening,
    values: opening,
    resolver: zodResolver(newTimeSchema(t)),
    mode: "onChange",
  });
  // Watched so that a new day draws the buttons again: for patients, `FormButtons` gets no
  // `onSave` while `isFull` holds for that day.
  const date = useFormValue(control, "date");

  // Resets before hiding, so that a cancelled choice isn't there when the dialog is shown again.
  function close() {
    reset(opening);
    setShow(false);
  }

  async function save(time: NewTimeEntries) {
    if (!appointment) return;
    // The move is worked out on the `latest` entry that `change` passes in, not on the
    // `appointment` of this render.
    const answer = await change((latest) => moved(latest, time, isPatient ? "Patient" : "PractitionerRole"));
    if (answer === false) return;
    showDone(answer, t("ui.appointment_rescheduled.success"));
    close();
  }

  const choice: NewTimeChoice = {
    control,
    slots: slots ?? NO_SLOTS,
    roles: rolesOf(appointment),
    setDate: (day) => setValue("date", day, CHANGED),
    // `isPicked` is set before the slot, so the validation started by the slot already sees the
    // matching flag. `pick` keeps the same order with `true`.
    setSlot(slot) {
      setValue("isPicked", false, CHANGED);
      setValue("slot", slot, CHANGED);
    },
    pick({ slot }) {
      setValue("isPicked", true, CHANGED);
      setValue("slot", timeSlotOf(slot), CHANGED);
    },
  };

  return (
    <Modal show={show} setShow={setShow} title={t("ui.appointment_rescheduled.title")}>
      <Form>
        {appointment && isPatient && <Appointment item={appointment} isPressable={false} />}
        {appointment && !isPatient && <CalendarItem item={appointment} seeAllType noAction />}
        {isPatient ? (
          <PatientTimeChoice
            control={control}
            slots={slots}
            loading={loading}
            onRetry={onRetry}
            roles={choice.roles}
            organizationName={organization}
            onDateChange={choice.setDate}
            onChangeTimeSlot={choice.pick}
          />
        ) : (
          <StaffNewTime {...choice} />
        )}
        <FormButtons
          id="ui-appointmentreschedule"
          control={control}
          onCancel={close}
          onSave={isPatient && isFull(date, slots) ? undefined : handleSubmit(save)}
        />
      </Form>
    </Modal>
  );
}

/**
 * Kept outside the component so that its identity stays the same between renders.
 */
const NO_SLOTS: FreeSlot[] = [];
const NO_APPOINTMENT: Fhir.Appointment = { resourceType: "Appointment", status: "proposed", participant: [] };
/**
 * By default `setValue` neither marks a field as dirty nor validates it, so both are asked for.
 */
const CHANGED = { shouldDirty: true, shouldValidate: true };
