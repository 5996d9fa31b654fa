/*
 * Draws the consent step with a stored handoff and fake client functions, and checks which message
 * appears when a request fails. The step reads the handoff on its first render, so each test has
 * to store it before drawing.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import Toast from "react-native-toast-message";
import { general$ } from "#/core/stores";
import { draw } from "#/testing/draw";
import { setHandoff } from "./authHandoff";
import { ConsentStep } from "./ConsentStep";

jest.mock("react-native-toast-message");
// No router is mounted here, so `Redirect` is replaced by a component that draws nothing.
jest.mock("expo-router", () => ({ Redirect: () => null }));

test("a choice about sharing that alone is refused is told", async () => {
  // Sharing starts as false, so pressing the switch makes a difference and a request is sent.
  // `updateProfile` succeeds, which leaves the sharing request as the only failure.
  setHandoff({ user: { id: "u1" }, credentials: {}, accessToken: "token", isSharing: false });
  const mutate = jest.fn().mockRejectedValue(Object.assign(new Error(), { status: 413 }));
  draw(<ConsentStep />, { mutate, updateProfile: async () => ({ id: "u1" }) });
  fireEvent.press(screen.getByRole("switch", { name: "Sharing with my healthcare providers" }));
  fireEvent.press(screen.getByTestId("signup-button-signup"));
  // An empty asynchronous `act` lets the pending promises settle before anything is expected.
  await act(async () => undefined);
  expect(mutate.mock.calls).toEqual([["patient/sharing", "PUT", { active: true }, { keepsTrying: true }]]);
  expect(Toast.show).toHaveBeenCalledWith({
    type: "error",
    text1: "Your choice about record sharing was not saved.",
  });
});

test("who signs in again after a session has ended is told when that fails", async () => {
  general$.hasExpired.set(true);
  setHandoff({ user: { id: "u1" }, credentials: {} });
  // Opening the session fails here, so the step stops before it saves any consent.
  const startLogin = jest.fn().mockRejectedValue(new TypeError("Network request failed"));
  draw(<ConsentStep />, { startLogin });
  fireEvent.press(screen.getByTestId("signup-button-signup"));
  await act(async () => undefined);
  expect(startLogin).toHaveBeenCalled();
  expect(Toast.show).toHaveBeenCalledWith({
    type: "error",
    text1: "Something went wrong. Please try again.",
  });
});
