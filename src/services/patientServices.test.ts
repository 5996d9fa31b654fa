/*
 * Tests the patient services without a server. Each service takes its `get` or `mutate` from a
 * context argument, so the tests hand in small fakes: one answers from a table of paths, the other
 * records what is written. Tests of offline behaviour first fill the queue with `enqueue` or the
 * cache with `cacheGet`, then read through the service and check how the two are laid over the
 * server's answer. Toasts are mocked, because a toast is how `fetch` reports a failure.
 */
import type { Slot } from "fhir/r4";
import Toast from "react-native-toast-message";
import { enqueue } from "#/core/offlineQueue";
import { cacheGet } from "#/core/stores";
import { isAdultBirthDate } from "#/fhir/adulthood";
import { appointmentsService } from "./appointmentsService";
import { facilityDoctorOptions } from "./directoryService";
import { fetch } from "./fetch";
import { guardianshipErrorKey } from "./guardianship";
import { patientEndpoints } from "./patientEndpoints";
import { recordsService } from "./recordsService";
import { applyConsentSwitch, revokeInput, sharingService, visibleSharingFacilities } from "./sharingService";
import { treatmentsService } from "./treatmentsService";

// Jest hoists this call above the imports, so the modules under test get the mock as well.
// `__esModule` makes their default import resolve to the object under `default`.
jest.mock("react-native-toast-message", () => ({ __esModule: true, default: { show: jest.fn() } }));

/** A server that answers each path with what the test gives it and refuses the others. */
function serverWith(answers: Record<string, unknown>) {
  // Paths in the order of asking, refused ones included, because a path is noted before it is
  // looked up.
  const asked: string[] = [];
  const get = async <T>(path: string): Promise<T> => {
    asked.push(path);
    // `in` rather than a truth test, so that a path can be answered with `null`. The error carries
    // no `status`, which sets it apart from a refusal that the server itself has given.
    if (!(path in answers)) throw new Error(`Not found: ${path}`);
    return answers[path] as T;
  };
  return { get, asked };
}

/**
 * Keeps the arguments of each call as one array. An argument that is passed as undefined still
 * counts towards its length, so comparing whole calls also checks how many arguments were passed.
 */
function recordingWrites() {
  const writes: unknown[][] = [];
  const mutate = async <T>(...write: unknown[]): Promise<T> => {
    writes.push(write);
    return {} as T;
  };
  return { mutate, writes };
}

// The toast mock is shared by the whole file, so its calls are forgotten before each test;
// otherwise the counts below would include earlier ones. `fetch` logs the failures that are
// provoked here, hence the silent `console.error`.
beforeEach(() => {
  jest.mocked(Toast.show).mockClear();
  jest.spyOn(console, "error").mockImplementation(() => undefined);
});

afterEach(() => jest.restoreAllMocks());

describe("fetch", () => {
  test("gives the reply and tells the screen about it, an empty list included", async () => {
    const onResult = jest.fn();
    // An empty array is truthy, so it passes the check before `onResult`.
    expect(await fetch(async () => [], onResult)).toEqual([]);
    expect(onResult).toHaveBeenCalledWith([]);
    expect(Toast.show).not.toHaveBeenCalled();
  });

  test("an empty reply is no failure, and nothing to tell", async () => {
    const onResult = jest.fn();
    // `undefined` comes through unchanged and stays distinct from `false`, which stands for a
    // failure.
    expect(await fetch(async () => undefined, onResult)).toBeUndefined();
    expect(onResult).not.toHaveBeenCalled();
    expect(Toast.show).not.toHaveBeenCalled();
  });

  // Throws at once instead of returning a rejected promise. As the request it fails inside the
  // `try` before there is anything to await, as `onResult` after the reply has come; the same
  // `catch` takes both.
  const fail = () => {
    throw new Error("no");
  };
  test.each([
    ["the request", fail, undefined],
    ["the screen's own handling", async () => "reply", fail],
  ])("shows one toast when %s fails", async (_, request, onResult) => {
    // In the second row the request itself succeeded, yet the answer is `false`, since the screen
    // couldn't use the reply.
    expect(await fetch(request as () => Promise<string>, onResult)).toBe(false);
    expect(Toast.show).toHaveBeenCalledTimes(1);
    expect(Toast.show).toHaveBeenCalledWith(expect.objectContaining({ type: "error" }));
  });
});

