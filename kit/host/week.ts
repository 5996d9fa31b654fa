/*
 * Builds a repeatable set of records around the current day. Each one is derived from a running
 * number, `place`, with which `turn` cycles through short lists and `at` finds a time. Since
 * nothing is random, ids can be written out on both sides of a link, as between tasks and
 * appointments or slots and schedules. The clock decides the dates and whether an appointment
 * takes a past or a coming status.
 */
import dayjs from "dayjs";
import type { Appointment, FhirResource, HealthcareService, Schedule, Slot, Task } from "fhir/r4";

/** Doctors of the facility with their roles. */
const DOCTORS = ["004", "005", "006"];
const PATIENTS = ["001", "002", "003"];
const TYPES = ["Check Up", "Emergency", "Follow Up", "Routine"];
const COMPLAINTS = [
  "Fever for three days",
  "Control of the blood pressure",
  "Headache",
  "Pain in the left knee",
];
/**
 * A status listed twice comes up more often: `fulfilled` takes two of five places.
 */
const PAST: Appointment["status"][] = ["fulfilled", "fulfilled", "noshow", "cancelled", "booked"];
const AHEAD: Appointment["status"][] = ["booked", "pending", "booked", "proposed", "arrived"];

/**
 * With seven days from here, appointments run from two days ago to four days ahead.
 */
const FIRST_DAY = -2;
const DAYS = 7;
const APPOINTMENTS = 40;

/**
 * Wraps around: place 4 in a list of three gives index 1. Places must not be negative, and the
 * list must not be empty.
 */
const turn = <T>(list: readonly T[], place: number) => list[place % list.length];
/**
 * Minutes count from 08:00 local time and may exceed 59, as dayjs carries them over: `7 * 60`
 * gives 15:00.
 */
const at = (day: number, minutes: number) =>
  dayjs().startOf("day").add(day, "day").hour(8).minute(minutes).toISOString();
const concept = (text: string) => ({ coding: [{ code: text, display: text }], text });

function appointment(place: number): Appointment {
  const day = FIRST_DAY + (place % DAYS);
  // Each full round of the days moves one hour on, and odd places start at half past. Place 17
  // falls on day -2 + 3 = 1, tomorrow, at 2 * 60 + 30 = 150 minutes, so 10:30. The last place, 39,
  // ends at 14:00, before the free slots begin at 15:00.
  const minutes = Math.floor(place / DAYS) * 60 + (place % 2) * 30;
  const start = at(day, minutes);
  // Depends on the moment of the call: the same place moves from one list to the other once its
  // start has passed.
  const status = turn(dayjs(start).isBefore(dayjs()) ? PAST : AHEAD, place);
  const doctor = turn(DOCTORS, place);
  const type = turn(TYPES, place);
  const isAsked = status === "pending" || status === "proposed";
  return {
    resourceType: "Appointment",
    id: `week-${place}`,
    status,
    start,
    end: at(day, minutes + 30),
    priority: type === "Emergency" ? 1 : 0,
    appointmentType: concept(type),
    reasonCode: [concept(turn(COMPLAINTS, place))],
    participant: [
      {
        actor: { reference: `PractitionerRole/practitionerrole-${doctor}` },
        status: isAsked ? "needs-action" : "accepted",
      },
      { actor: { reference: `Patient/patient-${turn(PATIENTS, place)}` }, status: "accepted" },
    ],
  };
}

/** A specialty whose doctors come from outside. */
const VISITS: HealthcareService = {
  resourceType: "HealthcareService",
  id: "visiting-cardiology",
  active: true,
  name: "Visiting cardiologist",
  specialty: [{ coding: [{ code: "394579002", display: "Cardiology" }] }],
};

/**
 * The slots name a schedule by this id. The horizon ends at 08:00 on day 14, after the last slot,
 * which is on day 13.
 */
const schedule = (doctor: string): Schedule => ({
  resourceType: "Schedule",
  id: `week-${doctor}`,
  active: true,
  actor: [{ reference: `PractitionerRole/practitionerrole-${doctor}` }],
  planningHorizon: { start: at(0, 0), end: at(DAYS * 2, 0) },
});

/** The doctors take turns in the afternoons. */
const slot = (day: number): Slot => ({
  resourceType: "Slot",
  id: `week-${day}`,
  status: "free",
  schedule: { reference: `Schedule/week-${turn(DOCTORS, day)}` },
  start: at(day, 7 * 60),
  end: at(day, 10 * 60),
});

const WORK = [
  ["consultation", "requested"],
  ["laboratory", "in-progress"],
  ["imaging", "completed"],
  ["pharmacy", "on-hold"],
  ["appointment", "accepted"],
] as const satisfies [string, Task["status"]][];

/**
 * Shares its `place` with the appointment in `focus`, so patient and complaint agree with it. That
 * holds while there are no more tasks than appointments, here 12 against 40.
 */
function task(place: number): Task {
  const [type, status] = turn(WORK, place);
  return {
    resourceType: "Task",
    id: `week-${place}`,
    status,
    intent: "order",
    extension: [{ url: "type", valueCodeableConcept: { coding: [{ code: type }] } }],
    description: "start_consultation",
    focus: { reference: `Appointment/week-${place}` },
    for: { reference: `Patient/patient-${turn(PATIENTS, place)}` },
    reasonCode: { text: turn(COMPLAINTS, place) },
    authoredOn: at(-1, place * 10),
    executionPeriod: { start: at(place % 4, 30 * place) },
  };
}

const several = <T>(count: number, make: (place: number) => T) =>
  Array.from({ length: count }, (_, i) => make(i));

/** A busy facility around today: appointments, the doctors' free afternoons, and what waits to be done. */
export const busyWeek = (): FhirResource[] => [
  ...several(APPOINTMENTS, appointment).sort((a, b) => (a.start ?? "").localeCompare(b.start ?? "")),
  ...DOCTORS.map(schedule),
  ...several(DAYS * 2, slot),
  ...several(12, task),
  VISITS,
];
