import type {
  AllergyIntolerance,
  CarePlan,
  Condition,
  Coverage,
  DiagnosticReport,
  Encounter,
  FamilyMemberHistory,
  Immunization,
  MedicationRequest,
  MedicationStatement,
  Observation,
  Patient,
  Procedure,
  ServiceRequest,
  VisionPrescription,
} from "fhir/r4";

/** One patient's whole record; a list is empty when there is nothing. */
export interface PatientRecordData {
  coverages: Coverage[];
  carePlans: CarePlan[];
  visionPrescriptions: VisionPrescription[];
  consultations: Encounter[];
  /** Without the vital signs. */
  observations: Observation[];
  /** All of them: symptoms, diagnoses and illnesses are parts of this list. */
  conditions: Condition[];
  symptoms: Condition[];
  diagnoses: Condition[];
  illnesses: Condition[];
  familyHistory: FamilyMemberHistory[];
  vitalSigns: Observation[];
  allergies: AllergyIntolerance[];
  immunizations: Immunization[];
  medicationRequests: MedicationRequest[];
  procedures: Procedure[];
  hospitalizationRequests: ServiceRequest[];
  specialistReferrals: ServiceRequest[];
  labRequests: ServiceRequest[];
  imaging: ServiceRequest[];
  /** What the patient is known to take without a prescription in this record. Not every server sends it. */
  medicationStatements?: MedicationStatement[];
  /** Those that belong to no test of this record. */
  reports?: DiagnosticReport[];
}

export interface PatientRecord {
  patient: Patient;
  data: PatientRecordData;
}
