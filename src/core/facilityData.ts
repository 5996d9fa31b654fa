/*
 * Reads what the staff's screens show: one patient's record, the lists of patients and
 * departments, and the agenda with its bookable times. The exported functions that ask the server
 * take an optional data service and give an empty record or undefined without one. A record is
 * built from a single table of searches, which also fixes the names of its lists. The agenda is
 * built in steps that depend on each other: roles, dashboard, schedules, then slots cut into
 * pieces and stripped of taken times. Only the coverage search is synchronous, as it looks through
 * the local store.
 */
import dayjs from "dayjs";
import type {
  AllergyIntolerance,
  Appointment,
  CarePlan,
  Condition,
  Coverage,
  Encounter,
  FamilyMemberHistory,
  FhirResource,
  Immunization,
  MedicationRequest,
  Observation,
  Organization,
  Patient,
  PractitionerRole,
  Procedure,
  Reference,
  Schedule,
  ServiceRequest,
  Slot,
  Task,
  VisionPrescription,
} from "fhir/r4";
import { SERVICE_REQUEST } from "#/fhir/constants";
import { getReferenceString } from "#/fhir/helpers";
import { resourceIdentifier } from "#/fhir/identifiers";
import { splitSlot } from "#/fhir/slots";
import type { FhirStateSync } from "./FhirStateSync";
import { getEhrRoles } from "./practitionerRoles";
import { showUnexpectedError } from "./showUnexpectedError";
import { general$, generalActions, getResources } from "./stores";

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
}

export interface PatientRecord {
  patient: Patient;
  data: PatientRecordData;
}

type RecordSearch = [type: FhirResource["resourceType"], params?: Record<string, string>];

/**
 * The Record type demands a search for each list, so a list added to PatientRecordData doesn't
 * compile until it has one here.
 */
const RECORD_SEARCHES: Record<keyof PatientRecordData, RecordSearch> = {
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
    if (!fhirSync) return recordOf(() => []);
    const names = Object.keys(RECORD_SEARCHES) as (keyof PatientRecordData)[];
    try {
      // Promise.all keeps the order of the names, whichever answer comes first, and the lookup by
      // index below relies on that: "carePlans" is the second name and takes lists[1]. The first
      // failed search rejects the whole, so the notice appears once even if several fail.
      const lists = await Promise.all(
        names.map((name) => {
          const [type, params] = RECORD_SEARCHES[name];
          return fhirSync.searchResources(type, { patient: patientId, ...params });
        }),
      );
      return recordOf((name) => lists[names.indexOf(name)]);
    } catch {
      showUnexpectedError();
      return recordOf(() => []);
    }
  };

/**
 * Goes through the table's keys, so no list is ever missing from a record. The cast is needed
 * because Object.fromEntries forgets which key has which type; the compiler therefore doesn't
 * notice a wrong resource type in the table.
 */
function recordOf(listOf: (name: keyof PatientRecordData) => FhirResource[]): PatientRecordData {
  const names = Object.keys(RECORD_SEARCHES) as (keyof PatientRecordData)[];
  return Object.fromEntries(names.map((name) => [name, listOf(name)])) as unknown as PatientRecordData;
}

export async function getEhrPatients(fhirSync?: FhirStateSync): Promise<Patient[] | undefined> {
  return fhirSync?.get<Patient[]>("ehr/patients");
}

/** The organizations that are part of the tenant's own. */
export async function getEhrDepartments(fhirSync?: FhirStateSync): Promise<Organization[] | undefined> {
  // Undefined means that the tenant's organization isn't known or couldn't be found; an empty list
  // means that it was found and the search gave no departments.
  const reference = general$.tenantSettings.organization.get();
  if (!fhirSync || !reference) return undefined;
  const organization = await fhirSync.readReference<Organization>(reference);
  if (!organization) return undefined;
  return fhirSync.searchResources<Organization>("Organization", {
    partof: getReferenceString(organization),
    _count: 1000,
  });
}

/**
 * The code is encoded so that a slash or a question mark in it can't change the path. Undefined
 * means that there is no data service, whereas null is an answer.
 */
export const onSearchPatient =
  (fhirSync?: FhirStateSync) =>
  async (code: string): Promise<Patient | null | undefined> =>
    fhirSync?.get<Patient | null>(`ehr/patients/${encodeURIComponent(code)}/search`);

/** A coverage that was noted on this device and that no insurer has numbered yet. */
export function onSearchCoverage(
  patientId: string,
  organizationId: string,
  subscriberId: string,
): Coverage | undefined {
  // All conditions must hold, and references are compared as exact text: "Patient/12" matches, a
  // full URL that ends with it doesn't. The first match is returned.
  return Object.values(getResources("Coverage")).find(
    (coverage) =>
      coverage &&
      !resourceIdentifier(coverage) &&
      coverage.beneficiary?.reference === `Patient/${patientId}` &&
      coverage.subscriberId === subscriberId &&
      coverage.payor?.some(({ reference }) => reference === `Organization/${organizationId}`),
  );
}

