/*
 * Gathers what the storage holds about one patient and sorts it into the lists of a record. A
 * second step walks through such a record and works out which parties of an entry were all named
 * earlier, so that they needn't be told again. It answers by the entry objects themselves, so it
 * has to be asked with the same objects it was given.
 */
import { categoriesOf, requestCategory } from "#/fhir/categories";
import { isIllness } from "#/fhir/conditionKinds";
import { SERVICE_REQUEST } from "#/fhir/constants";
import { getExtension } from "#/fhir/extensions";
import type { PatientRecordData } from "#/fhir/patientRecord";
import { LISTS_WITH_PARTIES, PARTY_FIELDS, partiesIn } from "#/fhir/recordParties";
import { patientIdsOf } from "../fhir/access";
import type { Test } from "../fhir/references";
import type { ResourceType } from "../fhir/resourceTypes";
import type { Storage } from "../storage";

/**
 * Each call with a type reads and filters the whole list of that type again, so keep the result
 * where it is needed more than once. A resource that concerns several patients is found for each
 * of them.
 */
export const recordsAbout =
  (storage: Storage, patientId: string) =>
  <Type extends ResourceType>(type: Type) =>
    storage.list(type).filter((resource) => patientIdsOf(resource).includes(patientId));

export function recordDataOf(storage: Storage, patientId: string): PatientRecordData {
  const all = recordsAbout(storage, patientId);

  const observations = all("Observation");
  const conditions = all("Condition");
  const orders = all("ServiceRequest");
  // A report that an order points to as its result is left out of the reports below: an order with
  // "DiagnosticReport/7" hides the report with the id 7. Orders without a result give undefined
  // here, which equals no such reference.
  const testReports = orders.map((order) => getExtension(order, "results")?.valueReference?.reference);
  const conditionsOf = (category: string) =>
    conditions.filter((item) => categoriesOf(item).includes(category));
  // An order is compared by a single category, while a condition may have several and so stand in
  // more than one list. An order of a category not asked for below appears in none.
  const ordersOf = (category: string) => orders.filter((item) => requestCategory(item) === category);

  return {
    coverages: all("Coverage"),
    carePlans: all("CarePlan"),
    visionPrescriptions: all("VisionPrescription"),
    consultations: all("Encounter"),
    observations: observations.filter((item) => !categoriesOf(item).includes("vital-signs")),
    conditions,
    symptoms: conditionsOf("symptom"),
    diagnoses: conditionsOf("encounter-diagnosis"),
    illnesses: conditions.filter(isIllness),
    familyHistory: all("FamilyMemberHistory"),
    vitalSigns: observations.filter((item) => categoriesOf(item).includes("vital-signs")),
    allergies: all("AllergyIntolerance"),
    immunizations: all("Immunization"),
    medicationRequests: all("MedicationRequest"),
    procedures: all("Procedure"),
    hospitalizationRequests: ordersOf(SERVICE_REQUEST.HOSPITALIZATION),
    specialistReferrals: ordersOf(SERVICE_REQUEST.SPECIALIST_REFERRAL),
    labRequests: ordersOf(SERVICE_REQUEST.LAB_ANALYSIS),
    imaging: ordersOf(SERVICE_REQUEST.IMAGING_STUDY),
    medicationStatements: all("MedicationStatement"),
    reports: all("DiagnosticReport").filter(({ id }) => !testReports.includes(`DiagnosticReport/${id}`)),
  };
}

/** Tells the people that an earlier entry of the record has brought along already. */
export function repeatedParties(data: PatientRecordData): Test {
  const seen = new Set<string | undefined>();
  const repeated = new Map<object, string[]>();
  for (const name of LISTS_WITH_PARTIES)
    for (const entry of data[name] ?? []) {
      const named = PARTY_FIELDS.map((field) => ({ field, parties: partiesIn(entry, field) }));
      // A field that names nobody passes too, as every() holds for an empty list.
      const known = named.filter(({ parties }) => parties.every(({ reference }) => seen.has(reference)));
      repeated.set(
        entry,
        known.map(({ field }) => field),
      );
      // Added only after the whole entry was compared: if its first mention of a person is in two
      // fields, neither counts as repeated, but both do in the next entry that names the same
      // person there.
      for (const { reference } of named.flatMap(({ parties }) => parties)) seen.add(reference);
    }
  return (entry, field) => !!repeated.get(entry)?.includes(field);
}
