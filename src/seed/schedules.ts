/*
 * Builds the sample schedules, each a time span booked for the whole staff. A table of
 * practitioner and role numbers is flattened into one list of references, and a small builder
 * attaches that list to a row's id, start and end. One row passes a list of its own, in which some
 * practitioners are replaced.
 */
import type { Reference, Schedule } from "fhir/r4";
import { reference } from "./elements";

/** The doctors and administrators with the role in which each is booked. */
const STAFF: [practitioner: string, role: string][] = [
  ["001", "001"],
  ["002", "002"],
  ["003", "003"],
  ["004", "004"],
  ["005", "005"],
  ["006", "006"],
  ["007", "100"],
  ["008", "008"],
  ["100", "024"],
  ["101", "025"],
  ["102", "026"],
  ["013", "020"],
  ["014", "021"],
  ["015", "010"],
  ["016", "023"],
  ["017", "101"],
  ["018", "019"],
  ["019", "015"],
  ["020", "016"],
];

/**
 * The two numbers often differ, as in "007" with role "100", so neither can be worked out from the
 * other.
 */
const pair = (practitioner: string, role: string): Reference[] => [
  reference(`Practitioner/practitioner-${practitioner}`),
  reference(`PractitionerRole/practitionerrole-${role}`),
];

/**
 * flatMap keeps the list flat: 19 staff rows become 38 references, each practitioner directly
 * followed by the role.
 */
const ACTORS = STAFF.flatMap(([practitioner, role]) => pair(practitioner, role));

/** One practitioner stands in for two colleagues, in their roles. */
const ACTORS_OF_MARCH_27 = STAFF.flatMap(([practitioner, role]) =>
  pair(["101", "102"].includes(practitioner) ? "100" : practitioner, role),
);

/**
 * Without an actor argument a schedule gets the ACTORS array itself, not a copy, so changing it
 * through one schedule changes it for all that share it.
 */
function schedule(number: string, start: string, end: string, actor = ACTORS): Schedule {
  return {
    actor,
    resourceType: "Schedule",
    active: true,
    id: `schedule-${number}`,
    planningHorizon: { start, end },
  };
}

/**
 * Rows aren't sorted by date, and spans may overlap: 021 and 028 both start on 2025-03-13 at
 * 10:05. The times carry no zone.
 */
export const SCHEDULES: Schedule[] = [
  schedule("001", "2025-02-17T09:15", "2025-02-17T09:30"),
  schedule("002", "2025-02-28T16:15", "2025-02-28T17:15"),
  schedule("003", "2025-03-05T11:15", "2025-03-05T14:15"),
  schedule("004", "2025-03-27T14:15", "2025-03-27T15:15", ACTORS_OF_MARCH_27),
  schedule("005", "2025-08-01T15:15", "2025-08-01T17:45"),
  schedule("006", "2024-12-24T15:15", "2024-12-24T16:30"),
  schedule("007", "2025-05-10T10:00", "2025-05-10T15:30"),
  schedule("008", "2025-06-30T08:15", "2025-06-30T10:30"),
  schedule("009", "2025-07-27T08:15", "2025-07-27T09:30"),
  schedule("010", "2025-08-19T13:15", "2025-08-19T14:30"),
  schedule("011", "2025-09-12T13:15", "2025-09-12T17:50"),
  schedule("012", "2025-05-05T09:15", "2025-05-05T16:15"),
  schedule("013", "2025-05-21T11:15", "2025-05-21T15:30"),
  schedule("014", "2025-06-15T12:15", "2025-06-15T15:30"),
  schedule("015", "2025-11-30T12:15", "2025-11-30T18:15"),
  schedule("016", "2025-09-30T14:15", "2025-09-30T17:15"),
  schedule("017", "2025-12-15T10:05", "2025-12-15T16:15"),
  schedule("018", "2025-11-03T14:15", "2025-11-03T18:15"),
  schedule("019", "2025-10-26T10:05", "2025-10-26T14:15"),
  schedule("020", "2025-03-09T10:05", "2025-03-09T13:15"),
  schedule("021", "2025-03-13T10:05", "2025-03-13T15:15"),
  schedule("022", "2025-03-26T10:05", "2025-03-26T16:15"),
  schedule("023", "2025-04-30T10:05", "2025-04-30T16:15"),
  schedule("024", "2025-08-19T10:05", "2025-08-19T14:15"),
  schedule("025", "2025-05-15T10:05", "2025-05-15T15:15"),
  schedule("026", "2025-06-09T10:05", "2025-06-09T16:15"),
  schedule("027", "2025-07-09T10:05", "2025-07-09T15:15"),
  schedule("028", "2025-03-13T10:05", "2025-03-13T13:15"),
];
