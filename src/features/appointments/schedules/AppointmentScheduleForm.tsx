/*
 * Lets a doctor, or staff on a doctor's behalf, open times for booking, on one day or weekly. The
 * dialog mounts `ScheduleForm`, which keeps the entries in react-hook-form. Saving takes two
 * steps: the schedule is stored first, then the slots made from the stored schedule are sent as
 * one bundle. If the second step fails, the form stays open and remembers the schedule, so that
 * another try sends only the slots.
 */
import { zodResolver } from "@hookform/resolvers/zod";
import type { Bundle, Practitioner, PractitionerRole, Schedule } from "fhir/r4";
import { useEffect, useRef } from "react";
import { useForm } from "react-hook-form";
import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import { AppointmentTimeSlotSection } from "#/components/appointments/AppointmentTimeSlotSection";
import { Calendar } from "#/components/appointments/Calendar";
import { Doctor } from "#/components/cards/Doctor";
import { Form } from "#/components/foundation/Form";
import { answerOf, type HostAnswer, succeeds } from "#/components/foundation/succeeds";
import { CardSelect } from "#/components/inputs/CardSelect";
import { FormField } from "#/components/inputs/FormField";
import { useFormValue } from "#/components/inputs/formValues";
import { DoctorOfRole } from "#/components/organization/doctor/DoctorOfRole";
import { doctorOptions as oncePerPerson } from "#/components/organization/doctor/doctorOptions";
import { Modal } from "#/components/overlays/Modal";
import { Select } from "#/components/pickers/Select";
import { usePermissions } from "#/core/hooks/usePermissions";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { generalActions } from "#/core/stores";
import { compareObjects } from "#/fhir/compare";
import { dayKey } from "#/fhir/dates";
import { CancelButtons } from "./CancelButtons";
import {
  generateFromDate,
  openingSchedule,
  pastPart,
  type ScheduleGenerationInput,
  scheduleDays,
  scheduleOf,
  slotBundle,
} from "./scheduleGeneration";
import { scheduleSchema } from "./scheduleSchema";
import { useSpecialties } from "./useSpecialties";
import { WeeklyRepeat } from "./WeeklyRepeat";

interface AppointmentScheduleFormProps {
  show: boolean;
  /** Only called with false. */
  setShow: (show: boolean) => void;
  /** Gives the stored schedule, or nothing after the failure has been shown. */
  onSave: (schedule: Schedule) => HostAnswer<Schedule>;
  /** Stores all of its slots or none. */
  onSaveBundle: (bundle: Bundle) => Promise<unknown>;
  /** What the times replace, for the title. */
  item?: object;
  /** The signed-in doctor. */
  practitioner?: Practitioner;
  /** Among whom others choose the doctor, by role id. */
  doctorOptions?: Readonly<Record<string, PractitionerRole>>;
}

/** Opens times of a doctor or of a specialty for booking. */
export function AppointmentScheduleForm({ show, setShow, item, ...form }: AppointmentScheduleFormProps) {
  const { t } = useTranslation();
  // `item` changes the title alone; it is not handed to the form, which therefore does not start
  // from the old times.
  return (
    <Modal show={show} setShow={setShow} cancelConfirmation title={t(item ? "reschedule" : "new_schedule")}>
      {/* Drawn with the open dialog alone, so that every opening starts afresh. */}
      <ScheduleForm {...form} onClose={() => setShow(false)} />
    </Modal>
  );
}

type ScheduleFormProps = Omit<AppointmentScheduleFormProps, "show" | "setShow" | "item"> & {
  onClose: () => void;
};

const NO_DOCTORS = {};
/**
 * By itself `setValue` neither marks a form as changed nor checks it. Calendar, times and weekdays
 * are set that way, so each call passes these options.
 */
const CHANGED = { shouldDirty: true, shouldValidate: true };

