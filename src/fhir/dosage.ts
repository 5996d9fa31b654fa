import type { CodeableConcept, Dosage, Quantity, TimingRepeat } from "fhir/r4";
import { FHIR_SYSTEM } from "./constants";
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

/** Dose types counted in a UCUM unit. */
export const DOSE_TYPES: Record<string, { code: string; unit: string }> = {
  tablets: { code: "{tbl}", unit: "tablet" },
};

/** The one Dosage of a prescribed medication. */
export type PrescriptionDosage = Dosage;

export function routeConcept(code: string, label?: string): CodeableConcept | undefined {
  const display = ownEntry(ROUTES, code);
  return display
    ? { coding: [{ system: FHIR_SYSTEM.SNOMED_CT, code, display }], text: label || display }
    : undefined;
}

/** What a new prescription starts with: one tablet by mouth, once a day, for one day. */
export const defaultDosage = (oralRouteLabel: string): PrescriptionDosage => ({
  id: String(Math.random()),
  route: routeConcept(DEFAULT_ROUTE, oralRouteLabel),
  doseAndRate: [{ doseQuantity: { value: 1, ...doseUnit("tablets") } }],
  timing: { repeat: completeRepeat() },
  extension: [
    { url: "mandatory", valueBoolean: true },
    { url: "dose-type", valueCode: "tablets" },
  ],
});

/** A copy with the posology sentence as its text and every number that the sentence rests on filled in. */
export function normalizedDosage(dosage: Dosage, text: string): PrescriptionDosage {
  const [first = {}, ...others] = dosage.doseAndRate ?? [];
  const doseQuantity = {
    ...first.doseQuantity,
    value: first.doseQuantity?.value || 1,
    ...doseUnit(getExtension(dosage, "dose-type")?.valueCode),
  };
  return {
    ...dosage,
    text,
    doseAndRate: [{ ...first, doseQuantity }, ...others],
    timing: { ...dosage.timing, repeat: completeRepeat(dosage.timing?.repeat) },
  };
}

function doseUnit(doseType = ""): Quantity {
  const unit = ownEntry(DOSE_TYPES, doseType);
  return unit ? { ...unit, system: FHIR_SYSTEM.UCUM } : {};
}

function completeRepeat({ boundsPeriod, ...repeat }: TimingRepeat = {}): TimingRepeat {
  const duration = repeat.duration || 1;
  const durationUnit = repeat.durationUnit || "d";
  return {
    ...repeat,
    frequency: repeat.frequency || 1,
    period: repeat.period || 1,
    periodUnit: repeat.periodUnit || "d",
    duration,
    durationUnit,
    ...(boundsPeriod?.start || boundsPeriod?.end
      ? { boundsPeriod }
      : {
          boundsDuration: {
            value: duration,
            unit: durationUnit,
            system: FHIR_SYSTEM.UCUM,
            code: durationUnit,
          },
        }),
  };
}
