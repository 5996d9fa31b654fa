import type { Duration, Timing, TimingRepeat } from "fhir/r4";
import { FHIR_SYSTEM } from "./constants";
import { ownEntry } from "./ownEntry";

type TimeUnit = NonNullable<TimingRepeat["periodUnit"]>;

/** A number, or a range that may be open at one end. */
export interface Span {
  low?: number;
  high?: number;
}

/** A length of time; a unit that isn't in UCUM stays as it was written. */
export interface TimeSpan extends Span {
  unit: string;
}

/** Rhythms that the standard has a code for. */
const TIMING_CODES: Record<string, TimingRepeat> = {
  QD: { frequency: 1, period: 1, periodUnit: "d" },
  BID: { frequency: 2, period: 1, periodUnit: "d" },
  TID: { frequency: 3, period: 1, periodUnit: "d" },
  QID: { frequency: 4, period: 1, periodUnit: "d" },
  QOD: { frequency: 1, period: 2, periodUnit: "d" },
  Q1H: { frequency: 1, period: 1, periodUnit: "h" },
  Q2H: { frequency: 1, period: 2, periodUnit: "h" },
  Q3H: { frequency: 1, period: 3, periodUnit: "h" },
  Q4H: { frequency: 1, period: 4, periodUnit: "h" },
  Q6H: { frequency: 1, period: 6, periodUnit: "h" },
  Q8H: { frequency: 1, period: 8, periodUnit: "h" },
  WK: { frequency: 1, period: 1, periodUnit: "wk" },
  MO: { frequency: 1, period: 1, periodUnit: "mo" },
  AM: { frequency: 1, period: 1, periodUnit: "d", when: ["MORN"] },
  PM: { frequency: 1, period: 1, periodUnit: "d", when: ["AFT"] },
  BED: { frequency: 1, period: 1, periodUnit: "d", when: ["HS"] },
};

export const hasRhythm = ({ frequency, period, when, timeOfDay, dayOfWeek }: TimingRepeat = {}) =>
  !!(frequency || period || when?.length || timeOfDay?.length || dayOfWeek?.length);

/** Some systems write "3 times a day" without the one day. */
const withPeriod = (repeat: TimingRepeat): TimingRepeat =>
  repeat.frequency && repeat.periodUnit && !repeat.period ? { ...repeat, period: 1 } : repeat;

/** The rhythm of a timing, also where a code alone names it. */
export function repeatOf({ repeat = {}, code }: Timing = {}): TimingRepeat {
  if (hasRhythm(repeat)) return withPeriod(repeat);
  const known = code?.coding?.flatMap((coding) => ownEntry(TIMING_CODES, coding.code ?? "") ?? [])[0];
  return { ...known, ...repeat };
}

const TIME_UNITS: Record<string, TimeUnit> = {
  second: "s",
  minute: "min",
  hour: "h",
  day: "d",
  week: "wk",
  month: "mo",
  year: "a",
  seconde: "s",
  heure: "h",
  jour: "d",
  semaine: "wk",
  mois: "mo",
  an: "a",
  année: "a",
};

const isTimeUnit = (unit: string): unit is TimeUnit => ["s", "min", "h", "d", "wk", "mo", "a"].includes(unit);

export function timeUnitOf({ code, unit = "" }: Duration): string {
  if (code && isTimeUnit(code)) return code;
  const word = unit.toLowerCase();
  return isTimeUnit(unit)
    ? unit
    : (ownEntry(TIME_UNITS, word) ?? ownEntry(TIME_UNITS, word.replace(/s$/, "")) ?? unit);
}

const DAYS: Record<TimeUnit, number> = {
  s: 1 / 86_400,
  min: 1 / 1440,
  h: 1 / 24,
  d: 1,
  wk: 7,
  mo: 30,
  a: 365,
};

/** Nothing in a unit that isn't known. */
const daysOf = ({ low, high, unit }: TimeSpan) =>
  (high ?? low ?? 0) * (isTimeUnit(unit) ? DAYS[unit] : Number.NaN);

/** How often a medicine is taken a day, where its rhythm says so. */
export function dosesPerDay({ frequency = 1, period, periodUnit }: TimingRepeat): number | undefined {
  return period && periodUnit ? frequency / (period * DAYS[periodUnit]) : undefined;
}

function boundsOf({ boundsDuration, boundsRange }: TimingRepeat): TimeSpan | undefined {
  if (boundsDuration?.value)
    return { low: boundsDuration.value, high: boundsDuration.value, unit: timeUnitOf(boundsDuration) };
  const { low, high } = boundsRange ?? {};
  return low?.value || high?.value
    ? { low: low?.value, high: high?.value, unit: timeUnitOf(low ?? high ?? {}) }
    : undefined;
}

function durationOf({ duration, durationMax, durationUnit = "d" }: TimingRepeat): TimeSpan | undefined {
  return duration || durationMax
    ? { low: duration, high: durationMax ?? duration, unit: durationUnit }
    : undefined;
}

/**
 * How long a medicine is taken, and how long each dose lasts, such as an infusion. The standard's `duration` means
 * the latter; prescriptions of facilities state the whole treatment there too.
 */
export function lengthsOf(repeat: TimingRepeat): { treatment?: TimeSpan; dose?: TimeSpan } {
  const bounds = boundsOf(repeat);
  const duration = durationOf(repeat);
  if (!duration) return { treatment: bounds };
  const isOfDose = bounds ? daysOf(duration) < daysOf(bounds) : daysOf(duration) < 1;
  return isOfDose ? { treatment: bounds, dose: duration } : { treatment: duration };
}

export const boundsDurationOf = (value: number, unit: string): Duration => ({
  value,
  unit,
  system: FHIR_SYSTEM.UCUM,
  code: unit,
});

/** Another length of the treatment; that of each dose stays. */
export function withTreatmentLength(
  repeat: TimingRepeat,
  value: number | undefined,
  unit: string,
): TimingRepeat {
  const { boundsDuration: _duration, boundsRange: _range, ...others } = repeat;
  const bounds = value ? { boundsDuration: boundsDurationOf(value, unit) } : {};
  if (lengthsOf(repeat).dose) return { ...others, ...bounds };
  const { durationMax: _most, ...rest } = others;
  return { ...rest, duration: value, durationUnit: unit as TimeUnit, ...(!repeat.boundsPeriod && bounds) };
}

/** With another rhythm, of which the code that named the old one says nothing, nor an upper limit that it reaches. */
export function withRhythm(
  timing: Timing = {},
  changes: Pick<TimingRepeat, "frequency" | "period" | "periodUnit">,
): Timing {
  const { code: _code, ...others } = timing;
  const { frequencyMax, periodMax, ...repeat } = { ...repeatOf(timing), ...changes };
  const { frequency, period } = repeat;
  return {
    ...others,
    repeat: {
      ...repeat,
      ...(frequencyMax && frequency && frequencyMax > frequency && { frequencyMax }),
      ...(periodMax && period && periodMax > period && { periodMax }),
    },
  };
}