function ScheduleForm({
  onSave,
  onSaveBundle,
  practitioner,
  doctorOptions = NO_DOCTORS,
  onClose,
}: ScheduleFormProps) {
  const { t } = useTranslation();
  const { isLarge } = useWindowSize();
  const isDoctor = usePermissions().hasRole("Doctor");
  // Schema and select share this list, so a doctor is checked against the same options that are on
  // offer.
  const doctors = oncePerPerson(Object.values(doctorOptions));
  const specialties = useSpecialties();
  // Checks on every change and not only on saving, so errors appear while the form is filled in.
  const { control, handleSubmit, setValue, trigger, formState } = useForm<ScheduleGenerationInput>({
    defaultValues: openingSchedule(),
    resolver: zodResolver(scheduleSchema(t, isDoctor, doctors)),
    mode: "onChange",
  });
  const date = useFormValue(control, "date");
  const slots = useFormValue(control, "slots");
  const specialty = useFormValue(control, "specialty");
  // react-hook-form tracks only what is read from `formState`; this read makes the form draw again
  // when it becomes dirty.
  const { isDirty } = formState;

  // What is missing there depends on more than that field.
  useEffect(() => {
    // Choosing a specialty can change whether a doctor is required, so that field is checked
    // again. An untouched form is left alone, or it would open with an error already showing.
    if (isDirty) trigger("doctor");
  }, [isDirty, specialty, trigger]);

  // Shows why nothing is saved. `save` returns its result only to stop there; the form stays open
  // with its entries.
  const refuse = (text1: string) => Toast.show({ type: "error", text1 });

  // Its times may still have to be stored by another try.
  const stored = useRef<{ wanted: Schedule; schedule: Schedule }>(undefined);

  // Runs only with entries that passed the schema. The checks come before the first request, so a
  // refused input leaves nothing stored.
  async function save(input: ScheduleGenerationInput) {
    // Only a single date is checked for being past; with a weekly repeat the days come from
    // `scheduleDays`.
    const past = input.frequency ? undefined : pastPart(input);
    if (past) return refuse(past === "date" ? t("schedule_past_date") : t("schedule_past_slot"));
    const ownRole = isDoctor ? generalActions.getUserRole()?.reference : undefined;
    // The first that is not empty wins: specialty, then the signed-in doctor's own role, then the
    // chosen doctor. With a specialty and a doctor both set, the schedule belongs to the
    // specialty.
    const actor = input.specialty || ownRole || (input.doctor && `PractitionerRole/${input.doctor}`);
    if (!actor) return refuse(t("feature_appointment.appointment_schedule_form.actor.error"));
    if (input.frequency && input.weekDays.length === 0) return;
    const days = scheduleDays(input);
    // A schedule without any time would only look like an offer.
    if (days.length === 0) return refuse(t("ui.date_input.error"));

    // `wanted` is what the entries ask for and `schedule` what the host stored. Suppose the
    // schedule is stored but its slots fail: a second press with the same entries finds `wanted`
    // equal, skips `onSave` and uses the stored schedule. If the entries were changed in between,
    // a new schedule is stored.
    const wanted = scheduleOf(input, actor);
    const earlier = compareObjects(stored.current?.wanted, wanted) ? stored.current?.schedule : undefined;
    const schedule = earlier ?? (await answerOf(() => onSave(wanted)));
    if (!schedule) return;
    // Has to come before the slots are sent, or a failure there would lose the schedule and the
    // next try would store a second one.
    stored.current = { wanted, schedule };
    // Each day gets all time ranges, flattened into one list: three days give three groups of
    // slots. They are made from the stored schedule, not from `wanted`.
    const free = days.flatMap((day) => generateFromDate(day, input.slots, schedule));
    if (!(await succeeds(() => onSaveBundle(slotBundle(free))))) return;
    Toast.show({ type: "success", text1: t("feature_appointment.appointment_schedule_form.success") });
    onClose();
  }

  // Choosing a specialty empties the doctor, so that the two do not stand side by side. A
  // signed-in doctor sees their own card in place of the select.
  return (
    <Form id="appointments-schedule">
      <Calendar
        allDate
        withdraw={!isLarge}
        minDate={dayKey()}
        selectedDate={date}
        onDateChange={(day) => setValue("date", day, CHANGED)}
      />
      {isDoctor ? (
        <Doctor item={practitioner} isPressable={false} />
      ) : (
        <FormField
          control={control}
          name="doctor"
          input={CardSelect<PractitionerRole>}
          CardComponent={DoctorOfRole}
          searchable
          touched={isDirty}
          id="appointments-schedule-doctor"
          options={doctors}
          label={t("feature_consultation.consultation_form.doctor.label")}
          placeholder={t("feature_consultation.consultation_form.doctor.placeholder")}
        />
      )}
      {Object.keys(specialties).length > 0 && (
        <FormField
          control={control}
          name="specialty"
          input={Select}
          id="appointments-schedule-specialty"
          options={specialties}
          onChange={() => setValue("doctor", "", CHANGED)}
          label={t("feature_appointment.appointment_schedule_form.specialty.label")}
          placeholder={t("feature_appointment.appointment_schedule_form.specialty.placeholder")}
        />
      )}
      <AppointmentTimeSlotSection
        timeSlots={slots}
        setTimeSlots={(ranges) => setValue("slots", ranges, CHANGED)}
      />
      <WeeklyRepeat control={control} setWeekDays={(labels) => setValue("weekDays", labels, CHANGED)} />
      <CancelButtons
        id="appointments-schedule"
        control={control}
        onCancel={onClose}
        onSave={handleSubmit(save)}
      />
    </Form>
  );
}
