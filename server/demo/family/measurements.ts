/*
 * Turns the numbers measured at one visit into Observations, one for each single sign and one
 * panel for the blood pressure. They share their time, patient and encounter, and their ids
 * combine the sign with the visit.
 */
import type { Observation } from "fhir/r4";
import { BLOOD_PRESSURE_PANEL, bloodPressureComponents } from "#/fhir/bloodPressure";
import { FHIR_SYSTEM } from "#/fhir/constants";
import { vitalSignQuantity } from "#/fhir/units";
import type { ResourceOf } from "../../storage";
import { coded, concept } from "../coded";
import type { Owner } from "./owner";

const VITAL_SIGNS = [concept("vital-signs", "Vital signs", FHIR_SYSTEM.OBSERVATION_CATEGORY)];

/**
 * The keys name the signs for callers and go into the ids; the values are passed to coded to get
 * each sign's concept. A new single sign needs an entry here.
 */
const SIGNS = {
  temperature: "vs-temperature-corporelle",
  pulse: "vs-frequence-cardiaque",
  saturation: "vs-saturation-en-oxygene-spo2",
  weight: "vs-poids",
  height: "vs-taille",
};
/**
 * A visit may measure just some of the signs. Pressure stands apart because it is a pair, systolic
 * first.
 */
type Signs = Partial<Record<keyof typeof SIGNS, number>> & {
  pressure?: [systolic: number, diastolic: number];
};

/** What was measured at one visit. */
export function vitalSigns(
  { id, subject, to, days }: Owner,
  { visit, day, ...signs }: Signs & { visit: string; day: number },
): ResourceOf<"Observation">[] {
  const measured = days.at(day, "09:10");
  const common = {
    resourceType: "Observation" as const,
    status: "registered" as const,
    category: VITAL_SIGNS,
    subject,
    encounter: to("Encounter", visit),
    effectiveDateTime: measured,
    issued: measured,
  };
  // Pressure is taken out before the loop, since it has no entry in SIGNS and isn't a single
  // number.
  const { pressure, ...single } = signs;
  // Only the signs that the caller passed are walked. A weight at encounter-010 gets the name
  // "weight-encounter-010", so a visit can hold one value per sign.
  const values = Object.entries(single).map(([name, value]): Observation & { id: string } => {
    // Object.entries widens the keys to string, hence the cast. The first coding of this concept
    // then decides the unit of the value.
    const code = coded(SIGNS[name as keyof typeof SIGNS]);
    return {
      ...common,
      id: id(`${name}-${visit}`),
      code,
      valueQuantity: vitalSignQuantity(code.coding?.[0].code ?? "", value),
    };
  });
  if (!pressure) return values;
  const [systolic, diastolic] = pressure;
  const panel = concept(BLOOD_PRESSURE_PANEL, "Pression artérielle", FHIR_SYSTEM.LOINC);
  return [
    ...values,
    {
      ...common,
      id: id(`pressure-${visit}`),
      code: panel,
      component: bloodPressureComponents({ systolic, diastolic }),
    },
  ];
}