test("ids are encoded wherever they stand in an address", () => {
  expect(patientEndpoints.reviews.byPractitioner("a/b")).toBe("patient/reviews?practitioner=a%2Fb");
  expect(patientEndpoints.sharing.forPatient("a b")).toBe("patient/sharing?patientId=a%20b");
  expect(patientEndpoints.sharing.forPatient("")).toBe("patient/sharing");
  expect(patientEndpoints.appointments.byId("a/b")).toBe("patient/appointments/a%2Fb");
});

test("an appointment can be moved to future times only, each offered once", async () => {
  // The clock stands at 09:00, so that "future" means the same at each run.
  jest.useFakeTimers({ now: new Date("2030-01-01T09:00:00Z") });
  const slot = (id: string, start: string, end: string) =>
    ({ resourceType: "Slot", id, status: "free", schedule: {}, start, end }) as Slot;
  const server = serverWith({
    "patient/appointments/1/slots": [
      slot("morning", "2030-01-01T08:30:00Z", "2030-01-01T10:00:00Z"),
      slot("overlapping", "2030-01-01T09:30:00Z", "2030-01-01T10:30:00Z"),
    ],
  });
  const pieces = await appointmentsService.getAppointmentSlots(server)("1");
  // The 08:30 and 09:00 starts are gone: the one is past, the other is the present moment. 09:30
  // lies in both slots and is offered once, under the first, which leaves 10:00 to the second.
  expect(pieces?.map(({ id, start }) => [id, start])).toEqual([
    ["morning", "2030-01-01T09:30:00.000Z"],
    ["overlapping", "2030-01-01T10:00:00.000Z"],
  ]);
  expect(await appointmentsService.getAppointmentSlots(undefined)("1")).toBeUndefined();
  // `restoreAllMocks` doesn't bring back the real clock; without this line the following tests
  // would run on the fake one.
  jest.useRealTimers();
});

test("doctors are offered by facility; rows that can't be chosen are left out", () => {
  const role = { resourceType: "PractitionerRole", id: "r1" } as const;
  const practitioner = { resourceType: "Practitioner", id: "p1" } as const;
  // The role in the second row has no id to be listed under, so `f2` gets no entry at all. The
  // doctor is found by reference, `Practitioner/p1`.
  expect(
    facilityDoctorOptions([
      { facility: "f1", role, practitioner },
      { facility: "f2", role: { resourceType: "PractitionerRole" }, practitioner },
    ]),
  ).toEqual({
    physicianOptionsByProvider: { f1: { r1: role } },
    physicianByReference: { "Practitioner/p1": practitioner },
  });
  expect(facilityDoctorOptions(undefined)).toEqual({
    physicianOptionsByProvider: {},
    physicianByReference: {},
  });
});

test("only filled-in filters are sent, encoded", async () => {
  const server = serverWith({
    "patient/records": "all",
    "patient/records?gender=female%2Cmale&birthdateStart=2000-01-01": "some",
  });
  const search = recordsService.searchRecords(server);
  // The fake server knows only the exact address. The empty `search` has to vanish, the comma has
  // to become `%2C`, and the parameters keep the order of the filter object.
  expect(await search({ search: "", gender: "female,male", birthdateStart: "2000-01-01" })).toBe("some");
  // With no filter left there is no trailing `?` either.
  expect(await search({ gender: undefined })).toBe("all");
});

test("a treatment of unknown kind is looked for among both", async () => {
  const server = serverWith({ "patient/vision-prescriptions/7": "glasses" });
  expect(await recordsService.readTreatment(server)("7")).toBe("glasses");
  // The medication request is tried first, and only its failure leads to the vision prescription.
  expect(server.asked).toEqual(["patient/medication-requests/7", "patient/vision-prescriptions/7"]);
  // A named type is final: the id exists as a vision prescription, but that isn't tried.
  await expect(recordsService.readTreatment(server)("7", "MedicationRequest")).rejects.toThrow("Not found");
});

