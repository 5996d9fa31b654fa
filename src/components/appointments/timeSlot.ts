import dayjs from "dayjs";
import type { TFunction } from "i18next";
import { z } from "zod";
import { timeKey } from "#/fhir/dates";

/** A time range that starts on one day, as local times "HH:mm"; empty while not chosen. */
export interface TimeSlot {
  start: string;
  end: string;
}

export const NO_TIME: TimeSlot = { start: "", end: "" };

const TIME_OF_DAY = /^\d{2}:\d{2}(:\d{2})?$/;

function localTime(time?: string) {
  if (!time) return "";
  return TIME_OF_DAY.test(time) ? time.slice(0, 5) : timeKey(time);
}

/** Of a range of instants or of times of day. */
export const timeSlotOf = (range?: { start?: string; end?: string }): TimeSlot => ({
  start: localTime(range?.start),
  end: localTime(range?.end),
});

/** A range on this day, as records hold it. Far from the facility its afternoon may end after midnight. */
export function instantsOn(day: string, { start, end }: TimeSlot) {
  const ending = dayjs(`${day}T${end}`);
  return {
    start: dayjs(`${day}T${start}`).toISOString(),
    end: (end < start ? ending.add(1, "day") : ending).toISOString(),
  };
}

const MINUTES_ONLY = { precision: -1 } as const;
const timeSchema = z.iso.time(MINUTES_ONLY);

/** What the forms require of a range. */
export const timeRangeSchema = z.object({ start: timeSchema, end: timeSchema });

export const endsAfterStart = ({ start, end }: TimeSlot) => start < end;

/** A time that can be stored ends after it has begun. */
export const orderedTimeRangeSchema = timeRangeSchema.refine(endsAfterStart);

/** The same for today, where the start must still lie ahead. */
export const timeslotInputSchema = (t: TFunction) =>
  timeRangeSchema.extend({
    start: timeSchema.refine((time) => time >= timeKey(undefined), {
      error: t("ui.timeslot_input.start_no_available_error"),
    }),
  });
