/*
 * Checks that a refused deletion shows the message that fits its cause and never reports the
 * account as deleted. Each case rejects the request with a different error.
 */
import { fireEvent, screen, waitFor } from "@testing-library/react-native";
import Toast from "react-native-toast-message";
import { draw } from "#/testing/draw";
import { DeleteAccountConfirm } from "./DeleteAccountConfirm";

const answered = (status: number) => Object.assign(new Error("refused"), { status });

it.each([
  ["a wrong code", answered(422), /^Invalid or expired code/],
  ["a server in trouble", answered(503), /^Something went wrong/],
  ["no connection", new TypeError("Failed to fetch"), /^No connection/],
])("tells %s by its name and deletes nothing", async (_name, error, text) => {
  const show = jest.spyOn(Toast, "show").mockImplementation();
  // Spying on a method that is already spied on gives back the same mock, so calls of the previous
  // case would otherwise count here.
  show.mockClear();
  const onDeleted = jest.fn();
  draw(<DeleteAccountConfirm show setShow={jest.fn()} initialCode="123456" onDeleted={onDeleted} />, {
    mutate: () => Promise.reject(error),
  });
  // The button can be pressed at once because the initial code already has its six digits.
  fireEvent.press(screen.getByRole("button", { name: "Delete permanently" }));
  await waitFor(() =>
    expect(show).toHaveBeenCalledWith({ type: "error", text1: expect.stringMatching(text) }),
  );
  expect(onDeleted).not.toHaveBeenCalled();
});
