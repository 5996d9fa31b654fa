/*
 * Loads a patient's record as named lists, with one search per list and all of them started
 * together. The table of searches decides both what is requested and which lists the result has,
 * so a filled record and an empty one share the same keys.
 */
import type { FhirResource } from "fhir/r4";
import type { FhirStateSync } from "#/core/FhirStateSync";
import { showUnexpectedError } from "#/core/showUnexpectedError";
import { SERVICE_REQUEST } from "#/fhir/constants";
import type { PatientRecordData } from "#/fhir/patientRecord";

type RecordSearch = [type: FhirResource["resourceType"], params?: Record<string, string>];

/** What every server can be asked for. */
type ListName = Exclude<keyof PatientRecordData, "medicationStatements" | "reports">;

/**
 * The key type makes the compiler ask for a search whenever `PatientRecordData` gains a list that
 * `ListName` doesn't exclude. An entry without parameters covers all of the patient's resources of
 * its type, so `conditions` overlaps with `symptoms`, `diagnoses` and `illnesses`.
 */
const RECORD_SEARCHES: Record<ListName, RecordSearch> = {
  coverages: ["Coverage"],
  carePlans: ["CarePlan"],
  visionPrescriptions: ["VisionPrescription"],
  consultations: ["Encounter"],
  observations: ["Observation", { "category:ne": "vital-signs" }],
  conditions: ["Condition"],
  symptoms: ["Condition", { category: "symptom" }],
  diagnoses: ["Condition", { category: "encounter-diagnosis" }],
  illnesses: ["Condition", { category: "problem-list-item" }],
  familyHistory: ["FamilyMemberHistory"],
  vitalSigns: ["Observation", { category: "vital-signs" }],
  allergies: ["AllergyIntolerance"],
  immunizations: ["Immunization"],
  medicationRequests: ["MedicationRequest"],
  procedures: ["Procedure"],
  hospitalizationRequests: ["ServiceRequest", { category: SERVICE_REQUEST.HOSPITALIZATION }],
  specialistReferrals: ["ServiceRequest", { category: SERVICE_REQUEST.SPECIALIST_REFERRAL }],
  labRequests: ["ServiceRequest", { category: SERVICE_REQUEST.LAB_ANALYSIS }],
  imaging: ["ServiceRequest", { category: SERVICE_REQUEST.IMAGING_STUDY }],
};

/**
 * All lists of the record or none: half a record would read as "no allergies" where only the request
 * for them failed. The empty record after a failure comes with a notice for the same reason.
 */
export const getPatientEverything =
  (fhirSync?: FhirStateSync) =>
  async (patientId: string): Promise<PatientRecordData> => {
    // No notice here: nothing was asked, so nothing failed.
    if (!fhirSync) return recordOf(() => []);
    const names = Object.keys(RECORD_SEARCHES) as ListName[];
    try {
      const lists = await Promise.all(
        names.map((name) => {
          const [type, params] = RECORD_SEARCHES[name];
          return fhirSync.searchResources(type, { patient: patientId, ...params });
        }),
      );
      // `Promise.all` keeps the order of `names` however the answers arrive, so a name's index
      // finds its list.
      return recordOf((name) => lists[names.indexOf(name)]);
    } catch {
      // The error ends here and the promise still resolves, so a caller can't learn of the failure
      // by catching.
      showUnexpectedError();
      return recordOf(() => []);
    }
  };

/**
 * The cast is needed because `Object.fromEntries` forgets the names of its keys.
 * `medicationStatements` and `reports` are not among them.
 */
function recordOf(listOf: (name: ListName) => FhirResource[]): PatientRecordData {
  const names = Object.keys(RECORD_SEARCHES) as ListName[];
  return Object.fromEntries(names.map((name) => [name, listOf(name)])) as unknown as PatientRecordData;
}
