/*
 * Checks the doctor profile from the pure functions up to the drawn screen: how free times are cut
 * and filtered, how staff edits are saved, how a patient books, and how stored dates become years.
 * The drawn tests hand in their own callbacks and client answers, then wait for real timers to run
 * out. The free-time tests alone hold the clock still, and have to release it again for the
 * others.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import type { Practitioner } from "fhir/r4";
import Toast from "react-native-toast-message";
import { draw } from "#/testing/draw";
import { DoctorProfile } from "./DoctorProfile";
import { firstFreeDay, freeTimes } from "./freeTimes";
import { qualificationEntries, withEntries } from "./qualification";

// Replaces the toast by mocks, so a test can tell whether success was announced; the calls are
// cleared before each test.
jest.mock("react-native-toast-message");
beforeEach(() => jest.clearAllMocks());

/**
 * Waits 20 ms of real time inside act, so that answers and the state changes they cause are drawn
 * before the next check. Under fake timers this would never resolve.
 */
const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 20)));
const slot = (start: string, end: string) =>
  ({
    resourceType: "Slot",
    id: "s",
    status: "free",
    schedule: { reference: "Schedule/1" },
    start,
    end,
  }) as const;

describe("free times", () => {
  // Now lies inside the slot used below, so that part of it has already begun.
  beforeEach(() => jest.useFakeTimers({ now: new Date("2026-03-02T08:30:00Z") }));
  afterEach(() => jest.useRealTimers());

  test("leave out what has begun and what starts with a booking", () => {
    // What begins at 08:00 or 08:30 goes, because a start has to be later than now. The piece at
    // 09:30 goes because a booking has the same start. The booking at 10:10 falls within the piece
    // from 10:00 but doesn't equal its start, so that piece stays, cut short by the slot's end at
    // 10:15.
    const times = freeTimes({
      slots: [slot("2026-03-02T08:00:00Z", "2026-03-02T10:15:00Z")],
      bookedStarts: [Date.parse("2026-03-02T09:30:00Z"), Date.parse("2026-03-02T10:10:00Z")],
    });
    expect(times.map(({ start, end }) => [start.slice(11, 16), end.slice(11, 16)])).toEqual([
      ["09:00", "09:30"],
      ["10:00", "10:15"],
    ]);
    expect(firstFreeDay(times)).toBe("2026-03-02");
    expect(freeTimes()).toEqual([]);
    // The smallest of no starts would be Infinity, which is no day, so an empty list is answered
    // beforehand.
    expect(firstFreeDay([])).toBeUndefined();
  });
});

const doctor: Practitioner = {
  resourceType: "Practitioner",
  id: "p1",
  name: [{ given: ["Ada"], family: "Ngo" }],
  extension: [{ url: "specialty", valueString: "Cardiology" }],
  qualification: [{ identifier: [{ value: "7" }], code: { text: "MD", coding: [{ display: "MD" }] } }],
};

describe("a facility edits a profile", () => {
  const staff = { tenant: { type: "ehr" as const } };
  const press = async (id: string) => {
    fireEvent.press(screen.getByTestId(id));
    await settle();
  };

  test("each save changes its field alone and keeps what the save before it changed", async () => {
    let stored = doctor;
    const onSave = jest.fn(async (changed: Practitioner) => {
      // Keeps the first save under way while the second is submitted, before the component has
      // been given the changed record.
      await new Promise((resolve) => setTimeout(resolve, 5));
      stored = changed;
      screen.rerender(<DoctorProfile doctor={stored} onSave={onSave} />);
      return stored;
    });
    draw(<DoctorProfile doctor={doctor} onSave={onSave} />, staff);

    fireEvent.changeText(screen.getByPlaceholderText("Enter your biography"), "Hello");
    fireEvent.changeText(screen.getByPlaceholderText("Institution"), "Douala");
    fireEvent.press(screen.getByTestId("ui-doctorprofile-biography-cancelsave-save"));
    await act(async () => fireEvent(screen.getByPlaceholderText("Institution"), "submitEditing"));

    // Both edits have to be in the last record. Had the second save started from the original
    // doctor, the biography would be missing; the qualification also keeps its identifier and
    // code.
    const expected = {
      ...doctor,
      extension: [...(doctor.extension ?? []), { url: "biography", valueString: "Hello" }],
      qualification: [{ ...doctor.qualification?.[0], issuer: { display: "Douala" } }],
    };
    await waitFor(() => expect(stored).toEqual(expected));
  });

  test("what wasn't stored stays as typed, without a word of success", async () => {
    // Without onSave a save counts as failed.
    draw(<DoctorProfile doctor={doctor} />, staff);
    fireEvent.changeText(screen.getByPlaceholderText("Enter your biography"), "Hello");
    await press("ui-doctorprofile-biography-cancelsave-save");
    expect(screen.getByDisplayValue("Hello")).toBeOnTheScreen();
    expect(Toast.show).not.toHaveBeenCalled();
  });
});

test("a patient reads the profile, picks a time and is told when the times can't be read", async () => {
  // The real clock runs here and past starts are dropped, so the slot begins a day from now (864e5
  // ms) and lasts half an hour (18e5 ms).
  const time = Date.now() + 864e5;
  const [tomorrow, later] = [time, time + 18e5].map((instant) => new Date(instant).toISOString());
  const organization = { reference: "Organization/1" };
  const get = jest.fn(async (path: string) =>
    path.includes("reviews") ? [] : { slots: [slot(tomorrow, later)] },
  );
  // Fails the first request only, so that Retry gets the times. A refusal wouldn't do, since it is
  // read as having no free times.
  get.mockRejectedValueOnce(new Error("offline"));
  const onBook = jest.fn();
  draw(<DoctorProfile doctor={doctor} onBook={onBook} />, {
    get: get as never,
    searchResources: (async () => [{ resourceType: "PractitionerRole", id: "r1", organization }]) as never,
    resolveReference: async (reference) => ({ ...reference, resource: { name: "Clinic" } as never }),
  });
  await settle();
  expect(screen.queryByTestId("ui-doctorprofile-biography-cancelsave-save")).toBeNull();
  fireEvent.press(screen.getByText("Retry"));
  await settle();

  fireEvent.press(screen.getByTestId(/^ui-practitioneravailability-0-/));
  expect(onBook).toHaveBeenCalledWith(
    expect.objectContaining({
      role: "r1",
      organizationName: " (Clinic)",
      slot: expect.objectContaining({ start: tomorrow }),
    }),
  );
});

// The form compares years as shown: the start still reads 1990 and keeps its whole date, while the
// end went from 2000 to 2001 and is replaced by the bare year.
test("whole dates of another system are read as years, and stay where the year does", () => {
  const stored = { code: {}, period: { start: "1990-06-01", end: "2000-11-29" } };
  const entries = qualificationEntries(stored);
  expect([entries.startYear, entries.endYear]).toEqual(["1990", "2000"]);
  expect(withEntries(stored, { ...entries, endYear: "2001" }).period).toEqual({
    start: "1990-06-01",
    end: "2001",
  });
});
