import type { Appointment, FhirResource, PlanDefinition, Questionnaire } from "fhir/r4";
import { categoriesOf, requestCategory } from "./categories";
import { illnessesOf, isIllness } from "./conditionKinds";
import { SERVICE_REQUEST } from "./constants";
import type { ConsultationEncounter } from "./consultation";
import { codeableConceptCode } from "./display";
import type { PatientRecordData } from "./patientRecord";
import { getReferenceString } from "./references";

/** A consultation and what its screens need beside it; a patient's record with the consultation added is enough. */
export interface ConsultationData extends Partial<PatientRecordData> {
  consultation?: ConsultationEncounter;
  /** The follow-up of a finished consultation. */
  appointment?: Appointment;
  healthTemplates?: Questionnaire[];
  orderSets?: PlanDefinition[];
}

/** What there is to show once the consultation is known. */
export type KnownConsultation = ConsultationData & { consultation: ConsultationEncounter };

/** What was recorded during a consultation. */
type ConsultationNotes = Pick<
  PatientRecordData,
  | "vitalSigns"
  | "illnesses"
  | "symptoms"
  | "observations"
  | "diagnoses"
  | "medicationRequests"
  | "visionPrescriptions"
  | "labRequests"
  | "imaging"
  | "hospitalizationRequests"
  | "specialistReferrals"
  | "procedures"
  | "immunizations"
  | "allergies"
>;

type NotesName = keyof ConsultationNotes;
export type Belongs = (item: FhirResource) => boolean;
type Filed = Parameters<typeof categoriesOf>[0];

const filedUnder =
  (resourceType: FhirResource["resourceType"], code: string): Belongs =>
  (item) =>
    item.resourceType === resourceType && categoriesOf(item as Filed).includes(code);

const requestOf =
  (category: string): Belongs =>
  (item) =>
    item.resourceType === "ServiceRequest" && requestCategory(item) === category;

const isFinding: Belongs = (item) =>
  item.resourceType === "Observation" && !categoriesOf(item).includes("vital-signs");

/** Tells the lists apart while all records lie in the consultation itself. */
export const BELONGS: Record<NotesName, Belongs> = {
  vitalSigns: filedUnder("Observation", "vital-signs"),
  illnesses: (item) => item.resourceType === "Condition" && isIllness(item),
  symptoms: filedUnder("Condition", "symptom"),
  observations: isFinding,
  diagnoses: filedUnder("Condition", "encounter-diagnosis"),
  medicationRequests: ({ resourceType }) => resourceType === "MedicationRequest",
  visionPrescriptions: ({ resourceType }) => resourceType === "VisionPrescription",
  labRequests: requestOf(SERVICE_REQUEST.LAB_ANALYSIS),
  imaging: requestOf(SERVICE_REQUEST.IMAGING_STUDY),
  hospitalizationRequests: requestOf(SERVICE_REQUEST.HOSPITALIZATION),
  specialistReferrals: requestOf(SERVICE_REQUEST.SPECIALIST_REFERRAL),
  procedures: ({ resourceType }) => resourceType === "Procedure",
  immunizations: ({ resourceType }) => resourceType === "Immunization",
  allergies: ({ resourceType }) => resourceType === "AllergyIntolerance",
};

export const isOf = (consultation: ConsultationEncounter): Belongs => {
  const reference = getReferenceString(consultation);
  return (item) =>
    "encounter" in item && !!item.encounter?.reference && item.encounter.reference === reference;
};

export const containedIn = <Item extends FhirResource>(
  { contained = [] }: ConsultationEncounter,
  belongs: Belongs,
) => contained.filter(belongs) as Item[];

/** The records lie in the consultation until it is finished, then stand on their own and refer to it. */
export function consultationNotes(data: KnownConsultation): ConsultationNotes {
  const { consultation } = data;
  const isOwn = isOf(consultation);
  const lists = { ...data, illnesses: illnessesOf(data) };
  const entries = Object.entries(BELONGS).map(([name, belongs]) => [
    name,
    consultation.status === "finished"
      ? (lists[name as NotesName] ?? []).filter(isOwn)
      : containedIn(consultation, belongs),
  ]);
  return Object.fromEntries(entries);
}

/** Whether it was booked with a specialist, whom a referral names. */
const isReferred = ({ id, basedOn }: Appointment, { contained = [] }: ConsultationEncounter) =>
  !!basedOn?.length ||
  contained.some(
    (item) =>
      item.resourceType === "ServiceRequest" &&
      item.contained?.some((held) => held.resourceType === "Appointment" && held.id === id),
  );

/** When the patient comes back, as far as it was booked in the consultation. */
export const bookedFollowUp = (consultation: ConsultationEncounter): Appointment | undefined =>
  consultation.contained?.find(
    (item): item is Appointment =>
      item.resourceType === "Appointment" &&
      codeableConceptCode(item.appointmentType) === "Follow Up" &&
      !isReferred(item, consultation),
  );

export const followUpAppointment = ({ consultation, appointment }: KnownConsultation) =>
  consultation.status === "finished" ? appointment : bookedFollowUp(consultation);

/**
 * The consultation as its orders read it: the diagnoses that they name lie in it only until it is finished, and stand
 * beside it from then on.
 */
export const withDiagnoses = (
  consultation: ConsultationEncounter,
  diagnoses: readonly FhirResource[],
): ConsultationEncounter =>
  consultation.status === "finished"
    ? { ...consultation, contained: [...(consultation.contained ?? []), ...diagnoses] }
    : consultation;
