/*
 * Tests where a dashboard record opens, on its own page or in a dialog, and when a card names its
 * patient. The router is replaced by a mock that records paths, and the client's `get` answers
 * with the data of each test. The dialogs' module is imported up front, so that the page's dynamic
 * import finds it loaded.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import Toast from "react-native-toast-message";
import { general$ } from "#/core/stores";
import * as requests from "#/platform/withinTime";
import { draw, openAt } from "#/testing/draw";
import "./DashboardDialogs";
import { DashboardPage } from "./DashboardPage";

/**
 * Jest lifts `jest.mock` above the imports and lets its factory refer to outer variables only if
 * their names begin with "mock". The inner arrow function reads it when `push` is called, after it
 * has been set.
 */
const mockPush = jest.fn();
jest.mock("expo-router", () => ({ useRouter: () => ({ push: (href: string) => mockPush(href) }) }));

const TEST = {
  resourceType: "ServiceRequest",
  id: "test-1",
  code: { text: "Fasting glucose" },
  subject: { reference: "Patient/a" },
};
/**
 * A treatment that isn't a ServiceRequest; its card is found by the sphere, which is shown as
 * "-1.00".
 */
const LENSES = {
  resourceType: "VisionPrescription",
  id: "vision-1",
  lensSpecification: [{ eye: "right", sphere: -1 }],
  patient: {},
};

/**
 * Waits for the greeting, as the cards appear only after the query has answered.
 */
const open = async (answer: object) => {
  draw(<DashboardPage />, { get: jest.fn().mockResolvedValue(answer) });
  await screen.findByText(/^Welcome/);
};

beforeEach(() => {
  mockPush.mockClear();
  // Silences the toast and clears its calls: spying on a method that is already spied on returns
  // the same spy, with its earlier calls.
  jest.spyOn(Toast, "show").mockImplementation().mockClear();
});

it("opens each kind of record on its own page on a phone", async () => {
  await open({ prescriptionsToAssign: [TEST, LENSES] });
  fireEvent.press(screen.getByText("Fasting glucose"));
  fireEvent.press(screen.getByText(/-1.00/));
  fireEvent.press(screen.getByRole("button", { name: "Book an appointment" }));
  expect(mockPush.mock.calls.flat()).toEqual([
    "/records/tests/test-1",
    "/records/treatments/vision-1?type=VisionPrescription",
    "/providers",
  ]);
});

it("opens a test beside a large dashboard, and tells once that something is missing", async () => {
  openAt(1400);
  await open({ degraded: true, availableTests: [TEST] });
  fireEvent.press(screen.getByText("Fasting glucose"));
  expect(await screen.findByText("Test detail")).toBeOnTheScreen();
  expect(mockPush).not.toHaveBeenCalled();
  expect(Toast.show).toHaveBeenCalledTimes(1);
});

it("opens a record on its own page where its dialog doesn't arrive", async () => {
  openAt(1400);
  await open({ availableTests: [TEST] });
  // Stands for a module that comes too late, without waiting for the real time limit; it applies
  // to one call.
  jest.spyOn(requests, "withinTime").mockRejectedValueOnce(new Error("The server stays silent"));
  // The asynchronous `act` lets the rejected promise settle before the path is checked.
  await act(async () => fireEvent.press(screen.getByText("Fasting glucose")));
  expect(mockPush).toHaveBeenCalledWith("/records/tests/test-1");
});

it("names the patient of each card unless all are the user's own", async () => {
  const patientOf = (id: string, family: string) => ({
    reference: `Patient/${id}`,
    resource: { resourceType: "Patient", id, name: [{ family }] },
  });
  const own = JSON.stringify({ patientId: "own", self: true });
  general$.userProfile.set({ extension: [{ url: "patient-dependents", valueString: own }] });
  await open({ availableTests: [{ ...TEST, subject: patientOf("own", "Essono") }] });
  expect(screen.queryByText(/ESSONO/i)).toBeNull();
  // Takes the first dashboard away, so that the next search sees only the second one.
  screen.unmount();
  await open({ availableTests: [{ ...TEST, subject: patientOf("child", "Biya") }] });
  expect(screen.getByText(/BIYA/i)).toBeOnTheScreen();
});
