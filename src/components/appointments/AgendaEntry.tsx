import type { Appointment } from "fhir/r4";
import { booked } from "./appointmentChanges";
import { CalendarItem, type CalendarItemProps } from "./CalendarItem";
import { type CalendarEntry, isSlot, type SlotBooking } from "./calendarEntry";
import type { ConsultationStart } from "./consultationStart";
import { useEntryChange } from "./useEntryChange";

/** What staff can do about what an agenda shows. */
export interface AgendaActions extends Pick<ConsultationStart, "onStartConsultation"> {
  /** Without a booking the time has yet to be chosen. */
  onAdd: (booking?: SlotBooking) => void;
  onDetail?: (appointment: Appointment) => void;
  onCancelCalendarItem: (item: CalendarEntry) => void;
  onRescheduleAppointment: (appointment: Appointment) => void;
  /** Gets the appointment with its new status. */
  onConfirmAppointment: (appointment: Appointment) => unknown;
}

type AgendaEntryProps = AgendaActions &
  Pick<CalendarItemProps, "id" | "index" | "style" | "horizontalDisplay"> & { item: CalendarEntry };

/** An appointment or a free time where the days of a facility are shown. */
export function AgendaEntry({
  item,
  onAdd,
  onDetail,
  onStartConsultation,
  onCancelCalendarItem,
  onRescheduleAppointment,
  onConfirmAppointment,
  ...card
}: AgendaEntryProps) {
  const change = useEntryChange(item, (changed) => !isSlot(changed) && onConfirmAppointment(changed));
  return (
    <CalendarItem
      {...card}
      item={item}
      seeAllType
      onPress={isSlot(item) || !onDetail ? undefined : () => onDetail(item)}
      onBook={onAdd}
      onStart={onStartConsultation}
      onCancel={onCancelCalendarItem}
      onReschedule={onRescheduleAppointment}
      onConfirm={() => change((latest) => (isSlot(latest) ? latest : booked(latest)))}
    />
  );
}
