import dayjs from "dayjs";
import type { TFunction } from "i18next";
import { z } from "zod";
import { timeKey } from "#/fhir/dates";

/** A time range within one day, as local times "HH:mm"; empty while not chosen. */
export interface TimeSlot {
  start: string;
  end: string;
}

export const NO_TIME: TimeSlot = { start: "", end: "" };

export const timeSlotOf = (range?: { start?: string; end?: string }): TimeSlot => ({
  start: range?.start ? timeKey(range.start) : "",
  end: range?.end ? timeKey(range.end) : "",
});

/** The instant of a local time of day, as records hold it. */
export const instantOf = (day: string, time: string) => dayjs(`${day}T${time}:00`).toISOString();

const MINUTES_ONLY = { precision: -1 } as const;
const timeSchema = z.iso.time(MINUTES_ONLY);

/** What the forms require of a range. */
export const timeRangeSchema = z.object({ start: timeSchema, end: timeSchema });

/** A time that can be stored ends after it has begun. */
export const orderedTimeRangeSchema = timeRangeSchema.refine(({ start, end }) => start < end);

/** The same for today, where the start must still lie ahead. */
export const timeslotInputSchema = (t: TFunction) =>
  timeRangeSchema.extend({
    start: timeSchema.refine((time) => time >= timeKey(undefined), {
      error: t("ui.timeslot_input.start_no_available_error"),
    }),
  });
