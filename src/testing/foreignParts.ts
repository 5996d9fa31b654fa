/*
 * Builds the pieces of FHIR R4 records from which the test records are put together, and defines
 * the pair of a record and the words that a reader must find in it. Small helpers make concepts,
 * quantities and notes; `prescription`, `finding` and `request` set these into complete resources.
 * Each of those three spreads the caller's fields last, so a test record names only what is
 * special in it and can replace any default.
 */
import type {
  CodeableConcept,
  Coding,
  Dosage,
  FhirResource,
  MedicationRequest,
  Observation,
  Quantity,
  ServiceRequest,
} from "fhir/r4";

/** What a reader has to find: the record's own words, or a text in English and in French. */
export type Told = string | readonly [english: string, french: string];

export interface ForeignRecord {
  /** What is special in it. */
  about: string;
  record: FhirResource;
  /**
   * Each entry is looked for on its own, in no particular order. A plain string must appear in
   * both languages, as a laboratory's own words do; a pair is for what the application translates.
   */
  told: readonly Told[];
}

export const SNOMED = "http://snomed.info/sct";
export const LOINC = "http://loinc.org";
export const UCUM = "http://unitsofmeasure.org";
/**
 * A prefix and not a system by itself: the name of the code system is appended, so the slash at
 * the end is needed.
 */
export const HL7 = "http://terminology.hl7.org/CodeSystem/";

/**
 * One object is shared by all records that use it, also under the name `patient`. Changing it in
 * one record would change it in the others.
 */
export const subject = { reference: "Patient/p" };
export const patient = subject;
export const text = (words: string): CodeableConcept => ({ text: words });
/**
 * Absent parts are left out instead of being set to undefined, so a bare code really has no
 * `display` key. `display` belongs to the coding and `words` to the concept around it: a record
 * can carry a standard name and, beside it, different words of its author.
 */
export const coded = (system: string, code: string, display?: string, words?: string): CodeableConcept => ({
  coding: [{ system, code, ...(display && { display }) } as Coding],
  ...(words && { text: words }),
});
/**
 * The unit for people and the code for machines may differ: `ucum(102.2, "[degF]", "degF")` has
 * the unit "degF" and the code "[degF]". Without a third argument both are the same, as in
 * `ucum(2.1, "mmol/L")`.
 */
export const ucum = (value: number, code: string, unit = code): Quantity => ({
  value,
  unit,
  system: UCUM,
  code,
});
export const note = (words: string) => [{ text: words }];
export const clinical = (code: string) => coded(`${HL7}condition-clinical`, code);
export const verification = (code: string) => coded(`${HL7}condition-ver-status`, code);
export const allergyClinical = (code: string) => coded(`${HL7}allergyintolerance-clinical`, code);
export const allergyVerification = (code: string) => coded(`${HL7}allergyintolerance-verification`, code);
/**
 * Gives a list with one concept, unlike `clinical` and its neighbours, because an observation may
 * have several categories.
 */
export const category = (code: string) => [coded(`${HL7}observation-category`, code)];

/**
 * No medicine is set by default: the caller gives either `medicationCodeableConcept` or
 * `medicationReference`. The id is the same for each prescription, so several in one list need ids
 * of their own.
 */
export const prescription = (fields: Partial<MedicationRequest>): MedicationRequest => ({
  resourceType: "MedicationRequest",
  id: "m",
  status: "active",
  intent: "order",
  subject,
  authoredOn: "2025-02-03",
  ...fields,
});
/**
 * An explicit undefined also replaces a default: `finding({ category: undefined })` gives an
 * observation without a category, which leaving the field out would not.
 */
export const finding = (fields: Partial<Observation>): Observation => ({
  resourceType: "Observation",
  id: "o",
  status: "final",
  category: category("laboratory"),
  code: text("Finding"),
  subject,
  effectiveDateTime: "2025-02-03T09:00:00Z",
  ...fields,
});
/**
 * The category stands before the fields, so a caller can still replace it, for example with one
 * that carries a hospital's own code before the standard one.
 */
export const vitalSign = (fields: Partial<Observation>) =>
  finding({ category: category("vital-signs"), ...fields });
/**
 * Files the request under laboratory procedures unless the caller gives another category, as an
 * imaging request must.
 */
export const request = (fields: Partial<ServiceRequest>): ServiceRequest => ({
  resourceType: "ServiceRequest",
  id: "s",
  status: "active",
  intent: "order",
  subject,
  category: [coded(SNOMED, "108252007", "Laboratory procedure")],
  ...fields,
});
/**
 * Gives a whole `Dosage` and not just a quantity, to be spread into a dosage instruction beside
 * its timing or site. A `doseAndRate` written after the spread would replace the dose instead of
 * adding to it.
 */
export const dose = (value: number, code: string, unit?: string): Dosage => ({
  doseAndRate: [{ doseQuantity: ucum(value, code, unit) }],
});
