import { categoriesOf, requestCategory } from "#/fhir/categories";
import { isIllness } from "#/fhir/conditionKinds";
import { SERVICE_REQUEST } from "#/fhir/constants";
import { getExtension } from "#/fhir/extensions";
import type { PatientRecordData } from "#/fhir/patientRecord";
import { newestFirst } from "../clinic/newestFirst";
import { patientIdsOf } from "../fhir/access";
import type { Test } from "../fhir/references";
import type { ResourceType } from "../fhir/resourceTypes";
import type { Storage } from "../storage";

export const recordsAbout =
  (storage: Storage, patientId: string) =>
  <Type extends ResourceType>(type: Type) =>
    storage.list(type).filter((resource) => patientIdsOf(resource).includes(patientId));

export function recordDataOf(storage: Storage, patientId: string): PatientRecordData {
  const all = recordsAbout(storage, patientId);

  const observations = all("Observation");
  const conditions = all("Condition");
  const orders = all("ServiceRequest");
  const testReports = orders.map((order) => getExtension(order, "results")?.valueReference?.reference);
  const conditionsOf = (category: string) =>
    conditions.filter((item) => categoriesOf(item).includes(category));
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

/** So many entries of a list can be read in full without a connection, also where they were never opened. */
const RECENT = 50;

const PARTIES: ReadonlySet<string> = new Set([
  "encounter",
  "participant",
  "patient",
  "prescriber",
  "requester",
  "subject",
]);

const oldOf = <Entry>(entries: Entry[], date: (entry: Entry) => string | undefined) =>
  [...entries].sort(newestFirst(date)).slice(RECENT);

/**
 * For whom, by whom and on which visit something was done is shown once it is opened, and then read by itself. Over a
 * lifetime the same few people would make up half of the record.
 */
export function partiesOfOldEntries(data: PatientRecordData): Test {
  const { medicationRequests, labRequests, imaging, hospitalizationRequests, specialistReferrals } = data;
  const orders = [medicationRequests, labRequests, imaging, hospitalizationRequests, specialistReferrals];
  const old = new Set<object>([
    ...oldOf(data.consultations, ({ period }) => period?.start),
    ...oldOf(data.visionPrescriptions, ({ created }) => created),
    ...orders.flatMap((list) => oldOf<{ authoredOn?: string }>(list, ({ authoredOn }) => authoredOn)),
  ]);
  return (entry, field) => PARTIES.has(field) && old.has(entry);
}
