import dayjs from "dayjs";
import type { Appointment, Slot } from "fhir/r4";

const minutesOf = (time: string) => {
  const [hours, minutes] = time.split(":").map(Number);
  return (hours ?? Number.NaN) * 60 + (minutes ?? Number.NaN);
};

/** Free slots of `step` minutes from one time of day to another ("08:30"); the last may end later. */
export function generateTimeSlots(from: string, to: string, step: number, date: string): Slot[] {
  if (!(step > 0)) return [];
  const slots: Slot[] = [];
  for (let minute = minutesOf(from); minute < minutesOf(to); minute += step) {
    slots.push({
      resourceType: "Slot",
      schedule: {},
      status: "free",
      start: clockTime(date, minute),
      end: clockTime(date, minute + step),
    });
  }
  return slots;
}

/** Counted on the clock, not in elapsed time: a night that changes to summer time shifts no slot. */
function clockTime(date: string, minute: number): string {
  const day = dayjs(date)
    .add(Math.floor(minute / 1440), "day")
    .format("YYYY-MM-DD");
  const twoDigits = (part: number) => String(Math.floor(part)).padStart(2, "0");
  return `${day}T${twoDigits((minute % 1440) / 60)}:${twoDigits(minute % 60)}`;
}

const isSameInstant = (a?: string, b?: string) => !!a && !!b && Date.parse(a) === Date.parse(b);

/** Appointments and the free slots that none of them takes, latest first. */
export function mergeAppointmentAndSlot(
  appointments: readonly Appointment[],
  slots: readonly Slot[],
): (Appointment | Slot)[] {
  const free = slots.filter(
    (slot) =>
      !appointments.some(
        (appointment) =>
          isSameInstant(appointment.start, slot.start) && isSameInstant(appointment.end, slot.end),
      ),
  );
  const startOf = ({ start }: Appointment | Slot) => (start && Date.parse(start)) || 0;
  return [...appointments, ...free].sort((a, b) => startOf(b) - startOf(a));
}
