/*
 * Checks when the dialog for a newer build shows, is put off and comes back. The update check and
 * the storage are mocked and the clock is moved by hand, so a day passes at once.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { AppState } from "react-native";
import { type AppUpdate, checkForUpdate } from "#/core/updateCheck";
import "#/i18n/i18n";
import { storage } from "#/platform/storage";
import { AppUpdateNotice } from "./AppUpdateNotice";

// Only the check itself is replaced; the interval and the snooze rule stay real.
jest.mock("#/core/updateCheck", () => ({
  ...jest.requireActual("#/core/updateCheck"),
  checkForUpdate: jest.fn(),
}));
jest.mock("#/platform/storage", () => {
  // One map serves the whole file, so a value written in one test is still there in the next.
  const values = new Map();
  return {
    storage: {
      getItem: async (key: string) => values.get(key),
      write: async ([[key, value]]: [string, string][]) => values.set(key, value),
    },
  };
});

const HOUR = 3_600_000;
const update: AppUpdate = {
  id: "a",
  name: "App",
  size: 52_428_800,
  url: "https://updates.example/a.apk",
  mandatory: false,
};
const offer = (changes: Partial<AppUpdate> = {}) =>
  jest.mocked(checkForUpdate).mockResolvedValue({ ...update, ...changes });
const dialog = () => screen.queryByTestId("ui-appupdate-install");

async function show() {
  render(<AppUpdateNotice />);
  // Lets the promises of the check settle, so the dialog is in its final state afterwards.
  await act(async () => {});
}

let returnToApp: () => Promise<void>;

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(checkForUpdate).mockClear();
  jest.spyOn(AppState, "addEventListener").mockImplementation((_event, listener) => {
    // Keeps the listener of the newest mount, so a test can play the return to the app.
    returnToApp = () => act(async () => listener("active"));
    return { remove: jest.fn() } as never;
  });
});

it("puts an update off for a day", async () => {
  offer();
  await show();
  fireEvent.press(screen.getByTestId("ui-appupdate-later"));
  expect(dialog()).toBeNull();

  await show();
  expect(dialog()).toBeNull();
  // The two mounts made the two checks. A return after 23 hours adds none; 2 hours later, at 25,
  // the check runs and the snooze is over.
  jest.setSystemTime(Date.now() + 23 * HOUR);
  await returnToApp();
  expect(checkForUpdate).toHaveBeenCalledTimes(2);
  jest.setSystemTime(Date.now() + 2 * HOUR);
  await returnToApp();
  expect(dialog()).not.toBeNull();
});

it("keeps a mandatory update on show, put off or not", async () => {
  await storage.write([["talvo.appUpdate.snoozedUntil", String(Date.now() + HOUR)]]);
  offer({ mandatory: true });
  await show();
  expect(dialog()).not.toBeNull();
  expect(screen.queryByTestId("ui-appupdate-later")).toBeNull();
});
