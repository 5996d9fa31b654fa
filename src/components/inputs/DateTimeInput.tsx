/*
 * Sets up MomentInput for a day with its time: how a stored text is read, written back and shown.
 */
import dayjs from "dayjs";
import customParseFormat from "dayjs/plugin/customParseFormat";
import { readDate } from "#/fhir/dates";
import { MomentInput, type MomentInputProps } from "./MomentInput";

dayjs.extend(customParseFormat);

const FORMAT = "DD/MM/YYYY [at] HH:mm";

const DAY_AND_TIME = {
  hint: "ui.date_input.hint_with_time",
  icon: "calendar",
  read: (text: string) => {
    // Strict parsing takes only the exact written form. Other texts are read as an instant if they
    // hold a "T", as "2026-12-31T09:05:00Z" does; the rest count as unreadable.
    const moment = dayjs(text, FORMAT, true);
    if (moment.isValid()) return moment;
    return text.includes("T") ? readDate(text) : undefined;
  },
  write: (moment: dayjs.Dayjs) => moment.format(FORMAT),
  display: (moment: dayjs.Dayjs) => moment.format("DD/MM/YYYY HH:mm"),
  hasFocusBorder: true,
} as const;

/** Takes an instant too, and reports "31/12/2026 at 09:05". */
export const DateTimeInput = (props: MomentInputProps) => <MomentInput {...props} kind={DAY_AND_TIME} />;
