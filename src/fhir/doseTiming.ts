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

/** What a timing states of its rhythm, to be edited; also where a code alone names it. */
export function statedRepeat({ repeat = {}, code }: Timing = {}): TimingRepeat {
  if (hasRhythm(repeat)) return repeat;
  const known = code?.coding?.flatMap((coding) => ownEntry(TIMING_CODES, coding.code ?? "") ?? [])[0];
  return { ...known, ...repeat };
}

/** The same to be read: some systems write "3 times a day" without the one day. */
export function repeatOf(timing?: Timing): TimingRepeat {
  const repeat = statedRepeat(timing);
  return repeat.frequency && repeat.periodUnit && !repeat.period ? { ...repeat, period: 1 } : repeat;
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
 * Whether `duration` tells how long each dose lasts, such as an infusion. That is the standard's meaning; prescriptions
 * of facilities state the whole treatment there too.
 */
export function isDoseTimed(repeat: TimingRepeat): boolean {
  const bounds = boundsOf(repeat);
  const duration = durationOf(repeat);
  return !!duration && (bounds ? daysOf(duration) < daysOf(bounds) : daysOf(duration) < 1);
}

/** How long a medicine is taken, and how long each dose lasts. */
export function lengthsOf(
  repeat: TimingRepeat,
  hasTimedDose = isDoseTimed(repeat),
): { treatment?: TimeSpan; dose?: TimeSpan } {
  const bounds = boundsOf(repeat);
  const duration = durationOf(repeat);
  return hasTimedDose ? { treatment: bounds, dose: duration } : { treatment: duration ?? bounds };
}

export const boundsDurationOf = (value: number | undefined, unit: string): Duration => ({
  value,
  unit,
  system: FHIR_SYSTEM.UCUM,
  code: unit,
});

/** In which the length of the treatment is told; an emptied one leaves its unit behind. */
export const treatmentUnitOf = (repeat: TimingRepeat, hasTimedDose: boolean): string =>
  lengthsOf(repeat, hasTimedDose).treatment?.unit ??
  (hasTimedDose ? repeat.boundsDuration && timeUnitOf(repeat.boundsDuration) : repeat.durationUnit) ??
  "d";

/** Another length of the treatment; that of each dose stays. */
export function withTreatmentLength(
  repeat: TimingRepeat,
  hasTimedDose: boolean,
  value: number | undefined,
  unit: string,
): TimingRepeat {
  const { boundsDuration: _duration, boundsRange: _range, ...others } = repeat;
  const boundsDuration = boundsDurationOf(value, unit);
  if (hasTimedDose) return { ...others, boundsDuration };
  const { durationMax: _most, ...rest } = others;
  return {
    ...rest,
    duration: value,
    durationUnit: unit as TimeUnit,
    ...(!repeat.boundsPeriod && value && { boundsDuration }),
  };
}

/**
 * With another rhythm, of which the code that named the old one says nothing. An upper limit that was `stored` stays
 * where the new one doesn't reach it.
 */
export function withRhythm(
  timing: Timing = {},
  changes: Pick<TimingRepeat, "frequency" | "period" | "periodUnit">,
  stored: Timing = timing,
): Timing {
  const { code: _code, ...others } = timing;
  const { frequencyMax: _frequency, periodMax: _period, ...repeat } = { ...statedRepeat(timing), ...changes };
  const { frequency, period } = repeat;
  const { frequencyMax = 0, periodMax = 0 } = stored.repeat ?? {};
  return {
    ...others,
    repeat: {
      ...repeat,
      ...(frequency && frequencyMax > frequency && { frequencyMax }),
      ...(period && periodMax > period && { periodMax }),
    },
  };
}
