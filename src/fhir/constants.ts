/** Category of a ServiceRequest, as a SNOMED CT code. */
export const SERVICE_REQUEST = {
  HOSPITALIZATION: "32485007",
  LAB_ANALYSIS: "108252007",
  IMAGING_STUDY: "363679005",
  SPECIALIST_REFERRAL: "183515008",
} as const;

export const FHIR_SYSTEM = {
  SNOMED_CT: "http://snomed.info/sct",
  LOINC: "http://loinc.org",
  UCUM: "http://unitsofmeasure.org",
  OBSERVATION_CATEGORY: "http://terminology.hl7.org/CodeSystem/observation-category",
  /** Codings that no standard covers. Stored records carry this URI: changing it orphans them. */
  TALVO_LOCAL: "https://talvo.example/fhir/CodeSystem/local",
} as const;

/** Names the identifiers of prescriptions in stored records. */
export const PRESCRIPTION_ID = "https://talvo.example/prescription/prescription-id";

/** Dose unit as labelled on a medicine → UCUM code. */
export const UCUM_UNIT_CODES = {
  mg: "mg",
  mL: "mL",
  g: "g",
  mcg: "mcg",
  IU: "[iU]",
} as const;

export const EnumStatus = {
  IDLE: "IDLE",
  FAILED: "FAILED",
  LOADING: "LOADING",
} as const;
export type EnumStatus = keyof typeof EnumStatus;

/** What a user notification can be about. */
export const EnumNotification = {
  Invoice: "Invoice",
  MedicationDispense: "MedicationDispense",
  VisionPrescription: "VisionPrescription",
  DiagnosticReport: "DiagnosticReport",
  ImagingStudy: "ImagingStudy",
  Claim: "Claim",
  Reimbursement: "Reimbursement",
  Appointment: "Appointment",
  Consultation: "Consultation",
  HospitalizationRequest: "HospitalizationRequest",
} as const;
export type EnumNotification = keyof typeof EnumNotification;
