export { RecordConsultationDetail } from "./consultations/RecordConsultationDetail";
export { RecordConsultationList } from "./consultations/RecordConsultationList";
export { CoverageList } from "./coverage/CoverageList";
export { PatientCoverageAdd } from "./coverage/PatientCoverageAdd";
export { DependentAdd } from "./dependents/DependentAdd";
export { GuardianshipFields } from "./dependents/GuardianshipFields";
export { GuardianshipRequestModal } from "./dependents/GuardianshipRequestModal";
export {
  facilityOptions,
  formatPhone,
  relatedFacilities,
  resolveGuardianshipRequest,
} from "./dependents/guardianshipRequest";
export { Summary } from "./history/SectionSummary";
export {
  AllergyList,
  CarePlanList,
  ConditionList,
  FamilyMemberHistoryList,
  ImmunizationList,
  ObservationList,
  ProcedureList,
  SymptomList,
} from "./history/simpleLists";
export { Banner, EmergencyContact, PersonalInformation } from "./placeholders";
export { MedicalRecord } from "./record/MedicalRecord";
export { RecordTestDetail } from "./tests/RecordTestDetail";
export { TestDispenseDetail } from "./tests/TestDispenseDetail";
export { TestList } from "./tests/TestList";
export { RecordTreatmentDetail } from "./treatments/RecordTreatmentDetail";
export { TreatmentDispenseDetail } from "./treatments/TreatmentDispenseDetail";
export { TreatmentDispenseList } from "./treatments/TreatmentDispenseList";
export { TreatmentIntake } from "./treatments/TreatmentIntake";
export { TreatmentList } from "./treatments/TreatmentList";
export { RecordVitalSignList } from "./vitalSigns/RecordVitalSignList";
