/*
 * Gathers a facility's agenda: appointments, tasks, roles, patients and the times still free. The
 * role references come first because the dashboard's address is built from them; the patients load
 * alongside the dashboard. Its slots are then cut to today and later, joined to their schedules,
 * split into pieces and compared role by role with the appointments. Nothing is caught here, so a
 * failed request rejects the whole call.
 */
import dayjs from "dayjs";
import type { Appointment, Patient, PractitionerRole, Reference, Schedule, Slot, Task } from "fhir/r4";
import type { FhirStateSync } from "#/core/FhirStateSync";
import { generalActions } from "#/core/stores";
import { getReferenceString } from "#/fhir/references";
import { splitSlot } from "#/fhir/slots";
import { getEhrPatients } from "./facilityData";
import { getEhrRoles } from "./practitionerRoles";

interface Dashboard {
  tasks: Task[];
  roles: PractitionerRole[];
  appointments: Appointment[];
  allSlots: Slot[];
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
  const roleReferences = await agendaRoles(fhirSync);
  const [dashboard, patients] = await Promise.all([
    fhirSync.get<Dashboard>(`ehr/dashboard?role=${roleReferences.join(",")}`),
    getEhrPatients(fhirSync),
  ]);
  const { appointments, tasks, roles, allSlots } = dashboard;

  const today = dayjs();
  // Compared by day, not by hour: at noon a slot from 9:00 this morning still stays, one from
  // yesterday goes.
  const upcoming = allSlots.filter(({ start }) => !dayjs(start).isBefore(today, "day"));
  const schedules = await schedulesOf(fhirSync, dashboard.schedules, upcoming);
  // A slot whose schedule isn't found is dropped, as only the schedule's actors tell which role it
  // belongs to.
  const scheduled = upcoming.flatMap((slot): ScheduledSlot[] => {
    const resource = schedules.get(slot.schedule.reference ?? "");
    return resource ? [{ ...slot, schedule: { ...slot.schedule, resource } }] : [];
  });

  // Each role is checked against its own appointments alone, so a booking at 9:00 with one role
  // leaves another role's 9:00 free.
  const slots = roleReferences.flatMap((role) =>
    freePieces(
      scheduled.filter(({ schedule }) =>
        schedule.resource?.actor.some(({ reference }) => reference === role),
      ),
      appointments.filter(({ participant }) => participant.some(({ actor }) => actor?.reference === role)),
    ),
  );
  return { appointments, slots: latestFirst(slots), tasks, roles, patients: patients ?? [] };
}

/** A doctor sees their own agenda, everybody else the whole facility's. */
async function agendaRoles(fhirSync: FhirStateSync): Promise<string[]> {
  const references = generalActions.isUserDoctor()
    ? [generalActions.getUserRole()?.reference]
    : ((await getEhrRoles(fhirSync)) ?? []).map(getReferenceString);
  return references.filter((reference) => !!reference) as string[];
}

/**
 * Schedules sent with the dashboard, even an empty list, spare the reads. Otherwise each distinct
 * reference is read once, and those without a result stay out of the map.
 */
async function schedulesOf(fhirSync: FhirStateSync, known: Schedule[] | undefined, slots: Slot[]) {
  if (known) return new Map(known.map((schedule) => [getReferenceString(schedule), schedule]));
  const references = [...new Set(slots.flatMap(({ schedule }) => schedule.reference ?? []))];
  const read = await Promise.all(
    references.map(async (reference) => {
      const schedule = await fhirSync.readReference<Schedule>({ reference });
      return schedule ? [[reference, schedule] as const] : [];
    }),
  );
  return new Map(read.flat());
}

/**
 * Compares moments, not their spelling, so equal times with different offsets match. A missing
 * time becomes NaN, which equals no real start.
 */
const instant = (time: string | undefined) => Date.parse(time ?? "");

/** One role's bookable times: each start once, and none that an appointment holds. */
function freePieces(slots: Slot[], appointments: Appointment[]): Slot[] {
  // The set also takes in each start that is kept. With half-hour pieces, slots of 9:00–10:30 and
  // 10:00–11:00 therefore offer 10:00 once, from whichever slot comes first.
  const taken = new Set(appointments.map(({ start }) => instant(start)));
  return slots.flatMap(splitSlot).filter(({ start }) => {
    if (taken.has(instant(start))) return false;
    taken.add(instant(start));
    return true;
  });
}

/** Roles can share a slot, whose pieces are then offered once. */
function latestFirst(pieces: Slot[]): Slot[] {
  // Pieces of one slot share its id, so the start has to be part of the key. A Map keeps insertion
  // order, which carries the sorting over to the result.
  const byIdAndStart = new Map<string, Slot>();
  for (const piece of [...pieces].sort((a, b) => instant(b.start) - instant(a.start))) {
    const key = `${piece.id}|${instant(piece.start)}`;
    if (!byIdAndStart.has(key)) byIdAndStart.set(key, piece);
  }
  return [...byIdAndStart.values()];
}
