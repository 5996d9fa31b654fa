/*
 * Opens one time range on one day for booking, cut into slots of equal length. `SlotForm` keeps
 * date and range in react-hook-form, makes the slots on saving and hands them to the host, which
 * puts them into a schedule. The dialog closes only once they are stored.
 */
import { zodResolver } from "@hookform/resolvers/zod";
import type { PractitionerRole, Slot } from "fhir/r4";
import { useForm } from "react-hook-form";
import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import { z } from "zod";
import { Calendar } from "#/components/appointments/Calendar";
import { TimeSlotInput } from "#/components/appointments/TimeSlotInput";
import { NO_TIME, orderedTimeRangeSchema } from "#/components/appointments/timeSlot";
import { Form } from "#/components/foundation/Form";
import { succeeds } from "#/components/foundation/succeeds";
import { useFormValue } from "#/components/inputs/formValues";
import { Modal } from "#/components/overlays/Modal";
import { dateInputSchema } from "#/components/pickers/dateInputSchema";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { dayKey } from "#/fhir/dates";
import { generateTimeSlots } from "#/fhir/freeTimeSlots";
import { CancelButtons } from "./CancelButtons";

interface AppointmentSlotFormProps {
  show: boolean;
  /** Only called with false. */
  setShow: (show: boolean) => void;
  /** Puts the slots into a schedule and stores them; rejects where that failed. */
  onSave: (slots: Slot[]) => unknown;
  /** For hosts that hand both forms the same: here nobody is chosen. */
  doctorOptions?: Readonly<Record<string, PractitionerRole>>;
}

/**
 * The length of one slot: a range from 09:00 to 10:00 makes four.
 */
const MINUTES = 15;

/** Opens a part of one day for booking, in quarters of an hour. */
export function AppointmentSlotForm({ show, setShow, onSave }: AppointmentSlotFormProps) {
  const { t } = useTranslation();
  const { isLarge } = useWindowSize();
  return (
    <Modal show={show} setShow={setShow} fullScreen={!isLarge} title={t("new_slot")}>
      <SlotForm onSave={onSave} onClose={() => setShow(false)} />
    </Modal>
  );
}

/**
 * Calendar and time input are set through `setValue`, which without these options would neither
 * mark the form as changed nor check it.
 */
const CHANGED = { shouldDirty: true, shouldValidate: true };

function SlotForm({ onSave, onClose }: Pick<AppointmentSlotFormProps, "onSave"> & { onClose: () => void }) {
  const { t } = useTranslation();
  // Opens on today without a time. The schema checks the range as a whole, because the order of
  // start and end cannot be judged from one of them.
  const { control, handleSubmit, setValue, formState } = useForm({
    defaultValues: { date: dayKey(), slot: NO_TIME },
    resolver: zodResolver(z.object({ date: dateInputSchema(t), slot: orderedTimeRangeSchema })),
    mode: "onChange",
  });
  const date = useFormValue(control, "date");
  const slot = useFormValue(control, "slot");
  // `errors.slot` is missing while the range is valid; the empty object then leaves both messages
  // undefined.
  const { start, end } = formState.errors.slot ?? {};

  // Runs only with valid entries.
  const save = handleSubmit(async (entries) => {
    const slots = generateTimeSlots(entries.slot.start, entries.slot.end, MINUTES, entries.date);
    // `succeeds` turns a rejected `onSave` into false. The form then stays open with its entries,
    // so the patient work of filling it in is not lost and saving can be tried again.
    if (!(await succeeds(() => onSave(slots)))) return;
    Toast.show({ type: "success", text1: t("feature_appointment.appointment_slot_form.success") });
    onClose();
  });

  // The time input reports one end at a time, so the other is copied over: moving the start of
  // 09:00 to 10:00 to 09:30 keeps 10:00. Messages for start and end are joined by a line break;
  // with neither, the empty text becomes undefined, meaning no error.
  return (
    <Form id="appointments-slot">
      <Calendar
        allDate
        withdraw
        minDate={dayKey()}
        selectedDate={date}
        onDateChange={(day) => setValue("date", day, CHANGED)}
      />
      <TimeSlotInput
        id="appointments-slot-time"
        item={slot}
        onUpdate={(field, time) => setValue("slot", { ...slot, [field]: time }, CHANGED)}
        error={[start?.message, end?.message].filter(Boolean).join("\n") || undefined}
      />
      <CancelButtons id="appointments-slot" control={control} onCancel={onClose} onSave={save} />
    </Form>
  );
}
