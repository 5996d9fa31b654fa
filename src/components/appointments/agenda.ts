import dayjs from "dayjs";
import type { DayMark } from "#/components/pickers/MonthGridCell";
import { dayKey } from "#/fhir/dates";

interface AgendaItem {
  resourceType: string;
  /** An instant. */
  start?: string;
}

/** Appointments and free slots by the key of their day. */
export type Agenda<Item extends AgendaItem = AgendaItem> = Readonly<Record<string, readonly Item[]>>;

export function groupByDay<Item extends { start?: string }>(items: readonly Item[]): Record<string, Item[]> {
  const days: Record<string, Item[]> = {};
  for (const item of items) {
    if (!item.start) continue;
    const day = dayKey(item.start);
    days[day] ??= [];
    days[day].push(item);
  }
  return days;
}

/** How far the calendar looks back and ahead, as day keys. */
export const calendarWindow = (today: string) => ({
  from: dayKey(dayjs(today).subtract(6, "month")),
  to: dayKey(dayjs(today).add(6, "month")),
});

const PAST: DayMark = { color: "grey5", hasDisc: true };
const NOTHING_FREE: DayMark = { color: "warning", hasDisc: true };

const holds = (items: readonly AgendaItem[], type: string) =>
  items.some(({ resourceType }) => resourceType === type);

function markOfItems(items: readonly AgendaItem[]): DayMark {
  const hasSlot = holds(items, "Slot");
  const hasAppointment = holds(items, "Appointment");
  return {
    color: "secondary",
    hasDisc: hasAppointment || !hasSlot,
    hasDot: hasSlot || !hasAppointment,
  };
}

/** How a day looks: past, without anything to book, with free slots, with appointments. */
export function agendaMark(day: string, today: string, agenda: Agenda = {}): DayMark | undefined {
  const items = agenda[day];
  if (items) return items.length > 0 ? markOfItems(items) : NOTHING_FREE;
  const { from, to } = calendarWindow(today);
  if (day < from || day > to) return undefined;
  return day > today ? NOTHING_FREE : PAST;
}

/** The next day that holds such an item; after the last one the earliest from today on. */
export function nextDayWith(
  type: "Appointment" | "Slot",
  agenda: Agenda,
  selected: string,
  today: string,
): string | undefined {
  const days = Object.values(agenda)
    .flat()
    .flatMap(({ resourceType, start }) => (resourceType === type && start ? [dayKey(start)] : []))
    .filter((day) => day >= today)
    .sort();
  return days.find((day) => day > selected) ?? days[0];
}
