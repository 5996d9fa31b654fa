import dayjs from "dayjs";
import relativeTime from "dayjs/plugin/relativeTime";
import { readDate } from "./dates";

dayjs.extend(relativeTime);

/** How long ago a moment was, in the language in use; nothing for what isn't a date. */
export const relativeDate = (text: string | undefined): string => (text && readDate(text)?.fromNow()) || "";
