import dayjs, { type Dayjs } from "dayjs";
import type { Bundle, Schedule, Slot } from "fhir/r4";
import type { TimeSlot } from "#/components/appointments/timeSlot";
import { dayKey } from "#/fhir/dates";
import { createReference } from "#/fhir/references";

/** From Monday on. */
export const scheduleWeekdays = ["Mon", "Tue", "Wed", "Thu", "Fri", "Sat", "Sun"] as const;

export type Weekday = (typeof scheduleWeekdays)[number];

export interface ScheduleGenerationInput {
  /** The first day, "YYYY-MM-DD". */
  date: string;
  /** Id of the doctor's role. */
  doctor: string;
  /** "HealthcareService/…" */
  specialty: string;
  /** Every week on the chosen weekdays. */
  frequency: boolean;
  slots: TimeSlot[];
  weekDays: Weekday[];
  numberOfRepeat?: number;
  /** "YYYY-MM-DD"; empty while not chosen. */
  endDate: string;
}

const weekdayOf = (day: Dayjs) => (day.day() + 6) % 7;

export const openingSchedule = (): ScheduleGenerationInput => ({
  date: dayKey(),
  doctor: "",
  specialty: "",
  frequency: false,
  slots: [{ start: "", end: "" }],
  weekDays: [scheduleWeekdays[weekdayOf(dayjs())]],
  numberOfRepeat: 1,
  endDate: "",
});

const localTime = (day: string, time: string) => dayjs(`${day}T${time}`);

/** Why the times can't be opened: their day or one of them is over. */
export function pastPart({ date, slots }: ScheduleGenerationInput): "date" | "slot" | undefined {
  if (date < dayKey()) return "date";
  return slots.some(({ start }) => localTime(date, start).isBefore(dayjs())) ? "slot" : undefined;
}

/** The latest chosen weekday in the week of the end, and as many weeks later as are repeated. */
function lastDay({ endDate, weekDays, numberOfRepeat = 1 }: ScheduleGenerationInput) {
  const end = dayjs(endDate || undefined).startOf("day");
  const latest = Math.max(...weekDays.map((label) => scheduleWeekdays.indexOf(label)));
  const last = latest > 0 ? end.add(latest - weekdayOf(end), "day") : end;
  return last.add(numberOfRepeat > 1 ? numberOfRepeat : 0, "week");
}

function repeatedDays(input: ScheduleGenerationInput) {
  const last = dayKey(lastDay(input));
  const days: string[] = [];
  for (let day = dayjs(input.date); dayKey(day) <= last; day = day.add(1, "day")) {
    if (input.weekDays.includes(scheduleWeekdays[weekdayOf(day)])) days.push(dayKey(day));
  }
  return days;
}

/** The days on which the times are offered. */
export const scheduleDays = (input: ScheduleGenerationInput) =>
  input.frequency ? repeatedDays(input) : [input.date];

export function scheduleOf(input: ScheduleGenerationInput, actor: string): Schedule {
  const { date, frequency, endDate } = input;
  const end = frequency ? endDate || dayKey(lastDay(input)) : date;
  return {
    resourceType: "Schedule",
    active: true,
    actor: [{ reference: actor }],
    planningHorizon: { start: date, end },
  };
}

/** The free slots of one day, with the device's offset from UTC in their times. */
export const generateFromDate = (day: string, ranges: readonly TimeSlot[], schedule: Schedule): Slot[] =>
  ranges.map(({ start, end }) => ({
    resourceType: "Slot",
    schedule: createReference(schedule),
    status: "free",
    start: localTime(day, start).format(),
    end: localTime(day, end).format(),
  }));

/** Stored all together or not at all. */
export const slotBundle = (slots: readonly Slot[]): Bundle => ({
  resourceType: "Bundle",
  type: "transaction",
  entry: slots.map((resource) => ({ resource, request: { method: "POST", url: "Slot" } })),
});
