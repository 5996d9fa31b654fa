/*
 * Checks that an error set after HeaderProvider is drawn brings up the translated session message
 * instead of the stored text.
 */
import { act } from "@testing-library/react-native";
import Toast from "react-native-toast-message";
import { general$ } from "#/core/stores";
import { draw } from "#/testing/draw";
import { HeaderProvider } from "./HeaderProvider";

test("who was signed out reads why, and not the server's word for it", () => {
  // Holds back the delayed deletion of the error.
  jest.useFakeTimers();
  const show = jest.spyOn(Toast, "show").mockImplementation();
  draw(<HeaderProvider />);
  act(() => general$.error.set("Unauthorized"));
  expect(show).toHaveBeenCalledWith({
    type: "error",
    text1: "Your session has expired. Sign in again.",
  });
});