test("an intake is posted with its time, if it has one", async () => {
  const { mutate, writes } = recordingWrites();
  await treatmentsService.addIntake({ mutate })("a/b");
  await treatmentsService.addIntake({ mutate })("1", "2030-01-01T08:00:00Z");
  // Without a time the body is an empty object, not a missing one.
  expect(writes).toEqual([
    ["patient/treatments/a%2Fb/intakes", "POST", {}],
    ["patient/treatments/1/intakes", "POST", { effectiveDateTime: "2030-01-01T08:00:00Z" }],
  ]);
});

// The limit is the 18th birthday: one millisecond before it the answer is still no. Somebody born
// on 29 February comes of age on 1 March when the year has no such day, as in 2018. A missing or
// unreadable date counts as not of age.
test.each([
  ["2000-01-01", "2018-01-01T00:00:00.000Z", true],
  ["2000-01-01", "2017-12-31T23:59:59.999Z", false],
  ["2000-02-29", "2018-02-28T12:00:00Z", false],
  ["2000-02-29", "2018-03-01T12:00:00Z", true],
  ["", "2018-01-01T00:00:00Z", false],
  [undefined, "2018-01-01T00:00:00Z", false],
  ["soon", "2018-01-01T00:00:00Z", false],
])("somebody born on %s is of age at %s: %s", (birthDate, now, expected) => {
  expect(isAdultBirthDate(birthDate, new Date(now))).toBe(expected);
});

test("an unknown refusal of a guardianship gets the general text", () => {
  expect(guardianshipErrorKey("unknown_facility")).toBe(
    "feature_record.dependent_add.guardianship.facility.error_unknown",
  );
  // `constructor` would be found on a plain object through its prototype; the `Map` knows only its
  // own keys.
  expect(guardianshipErrorKey("constructor")).toBe("unexpected_error");
  expect(guardianshipErrorKey()).toBe("unexpected_error");
});

test("doses that were read before are shown beside those that wait when the server fails", async () => {
  const taken = (time: string) => ({ effectiveDateTime: `2030-01-01T${time}:00.000Z` });
  cacheGet("patient/treatments/t/intakes", { intakes: [{ id: "1", ...taken("08:00") }] });
  await enqueue({ method: "POST", url: "patient/treatments/t/intakes", body: taken("20:00") });
  const { intakes } = await treatmentsService.getIntakes(serverWith({}))("t");
  // The waiting dose of 20:00 comes before the cached one of 08:00, so the order is latest first.
  // `toMatchObject` allows further fields, such as the id.
  expect(intakes).toMatchObject([taken("20:00"), taken("08:00")]);
});

