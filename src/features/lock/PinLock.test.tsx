/*
 * Drives the PIN lock from outside: through the stored profile, the application's state and the
 * answers of the mocked client. Leaving and returning is played by calling the listener that the
 * lock registered with `AppState`. The tests tell apart pages that are not drawn at all, where the
 * text can't be found, and pages that are covered, where it is found but not visible. Further
 * cases cover errands such as taking a photograph, sessions that have ended and a forgotten PIN.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { Camera, type PermissionResponse } from "expo-camera";
import { launchCameraAsync } from "expo-image-picker";
import { AppState, type AppStateStatus, Text } from "react-native";
import Toast from "react-native-toast-message";
import { Client } from "#/core/Client";
import { queuedWrites } from "#/core/offlineQueue";
import { general$ } from "#/core/stores";
import { builtInTenant } from "#/core/tenant";
import { onErrand } from "#/platform/errands";
import { takePhotograph } from "#/platform/takePhotograph";
import { draw } from "#/testing/draw";
import { PinLock } from "./PinLock";

jest.mock("react-native-toast-message");
jest.mock("expo-camera", () => ({ Camera: { requestCameraPermissionsAsync: jest.fn() } }));
jest.mock("expo-image-picker", () => ({ launchCameraAsync: jest.fn() }));

const mutate = jest.fn();
const signOut = jest.fn();
const ensureAuthenticated = jest.fn();
/**
 * Holds the listener of the lock drawn last, so a test must call `open` before it changes the
 * state.
 */
let changeAppState: (state: AppStateStatus) => void;

beforeEach(() => {
  // The reset also drops implementations and unused one-time answers, so the default answers have
  // to be given again before each test.
  jest.resetAllMocks();
  ensureAuthenticated.mockResolvedValue(true);
  jest.spyOn(AppState, "addEventListener").mockImplementation((_event, listener) => {
    changeAppState = listener;
    return { remove: () => undefined } as ReturnType<typeof AppState.addEventListener>;
  });
  // The lock remembers this state when it is first drawn; a return counts only after another state
  // came in between.
  AppState.currentState = "active";
});

/**
 * The id stays "u1" on each call, so switching the PIN looks like a change to the same user and
 * not like another user signing in.
 */
const setPin = (valueBoolean: boolean) =>
  act(() => general$.userProfile.set({ id: "u1", extension: [{ url: "pin-enabled", valueBoolean }] }));

const { extraSettings } = builtInTenant("patient");
/**
 * With a length of 4, the fourth digit of "1234" starts the check without a press on the unlock
 * button.
 */
const tenant = { extraSettings: { ...extraSettings, pinCodeLength: 4 } };

const open = (more?: { client: Client }) =>
  draw(
    <PinLock>
      <Text>My record</Text>
    </PinLock>,
    { tenant, ensureAuthenticated, mutate, signOut, ...more },
  );
const enter = async (pin: string) => {
  fireEvent.changeText(screen.getByTestId("my-code-input"), pin);
  // Lets the check that typing has started run to its end before the test goes on.
  await act(async () => undefined);
};

test.each([
  ["is wrong", () => mutate.mockResolvedValueOnce({ valid: false }), "Wrong PIN code. Please try again."],
  [
    "can't be checked",
    () => mutate.mockRejectedValueOnce(new Error()),
    "No connection. Check your network, then try again.",
  ],
  [
    "was tried too often",
    () => mutate.mockRejectedValueOnce(Object.assign(new Error(), { status: 429 })),
    "Too many attempts. Please wait a moment before trying again.",
  ],
])("stays locked while the PIN %s", async (_name, answer, message) => {
  // The one-time answer goes to the first try, so the `valid: true` queued further down is left
  // for the second.
  answer();
  setPin(true);
  open();
  expect(screen.queryByText("My record")).toBeNull();
  await enter("1234");
  expect(mutate).toHaveBeenCalledWith("me/pin/verify", "POST", { pin: "1234" });
  expect(Toast.show).toHaveBeenCalledWith({ type: "error", text1: message });
  // The field has to be empty after a refusal, so that the next PIN can be typed from its first
  // digit.
  expect(screen.getByTestId("my-code-input")).toHaveProp("value", "");

  mutate.mockResolvedValueOnce({ valid: true });
  await enter("4321");
  expect(screen.getByText("My record")).toBeVisible();
});

test("locks when the session comes back late", () => {
  // Without a profile there is no PIN, so the pages open. When the profile arrives, the id changes
  // from undefined to "u1", and that closes them again.
  act(() => general$.userProfile.delete());
  open();
  setPin(true);
  expect(screen.queryByText("My record")).toBeNull();
});