interface Dashboard {
  tasks: Task[];
  roles: PractitionerRole[];
  appointments: Appointment[];
  allSlots: Slot[];
  /**
   * Without these, the schedules are read one by one through the references of the slots.
   */
  schedules?: Schedule[];
}

type ScheduledSlot = Slot & { schedule: Reference & { resource?: Schedule } };

export interface EhrAppointmentsData {
  appointments: Appointment[];
  /** Free times, latest first. */
  slots: Slot[];
  tasks: Task[];
  roles: PractitionerRole[];
  patients: Patient[];
}

export async function getEhrAppointmentsData(
  fhirSync?: FhirStateSync,
): Promise<EhrAppointmentsData | undefined> {
  if (!fhirSync) return undefined;
  // The roles come first because the dashboard is asked for by role and the slots are later handed
  // out by role. Without roles the list of free times is empty.
  const roleReferences = await agendaRoles(fhirSync);
  // A failure of either request rejects the whole call; unlike the patient's record, nothing is
  // caught here.
  const [dashboard, patients] = await Promise.all([
    fhirSync.get<Dashboard>(`ehr/dashboard?role=${roleReferences.join(",")}`),
    fhirSync.get<Patient[]>("ehr/patients"),
  ]);
  const { appointments, tasks, roles, allSlots } = dashboard;

  const today = dayjs();
  // Compares days, not times: at 15:00 a slot that began at 08:00 today is still kept, while
  // yesterday's is dropped.
  const upcoming = allSlots.filter(({ start }) => !dayjs(start).isBefore(today, "day"));
  const schedules = await schedulesOf(fhirSync, dashboard.schedules, upcoming);
  // A slot whose schedule wasn't found is dropped, since only the schedule's actors tell which
  // role it belongs to.
  const scheduled = upcoming.flatMap((slot): ScheduledSlot[] => {
    const resource = schedules.get(slot.schedule.reference ?? "");
    return resource ? [{ ...slot, schedule: { ...slot.schedule, resource } }] : [];
  });

  // Each role is matched with its own appointments only. If two roles share a slot at 09:00 and
  // one of them has an appointment then, the other's 09:00 stays free.
  const slots = roleReferences.flatMap((role) =>
    freePieces(
      scheduled.filter(({ schedule }) =>
        schedule.resource?.actor.some(({ reference }) => reference === role),
      ),
      appointments.filter(({ participant }) => participant.some(({ actor }) => actor?.reference === role)),
    ),
  );
  return { appointments, slots: latestFirst(slots), tasks, roles, patients };
}

/** A doctor sees their own agenda, everybody else the whole facility's. */
async function agendaRoles(fhirSync: FhirStateSync): Promise<string[]> {
  // A doctor without a role gives a list with undefined in it, which the filter below turns into
  // an empty one.
  const references = generalActions.isUserDoctor()
    ? [generalActions.getUserRole()?.reference]
    : ((await getEhrRoles(fhirSync)) ?? []).map(getReferenceString);
  return references.filter((reference) => !!reference) as string[];
}

/**
 * Maps reference strings to schedules. A list that came with the dashboard is used even if it is
 * empty; otherwise the Set makes ten slots of one schedule cost a single read.
 */
async function schedulesOf(fhirSync: FhirStateSync, known: Schedule[] | undefined, slots: Slot[]) {
  if (known) return new Map(known.map((schedule) => [getReferenceString(schedule), schedule]));
  const references = [...new Set(slots.flatMap(({ schedule }) => schedule.reference ?? []))];
  const read = await Promise.all(
    references.map(async (reference) => {
      const schedule = await fhirSync.readReference<Schedule>({ reference });
      // The pair is wrapped once more because flat() removes one level: a found schedule leaves
      // its [reference, schedule] pair, a missing one leaves nothing.
      return schedule ? [[reference, schedule] as const] : [];
    }),
  );
  return new Map(read.flat());
}

/**
 * Times are compared as numbers because the same moment can be written in several ways: 09:00Z and
 * 10:00+01:00 on one day give the same value.
 */
const instant = (time: string | undefined) => Date.parse(time ?? "");

/** One role's bookable times: each start once, and none that an appointment holds. */
function freePieces(slots: Slot[], appointments: Appointment[]): Slot[] {
  const taken = new Set(appointments.map(({ start }) => instant(start)));
  return slots.flatMap(splitSlot).filter(({ start }) => {
    if (taken.has(instant(start))) return false;
    // A kept start joins the taken ones, so when two slots both cover 09:00, only the piece of the
    // first is offered.
    taken.add(instant(start));
    return true;
  });
}

/** Roles can share a slot, whose pieces are then offered once. */
function latestFirst(pieces: Slot[]): Slot[] {
  // The map keeps the order of insertion, so the sorted order survives. The start is part of the
  // key so that pieces with the same id but different starts all stay.
  const byIdAndStart = new Map<string, Slot>();
  for (const piece of [...pieces].sort((a, b) => instant(b.start) - instant(a.start))) {
    const key = `${piece.id}|${instant(piece.start)}`;
    if (!byIdAndStart.has(key)) byIdAndStart.set(key, piece);
  }
  return [...byIdAndStart.values()];
}
