/*
 * Sets up MomentInput for times of day, with its own way to read, write and show them.
 */
import dayjs from "dayjs";
import customParseFormat from "dayjs/plugin/customParseFormat";
import { readDate } from "#/fhir/dates";
import { MomentInput, type MomentInputProps } from "./MomentInput";

// Without this plugin dayjs ignores the formats given below.
dayjs.extend(customParseFormat);

const writeTime = (moment: dayjs.Dayjs) => moment.format("HH:mm");

const TIME_OF_DAY = {
  hint: "ui.date_input.hint_time",
  icon: "clock",
  read: (text: string) => {
    // Strict: "09:05" and "09:05:30" match, while "9:05" doesn't and goes on to readDate, like a
    // full instant.
    const time = dayjs(text, ["HH:mm", "HH:mm:ss"], true);
    return time.isValid() ? time : readDate(text);
  },
  write: writeTime,
  display: writeTime,
  timeOnly: true,
  clearable: true,
} as const;

/** Takes a time or an instant and reports "09:05", or "" when it is cleared. */
export const TimeInput = (props: MomentInputProps) => <MomentInput {...props} kind={TIME_OF_DAY} />;
