export type ClockMode = "24hr" | "12hr";
type Period = "AM" | "PM";

/** What has been picked so far; `hour` as the list shows it. */
export interface PickedTime {
  hour?: number;
  minute?: number;
  period: Period;
}

export interface ReportedTime {
  /** From 0 to 23. */
  hours: number;
  minutes: number;
  period: Period;
}

const twoDigits = (value: number) => String(value).padStart(2, "0");

export const timeText = ({ hours, minutes }: Pick<ReportedTime, "hours" | "minutes">) =>
  `${twoDigits(hours)}:${twoDigits(minutes)}`;

/** Shown until a time is picked. */
export const NOT_PICKED = "-- : --";

/** The time of day once it is complete. */
export function clockTime({ hour, minute, period }: PickedTime, mode: ClockMode) {
  if (hour === undefined || minute === undefined) return undefined;
  const hours = mode === "24hr" ? hour : (hour % 12) + (period === "PM" ? 12 : 0);
  const reported: ReportedTime = { hours, minutes: minute, period };
  return { reported, text: timeText(reported) };
}

export const pickedText = ({ hour, minute }: PickedTime) =>
  hour === undefined || minute === undefined ? undefined : `${twoDigits(hour)} : ${twoDigits(minute)}`;
