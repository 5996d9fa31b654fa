/*
 * Exercises the facility's data functions against hand-made sync objects that hold just the
 * operations a test needs. It covers three promises: a patient's record comes whole or else empty
 * with a notice, simultaneous requests for the roles share one call, and the agenda's free times
 * leave out what is booked, past by a day or someone else's.
 */
import type { Appointment, PractitionerRole, Schedule, Slot } from "fhir/r4";
import Toast from "react-native-toast-message";
import type { FhirStateSync } from "#/core/FhirStateSync";
import { getEhrAppointmentsData } from "./agenda";
import { getPatientEverything } from "./patientEverything";
import { clearEhrRolesCache, getEhrRoles } from "./practitionerRoles";

jest.mock("react-native-toast-message", () => ({ __esModule: true, default: { show: jest.fn() } }));

// The roles are cached in module state and the notice's mock is shared, so without this a test
// could see leftovers of the one before.
beforeEach(() => {
  clearEhrRolesCache();
  jest.clearAllMocks();
});

/**
 * The cast hides what is absent: code that calls an operation not given here fails with a
 * TypeError.
 */
const syncWith = (operations: object) => operations as FhirStateSync;

test("a record of which one list is missing is shown as failed, not as half a record", async () => {
  const searchResources = jest.fn(async (type: string) => [{ resourceType: type }]);
  const record = await getPatientEverything(syncWith({ searchResources }))("p1");
  expect(Object.keys(record)).toHaveLength(19);
  expect(record.allergies).toEqual([{ resourceType: "AllergyIntolerance" }]);
  expect(searchResources).toHaveBeenCalledWith("Observation", {
    patient: "p1",
    "category:ne": "vital-signs",
  });
  expect(Toast.show).not.toHaveBeenCalled();

  // Only the first of the 19 searches fails. The other 18 still answer, so the empty lists
  // expected below prove that their results are discarded.
  searchResources.mockRejectedValueOnce(new Error("no"));
  const failed = await getPatientEverything(syncWith({ searchResources }))("p1");
  expect(Object.values(failed)).toEqual(Array(19).fill([]));
  expect(Toast.show).toHaveBeenCalledTimes(1);
});

test("the facility's roles are asked for once, and again after a failure", async () => {
  const get = jest.fn().mockRejectedValueOnce(new Error("no")).mockResolvedValue([]);
  const fhirSync = syncWith({ get });
  // Both calls are made before the request has settled, so they wait for the same promise and both
  // reject with its error.
  const both = [getEhrRoles(fhirSync), getEhrRoles(fhirSync)];
  await Promise.all(both.map((roles) => expect(roles).rejects.toThrow("no")));
  expect(get).toHaveBeenCalledTimes(1);
  await getEhrRoles(fhirSync);
  await getEhrRoles(fhirSync);
  // One call that failed and one that succeeded: the failure emptied the cache, and the fourth
  // `getEhrRoles` was served from the third's answer.
  expect(get).toHaveBeenCalledTimes(2);
});

test("free times leave out booked ones, yesterday's and other people's", async () => {
  // Noon on 2 January 2030, local time, since months count from 0. The slot that began at 9:00
  // that day is already past but still expected below.
  jest.useFakeTimers({ now: new Date(2030, 0, 2, 12) });
  const at = (day: number, hour: number, minute = 0) => new Date(2030, 0, day, hour, minute).toISOString();
  const role = (id: string) => ({ resourceType: "PractitionerRole", id }) as PractitionerRole;
  const schedule = (id: string, actor: string) =>
    ({ resourceType: "Schedule", id, actor: [{ reference: `PractitionerRole/${actor}` }] }) as Schedule;
  const slot = (id: string, scheduleId: string, start: string, end: string) =>
    ({ resourceType: "Slot", id, schedule: { reference: `Schedule/${scheduleId}` }, start, end }) as Slot;
  const booked = (start: string, actor: string) =>
    ({ start, participant: [{ actor: { reference: `PractitionerRole/${actor}` } }] }) as Appointment;

  const dashboard = {
    tasks: [],
    roles: [],
    schedules: [schedule("own", "12"), schedule("other", "1")],
    allSlots: [
      slot("yesterday", "own", at(1, 9), at(1, 10)),
      slot("today", "own", at(2, 9), at(2, 10, 30)),
      slot("overlap", "own", at(2, 10), at(2, 11)),
      slot("foreign", "other", at(3, 9), at(3, 10)),
    ],
    appointments: [booked(at(2, 9, 30), "12"), booked(at(2, 9), "1")],
  };
  // The dashboard is given only for role 12, the one role that the roles request returns; any
  // other path, such as the patients', gets an empty list.
  const get = async (path: string) => {
    if (path === "ehr/dashboard?role=PractitionerRole/12") return dashboard;
    return path.startsWith("ehr/practitioner-roles") ? [role("12")] : [];
  };
  const data = await getEhrAppointmentsData(syncWith({ get }));
  // The slot of today yields 9:00, 9:30 and 10:00. Role 12 has 9:30 booked, while the booking at
  // 9:00 is role 1's and takes nothing away. The overlapping slot adds only 10:30, its 10:00 being
  // offered already.
  expect(data?.slots.map(({ id, start }) => [id, start])).toEqual([
    ["overlap", at(2, 10, 30)],
    ["today", at(2, 10)],
    ["today", at(2, 9)],
  ]);
  jest.useRealTimers();
});