const leaveAndReturn = () =>
  act(() => {
    changeAppState("background");
    changeAppState("active");
  });

test("locks on each return to the application, with all that was typed behind it, until the PIN is removed", async () => {
  setPin(false);
  open();
  leaveAndReturn();
  const record = screen.getByText("My record");
  expect(record).toBeVisible();
  // Setting a PIN while the pages are in use doesn't lock them at once.
  setPin(true);
  expect(record).toBeVisible();

  leaveAndReturn();
  // `record` is the element found before the lock closed. That it can be asked and is merely
  // invisible shows that the page stays mounted under the cover.
  expect(record).not.toBeVisible();
  mutate.mockResolvedValueOnce({ valid: true });
  await enter("1234");
  expect(record).toBeVisible();

  leaveAndReturn();
  // Removing the PIN opens covered pages without any check.
  setPin(false);
  expect(record).toBeVisible();
  // The same instance means the page was not drawn anew, which would have lost what was typed in
  // it.
  expect(screen.getByText("My record")).toBe(record);
});

test("a return from choosing a file asks for no PIN, the next one does", async () => {
  setPin(false);
  open();
  setPin(true);
  // The whole absence happens inside the errand, so it is excused; the return after it is not.
  await act(() => onErrand(async () => leaveAndReturn()));
  expect(screen.getByText("My record")).toBeVisible();
  leaveAndReturn();
  expect(screen.getByText("My record")).not.toBeVisible();
});

test("taking a photograph asks for no PIN, though Android leaves the application for each permission question", async () => {
  jest.mocked(Camera.requestCameraPermissionsAsync).mockImplementation(async () => {
    leaveAndReturn();
    return { granted: true } as PermissionResponse;
  });
  // Together with the permission question this makes three returns during one photograph, so
  // excusing just the first would not be enough.
  jest.mocked(launchCameraAsync).mockImplementation(async () => {
    leaveAndReturn();
    leaveAndReturn();
    return { canceled: true, assets: null };
  });
  setPin(false);
  open();
  setPin(true);
  await act(async () => takePhotograph?.());
  expect(screen.getByText("My record")).toBeVisible();
  leaveAndReturn();
  expect(screen.getByText("My record")).not.toBeVisible();
});

test.each([
  ["ran out", () => ensureAuthenticated.mockResolvedValueOnce(false)],
  [
    "was ended by the server",
    () => mutate.mockRejectedValueOnce(Object.assign(new Error(), { status: 401 })),
  ],
])("asks for a new sign-in, not for another PIN, where the session %s", async (_name, happen) => {
  // In the first row the session check fails before any PIN is sent; in the second the server
  // answers the PIN check with 401. Both must end the same way: session expired, field emptied, no
  // message.
  happen();
  setPin(true);
  open();
  await enter("1234");
  expect(general$.hasExpired.get()).toBe(true);
  expect(screen.getByTestId("my-code-input")).toHaveProp("value", "");
  expect(Toast.show).not.toHaveBeenCalled();
});

test.each<[string, () => Promise<{ ok: boolean }>]>([
  ["is away", () => Promise.reject(new Error("offline"))],
  ["fails", () => Promise.resolve({ ok: false })],
])(
  "a forgotten PIN goes once this device is signed out, and again later if the server %s",
  async (_name, answer) => {
    const waiting = () => queuedWrites("me/pin", "u1");
    // The queue can still hold a write from the row before, so the test counts from the present
    // length.
    const { length } = await waiting();
    const fetch = jest.fn().mockImplementation(answer);
    const client = new Client({ baseUrl: "https://api.example/", tenantId: "t", type: "patient", fetch });
    client.setAccessToken("token");
    let finishSignOut = () => {};
    // Sign-out stays pending until the test calls `finishSignOut`, which makes the order visible:
    // nothing may be sent while it runs.
    signOut.mockImplementation(async () => {
      await new Promise<void>((resolve) => {
        finishSignOut = resolve;
      });
      await client.signOut();
    });
    setPin(true);
    open({ client });
    fireEvent.press(screen.getByTestId("featureuser-pinlock-forgot"));
    expect(signOut).toHaveBeenCalledTimes(1);
    expect(fetch).not.toHaveBeenCalled();

    await act(async () => finishSignOut());
    // The request still carries the token although the client has signed out by then.
    expect(fetch).toHaveBeenCalledWith(
      "https://api.example/me/pin",
      expect.objectContaining({ method: "DELETE", headers: { Authorization: "Bearer token" } }),
    );
    // Whether the request is rejected or answered with a failure, one more write waits under this
    // user's id. It is queued some time after the answer, hence the repeated look.
    await waitFor(async () => expect(await waiting()).toHaveLength(length + 1));
  },
);
