import type { CodeableConcept, Dosage, DosageDoseAndRate, Quantity, TimingRepeat } from "fhir/r4";
import { FHIR_SYSTEM } from "./constants";
import { boundsDurationOf, lengthsOf } from "./doseTiming";
import { doseUnitFields, doseUnitOf, hasDoseUnit } from "./doseUnits";
import { getExtension } from "./extensions";
import { ownEntry } from "./ownEntry";

/** SNOMED CT route of administration → English display. */
export const ROUTES: Record<string, string> = {
  "26643006": "Oral route",
  "37839007": "Sublingual route",
  "47625008": "Intravenous route",
  "78421000": "Intramuscular route",
  "34206005": "Subcutaneous route",
  "6064005": "Topical route",
  "45890007": "Transdermal route",
  "447694001": "Respiratory tract route",
  "46713006": "Nasal route",
  "54485002": "Ophthalmic route",
  "10547007": "Otic route",
  "37161004": "Rectal route",
  "16857009": "Vaginal route",
};

export const DEFAULT_ROUTE = "26643006";

export const DURATION_PRESETS = [
  { value: 3, unit: "d" },
  { value: 5, unit: "d" },
  { value: 7, unit: "d" },
  { value: 10, unit: "d" },
  { value: 14, unit: "d" },
  { value: 1, unit: "mo" },
] as const;

/** The one Dosage of a prescribed medication. */
export type PrescriptionDosage = Dosage;

export function routeConcept(code: string, label?: string): CodeableConcept | undefined {
  const display = ownEntry(ROUTES, code);
  return display
    ? { coding: [{ system: FHIR_SYSTEM.SNOMED_CT, code, display }], text: label || display }
    : undefined;
}

/**
 * What a new prescription starts with: once a day, for one day. Only of a medicine that is known as a tablet alone, for
 * which the label of the oral route is given, one tablet by mouth; of any other the doctor says what is taken.
 */
export const defaultDosage = (oralRouteLabel?: string): PrescriptionDosage => ({
  id: String(Math.random()),
  ...(oralRouteLabel && {
    route: routeConcept(DEFAULT_ROUTE, oralRouteLabel),
    doseAndRate: [{ doseQuantity: { value: 1, ...doseUnitFields("tablet") } }],
  }),
  timing: { repeat: completeRepeat() },
  extension: [
    { url: "mandatory", valueBoolean: true },
    ...(oralRouteLabel ? [{ url: "dose-type", valueCode: TABLETS }] : []),
  ],
});

/** The dose type of what is counted in tablets. Any other type says its unit itself. */
const TABLETS = "tablets";

/** A copy with the posology sentence as its text and every number that the sentence rests on filled in. */
export function normalizedDosage(dosage: Dosage, text: string): PrescriptionDosage {
  return {
    ...dosage,
    text,
    doseAndRate: withCompleteDose(dosage),
    timing: { ...dosage.timing, repeat: completeRepeat(dosage.timing?.repeat) },
  };
}

function withCompleteDose({ doseAndRate = [], ...dosage }: Dosage): DosageDoseAndRate[] {
  const [first = {}, ...others] = doseAndRate;
  if (first.doseRange) return doseAndRate;
  const { doseQuantity = {} } = first;
  const isInTablets = getExtension(dosage, "dose-type")?.valueCode === TABLETS;
  const unit = isInTablets && (!hasDoseUnit(doseQuantity) || doseUnitOf(doseQuantity) === "tablet");
  return [
    {
      ...first,
      doseQuantity: {
        ...doseQuantity,
        value: doseQuantity.value || 1,
        ...(unit && doseUnitFields("tablet")),
      },
    },
    ...others,
  ];
}

const isOrdered = ({ type }: DosageDoseAndRate) => type?.coding?.some(({ code }) => code === "ordered");

/** What was ordered before what it was calculated from. */
export const orderedDoseFirst = (rates: readonly DosageDoseAndRate[] = []): DosageDoseAndRate[] => [
  ...rates.filter(isOrdered),
  ...rates.filter((rate) => !isOrdered(rate)),
];

/** With another dose in place of the one that counts; what else is known of it stays. */
export function withDose(dosage: PrescriptionDosage, change: Partial<Quantity>): PrescriptionDosage {
  const { doseAndRate = [{}] } = dosage;
  const [counting] = orderedDoseFirst(doseAndRate);
  return {
    ...dosage,
    doseAndRate: doseAndRate.map((rate) => {
      if (rate !== counting) return rate;
      const { doseRange: _range, ...others } = rate;
      return { ...others, doseQuantity: { ...rate.doseQuantity, ...change } };
    }),
  };
}

/** In another unit, which a kind of dose said before must not contradict. */
export function withDoseUnit(dosage: PrescriptionDosage, key: string): PrescriptionDosage {
  const { doseRange, doseQuantity } = orderedDoseFirst(dosage.doseAndRate)[0] ?? {};
  const unit = doseUnitFields(key);
  const changed = withDose(dosage, { value: doseQuantity?.value ?? doseRange?.low?.value ?? 1, ...unit });
  const extension = dosage.extension?.filter(({ url }) => url !== "dose-type");
  return { ...changed, extension };
}

function completeRepeat({ boundsPeriod, ...repeat }: TimingRepeat = {}): TimingRepeat {
  const duration = repeat.duration || 1;
  const durationUnit = repeat.durationUnit || "d";
  const hasPeriod = boundsPeriod?.start || boundsPeriod?.end;
  return {
    ...repeat,
    frequency: repeat.frequency || 1,
    period: repeat.period || 1,
    periodUnit: repeat.periodUnit || "d",
    duration,
    durationUnit,
    ...(hasPeriod && { boundsPeriod }),
    // An infusion of half an hour doesn't limit the treatment to that.
    ...(!hasPeriod &&
      !lengthsOf(repeat).dose && { boundsDuration: boundsDurationOf(duration, durationUnit) }),
  };
}

/** Steps are taken one after the other where their numbers say so. */
export const isNextStep = ({ sequence }: Dosage, earlier?: Dosage) =>
  sequence !== undefined && earlier?.sequence !== undefined && sequence > earlier.sequence;

export const inOrder = (dosages: readonly Dosage[] = []): Dosage[] =>
  [...dosages].sort((one, other) => (one.sequence ?? 0) - (other.sequence ?? 0));
