import type {
  Attachment,
  Coverage,
  Encounter,
  FhirResource,
  MedicationDispense,
  MedicationRequest,
  Patient,
  ServiceRequest,
  VisionPrescription,
} from "fhir/r4";
import type { PatientRecord } from "#/fhir/patientRecord";
import { withAllParties } from "#/fhir/recordParties";
import type { UserProfile } from "#/fhir/userProfile";
import { patientEndpoints } from "./patientEndpoints";
import type { CanGet, CanMutate } from "./requestContext";

interface RecordList {
  data: Patient[];
  total: number;
  /** More records matched than were returned. */
  overflow: boolean;
}

export interface RecordFilters {
  search?: string;
  /** Codes joined by commas. */
  gender?: string;
  /** Practitioner ids joined by commas. */
  practitioner?: string;
  /** "YYYY-MM-DD", like the end. */
  birthdateStart?: string;
  birthdateEnd?: string;
}

/** Either a code is sent to a phone, or the user declares what makes them the guardian. */
export type GuardianshipRequest =
  | { phoneNumber: string; relationship?: string }
  | {
      type: "legal-guardian" | "mandate" | "family-carer";
      /** Tenant id of a facility that knows the patient. */
      facility: string;
      relationship?: string;
      document?: Attachment;
    };

/** Part of a record's address under which one of its entries is read. */
export type RecordSection =
  "consultations" | "coverages" | "medication-requests" | "tests" | "vision-prescriptions";

/** What adding or removing a record gives: the user's profile then lists other dependents. */
export interface RecordWriteReply {
  /** The new record. */
  record?: Patient;
  user: UserProfile;
}

export type Treatment = MedicationRequest | VisionPrescription;

const { records, consultations, coverages, tests, medicationRequests, visionPrescriptions } =
  patientEndpoints;

/** Records that the user may act for: their own and their dependents'. */
export const recordsService = {
  getRecords: (context: CanGet) => async (): Promise<Patient[] | undefined> =>
    (await context.get<RecordList | undefined>(records.list))?.data,

  searchRecords: (context: CanGet) => (filters: RecordFilters) =>
    context.get<RecordList>(records.list + filterQuery(filters)),

  getSelf: (context: CanGet) => async () => withAllParties(await context.get<PatientRecord>(records.me)),

  /** A record that is closed to the user is refused. */
  readRecord: (context: CanGet) => async (id: string) =>
    withAllParties(await context.get<PatientRecord>(records.byId(id))),

  readEntry:
    (context: CanGet) =>
    <T extends FhirResource>(recordId: string, section: RecordSection, entryId: string) =>
      context.get<T>(records.entry(recordId, section, entryId)),

  /** Stores what the user changed of the record as it was `before`, and leaves the rest to others. */
  update: (context: CanMutate) => (patient: Patient, before: Patient) =>
    context.mutate<Patient>(records.list, "PUT", patient, { before }),

  create: (context: CanMutate) => (patient: Patient) =>
    context.mutate<RecordWriteReply>(records.list, "POST", patient),

  /** Needs a connection. */
  remove: (context: CanMutate) => (id: string) =>
    context.mutate<RecordWriteReply | undefined>(records.byId(id), "DELETE"),

  requestGuardianship: (context: CanMutate) => (patientId: string, request: GuardianshipRequest) =>
    context.mutate<unknown>(records.guardianship(patientId), "POST", request),

  /** The status "granted" means that the guardianship is in force; the user's profile then says so too. */
  verifyGuardianship: (context: CanMutate) => (patientId: string, code: string) =>
    context.mutate<{ status: string; user?: UserProfile }>(records.guardianshipCode(patientId), "POST", {
      code,
    }),

  getConsultations: (context: CanGet) => () => context.get<Encounter[]>(consultations.list),

  getCoverages: (context: CanGet) => () => context.get<Coverage[]>(coverages.list),

  readCoverage: (context: CanGet) => (id: string) => context.get<Coverage>(coverages.byId(id)),

  createCoverage: (context: CanMutate) => (coverage: Coverage) =>
    context.mutate<Coverage>(coverages.list, "POST", coverage),

  getTests: (context: CanGet) => () => context.get<ServiceRequest[]>(tests.list),

  readTest: (context: CanGet) => (id: string) => context.get<ServiceRequest>(tests.byId(id)),

  updateTest: (context: CanMutate) => (test: ServiceRequest) =>
    context.mutate<ServiceRequest>(tests.list, "PUT", test),

  getTreatments: (context: CanGet) => () => context.get<Treatment[]>(medicationRequests.list),

  /** Without a known type the id may be that of either kind of treatment. */
  readTreatment:
    (context: CanGet) =>
    async (id: string, type?: string): Promise<Treatment> => {
      const readMedication = () => context.get<MedicationRequest>(medicationRequests.byId(id));
      const readVision = () => context.get<VisionPrescription>(visionPrescriptions.byId(id));
      if (type === "VisionPrescription") return readVision();
      if (type === "MedicationRequest") return readMedication();
      return readMedication().catch(readVision);
    },

  updateTreatment:
    (context: CanMutate) =>
    <T extends Treatment>(treatment: T) => {
      const isVision = treatment.resourceType === "VisionPrescription";
      return context.mutate<T>((isVision ? visionPrescriptions : medicationRequests).list, "PUT", treatment);
    },

  getDispenses: (context: CanGet) => (medicationRequestId: string) =>
    context.get<MedicationDispense[]>(medicationRequests.dispenses(medicationRequestId)),
};

function filterQuery(filters: RecordFilters): string {
  const present = Object.entries(filters).filter(([, value]) => value);
  const query = present.map((pair) => pair.map(encodeURIComponent).join("=")).join("&");
  return query && `?${query}`;
}
