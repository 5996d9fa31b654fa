import type { Encounter, FhirResource } from "fhir/r4";
import {
  getTestStatus,
  getTreatmentStatus,
  isForbidden,
  isTaken,
  type TreatmentOrder,
} from "#/fhir/orderWorkflow";
import type { PatientRecordData } from "#/fhir/patientRecord";
import { reportedMedicines } from "#/fhir/reportedMedicines";
import { reportedTests } from "#/fhir/reportedTests";
import type { RecordSection as EntryPath } from "#/services/recordsService";

type Lists = Partial<PatientRecordData>;

/** An entry that a link can open; it is looked up among all, also those that no list shows. */
export type RecordEntry = Encounter | TreatmentOrder | PatientRecordData["labRequests"][number];

/** The parts of a record that a link can name. */
export const RECORD_SECTIONS = {
  consultations: {
    tab: "feature_record.medical_record.consultations",
    entriesOf: ({ consultations = [] }: Lists): RecordEntry[] => consultations,
  },
  treatments: {
    tab: "feature_record.medical_record.treatments",
    entriesOf: ({ medicationRequests = [], visionPrescriptions = [] }: Lists): RecordEntry[] => [
      ...medicationRequests,
      ...visionPrescriptions,
    ],
  },
  tests: {
    tab: "feature_record.medical_record.tests",
    entriesOf: ({ labRequests = [], imaging = [] }: Lists): RecordEntry[] => [...labRequests, ...imaging],
  },
} as const;

type RecordSection = keyof typeof RECORD_SECTIONS;

export const isRecordSection = (section: string | undefined): section is RecordSection =>
  section !== undefined && Object.hasOwn(RECORD_SECTIONS, section);

const ENTRY_PATHS: Partial<Record<FhirResource["resourceType"], EntryPath>> = {
  Encounter: "consultations",
  Coverage: "coverages",
  MedicationRequest: "medication-requests",
  VisionPrescription: "vision-prescriptions",
  ServiceRequest: "tests",
};

/** Where an entry is read by itself. */
export const entryPathOf = ({ resourceType }: FhirResource) => ENTRY_PATHS[resourceType];

/** Newest first. One without a date can't be old news, so it comes before the others. */
const newestFirst = <T>(items: readonly T[], dateOf: (item: T) => string | undefined): T[] => {
  const now = Date.now();
  const timeOf = (item: T) => Date.parse(dateOf(item) ?? "") || now;
  return [...items].sort((a, b) => timeOf(b) - timeOf(a));
};

export const finishedConsultations = ({ consultations = [] }: Lists) =>
  newestFirst(
    consultations.filter(({ status }) => status === "finished"),
    ({ period }) => period?.start,
  );

/** Also what was stopped for a reason or must not be given: the summary lists current medicines alone. */
const isPastTreatment = (treatment: TreatmentOrder) =>
  isForbidden(treatment) || ["completed", "stopped"].includes(getTreatmentStatus(treatment));

/** With the reported medicines that nobody takes at present. */
export const completedTreatments = (data: Lists) =>
  newestFirst<TreatmentOrder>(
    [
      ...[...(data.medicationRequests ?? []), ...(data.visionPrescriptions ?? [])].filter(isPastTreatment),
      ...reportedMedicines(data).filter((medicine) => !isTaken(medicine)),
    ],
    (treatment) =>
      treatment.resourceType === "MedicationRequest" ? treatment.authoredOn : treatment.created,
  );

export const completedTests = (data: Lists) =>
  newestFirst(
    [...(data.labRequests ?? []), ...(data.imaging ?? []), ...reportedTests(data)].filter(
      (test) => getTestStatus(test) === "completed",
    ),
    ({ authoredOn }) => authoredOn,
  );
