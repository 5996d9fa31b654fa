/*
 * Lets staff set a new day and time for an appointment in two ways that end in the same form. A
 * press on an offered slot goes through pick, while the time inputs below change the start or the
 * end on its own through setSlot. The form's values come back through control and feed the
 * calendar, the slot buttons and the inputs alike.
 */
import { useFormState } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { Section } from "#/components/foundation/Section";
import { useFormValue } from "#/components/inputs/formValues";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { dayKey } from "#/fhir/dates";
import { groupByDay } from "./agenda";
import { Calendar } from "./Calendar";
import { type NewTimeChoice, slotsOfRoles } from "./newTime";
import { PractitionerAvailability } from "./PractitionerAvailability";
import { TimeSlotInput } from "./TimeSlotInput";

/** Staff may also move an appointment to a time that isn't on offer. */
export function StaffNewTime({ control, slots, roles, setDate, setSlot, pick }: NewTimeChoice) {
  const { t } = useTranslation();
  const { isLarge } = useWindowSize();
  const date = useFormValue(control, "date");
  const slot = useFormValue(control, "slot");
  const { errors } = useFormState({ control });
  // The calendar gets the whole record, the buttons only the list of the chosen day, or an empty
  // one if that day has no slots.
  const days = groupByDay(slotsOfRoles(slots, roles));
  // Start and end can fail separately, so up to two messages are joined by a line break.
  const messages = [errors.slot?.start?.message, errors.slot?.end?.message].filter(Boolean);

  return (
    <>
      <Calendar
        withdraw={!isLarge}
        minDate={dayKey()}
        agendaItems={days}
        selectedDate={date}
        onDateChange={setDate}
      />
      <PractitionerAvailability
        availability={days[date] ?? []}
        roles={roles}
        selectedTime={slot.start}
        onChangeTimeSlot={pick}
      />
      <Section size="sm" borderless titleText={t("ui.appointment_rescheduled.change_timeslot")}>
        <TimeSlotInput
          item={slot}
          onUpdate={(field, time) => setSlot({ ...slot, [field]: time })}
          error={messages.join("\n") || undefined}
        />
      </Section>
    </>
  );
}
