interface OperatingHoursDay {
  day: string;
  open: boolean;
  /** "HH:mm"; a closed day keeps its times. */
  from: string;
  to: string;
}

const WORKDAYS = ["monday", "tuesday", "wednesday", "thursday", "friday"];

/** Holds while the tenant has no week of its own. */
export const DEFAULT_WEEK: readonly OperatingHoursDay[] = [...WORKDAYS, "saturday", "sunday"].map((day) => ({
  day,
  open: WORKDAYS.includes(day),
  from: "08:00",
  to: "17:00",
}));

export const isWeek = (answer: unknown): answer is readonly OperatingHoursDay[] =>
  Array.isArray(answer) && answer.length > 0;

export const withDay = (
  week: readonly OperatingHoursDay[],
  day: string,
  changes: Partial<Omit<OperatingHoursDay, "day">>,
) => week.map((row) => (row.day === day ? { ...row, ...changes } : row));