describe("sharing", () => {
  const facility = { tenantId: "t", enrolled: true, appointment: false, authorized: false, excluded: false };

  test("lists the directory's facilities and those that the user decided on", () => {
    const rows = [
      { ...facility, tenantId: "listed", name: "Clinic" },
      { ...facility, tenantId: "unlisted", name: "Elsewhere" },
      { ...facility, tenantId: "unnamed" },
      { ...facility, tenantId: "excluded", name: "Elsewhere", excluded: true },
    ];
    // The directory entry without a name must not match the unnamed facility. "Elsewhere" isn't
    // listed, so of the two so called only the excluded one stays.
    const shown = visibleSharingFacilities(rows, [{ name: "Clinic" }, { name: undefined }]);
    expect(shown.map(({ tenantId }) => tenantId)).toEqual(["listed", "excluded"]);
    expect(visibleSharingFacilities(rows)).toBe(rows);
  });

  test("withdrawing an authorisation leaves the rest as it is", () => {
    // Both occurrences of `a` go. The exclusions aren't part of the change, since a list that is
    // named there would be written.
    expect(revokeInput({ active: true, authorized: ["a", "b", "a"], exclusions: ["c"] }, "a")).toEqual({
      active: true,
      authorized: ["b"],
    });
  });

  test("a list changed on an outdated screen doesn't turn the sharing on again", async () => {
    const { mutate, writes } = recordingWrites();
    await sharingService.write({ mutate })({ patientId: "p1", active: true, exclusions: ["a"] });
    await sharingService.write({ mutate })({ patientId: "p1", active: true });
    // The first write loses its `active` because it brings a list; the second has no list and
    // keeps it.
    expect(writes.map(([, , body]) => body)).toEqual([
      { patientId: "p1", exclusions: ["a"] },
      { patientId: "p1", active: true },
    ]);
  });

  test("a choice about the own record that waits says nothing of a child's", async () => {
    await enqueue({ method: "PUT", url: "patient/sharing", body: { active: false } });
    const state = (patientId: string) => ({
      patientId,
      active: true,
      exclusions: [],
      authorized: [],
      facilities: [],
    });
    const answers = { "patient/sharing": state("own"), "patient/sharing?patientId=child": state("child") };
    const read = sharingService.read(serverWith(answers));
    // The queued body names no patient, which matches a read without an id although the reply
    // calls the patient "own". For the child neither the id asked for nor the stored one is
    // undefined, so the choice is passed over.
    expect([(await read()).active, (await read("child")).active]).toEqual([false, true]);
  });

  test("a facility whose authorisation is withdrawn without a connection isn't shown as one that may read", async () => {
    const row = { appointment: false, authorized: true, excluded: false };
    const facilities = [
      { ...row, tenantId: "a", enrolled: false },
      { ...row, tenantId: "b", enrolled: true },
    ];
    const state = { patientId: "own", active: true, exclusions: [], authorized: ["a", "b"], facilities };
    const body = { authorized: [] };
    await enqueue({ method: "PUT", url: "patient/sharing", before: { authorized: ["a", "b"] }, body });
    const shown = await sharingService.read(serverWith({ "patient/sharing": state }))();
    // The empty list in the waiting write still counts as a change, so both lose their
    // authorisation. Then `a` has no tie left and drops out, while `b` stays because the patient
    // is enrolled there.
    expect(shown.facilities).toEqual([{ ...row, tenantId: "b", enrolled: true, authorized: false }]);
  });

  test("no requests read as an empty list", async () => {
    expect(await sharingService.requests(serverWith({ "patient/sharing/requests": null }))()).toEqual([]);
  });

  test("the switch follows the consent that was given, and only then", async () => {
    const { mutate, writes } = recordingWrites();
    const consent = { url: "consent-authorization-2" };
    await applyConsentSwitch({ mutate })({ extension: [{ ...consent, valueBoolean: false }] });
    await applyConsentSwitch({ mutate })({ extension: [consent] });
    await applyConsentSwitch({ mutate })(undefined);
    // One write from three calls: an extension without a value and a missing profile give no
    // choice to carry over. `false` is a choice and is sent.
    expect(writes).toEqual([["patient/sharing", "PUT", { active: false }, { keepsTrying: true }]]);

    const refuse = () => Promise.reject(new Error("offline"));
    // Passes by not throwing: the rejected write has to be caught within `applyConsentSwitch`.
    await applyConsentSwitch({ mutate: refuse })({ extension: [{ ...consent, valueBoolean: true }] });
  });
});

test("a doctor of the directory can be looked up without a connection, but not after a refusal", async () => {
  const { get } = serverWith({ "patient/directory/doctors": [{ id: "d1", active: true }] });
  const find = (error: Error) =>
    appointmentsService.getDoctor({ get, readResource: () => Promise.reject(error) })("d1");
  // An error without a `status` counts as no answer, so the doctor is taken from the directory's
  // list.
  expect(await find(new Error("Offline"))).toEqual({ id: "d1", active: true });
  const refusal = Object.assign(new Error("Not found"), { status: 404 });
  // The list holds `d1` here too, but a 404 is an answer, and the very same error is passed on.
  await expect(find(refusal)).rejects.toBe(refusal);
});
