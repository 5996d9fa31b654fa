/*
 * Draws the editor with a dose of 0.5 and no frequency, then checks that neither minus button
 * calls setDosage, whereas one press of the dose's plus button calls it once.
 */
import { fireEvent, screen } from "@testing-library/react-native";
import { draw } from "#/testing/draw";
import { DosageEditor } from "./DosageEditor";

test("the minus button leads to no dose below zero", () => {
  const setDosage = jest.fn();
  draw(<DosageEditor dosage={{ doseAndRate: [{ doseQuantity: { value: 0.5 } }] }} setDosage={setDosage} />);
  fireEvent.press(screen.getByTestId("dose-minus"));
  // Not given, it counts as one.
  fireEvent.press(screen.getByTestId("frequency-minus"));
  expect(setDosage).not.toHaveBeenCalled();
  fireEvent.press(screen.getByTestId("dose-plus"));
  expect(setDosage).toHaveBeenCalledTimes(1);
});
