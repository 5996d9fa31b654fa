/*
 * Takes the page through a cancellation that the server refuses, with a mocked client. The page
 * has to show the reason in a toast and the appointment as the server now has it, not as it was
 * first read.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import Toast from "react-native-toast-message";
import { draw } from "#/testing/draw";
import { AppointmentPage } from "./AppointmentPage";

jest.mock("expo-router", () => ({ useLocalSearchParams: () => ({ id: "a" }) }));

it("says why an appointment couldn't be changed, and how it stands", async () => {
  const toast = jest.spyOn(Toast, "show").mockImplementation();
  jest.spyOn(console, "error").mockImplementation();
  const stored = {
    resourceType: "Appointment",
    id: "a",
    status: "booked",
    start: "2031-03-05T10:00:00",
    participant: [{ actor: { reference: "Patient/p" }, status: "accepted" }],
  };
  const get = jest.fn().mockResolvedValue(stored);
  // The code sits on the error itself, and the toast's text is expected to follow from it, not
  // from the message "refused".
  const mutate = jest.fn().mockRejectedValue(Object.assign(new Error("refused"), { code: "slot_taken" }));
  draw(<AppointmentPage />, { get, mutate });
  fireEvent.press(await screen.findByRole("button", { name: "Cancel" }));
  // Changed only after the first reading, so "Cancelled" can come from nothing but a second one
  // after the refusal.
  get.mockResolvedValue({ ...stored, status: "cancelled" });
  await act(async () => fireEvent.press(screen.getByRole("button", { name: "Confirm" })));
  expect(await screen.findByText("Cancelled")).toBeOnTheScreen();
  expect(screen.queryByRole("button", { name: "Cancel" })).toBeNull();
  expect(toast).toHaveBeenCalledWith({ type: "error", text1: "This slot is no longer available." });
});
