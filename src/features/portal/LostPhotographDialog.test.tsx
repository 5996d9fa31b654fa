/*
 * Draws the dialog with the image picker and the deletion of copies replaced by mocks, while
 * `dropLostPhotograph` itself isn't mocked and runs between them. One test has a pending result
 * and the other has none.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { getPendingResultAsync } from "expo-image-picker";
import { deleteOwnCopies } from "#/platform/ownCopies";
import { draw } from "#/testing/draw";
import { LostPhotographDialog } from "./LostPhotographDialog";

jest.mock("expo-image-picker", () => ({ getPendingResultAsync: jest.fn() }));
jest.mock("#/platform/ownCopies", () => ({ deleteOwnCopies: jest.fn() }));

const TITLE = "Photograph not kept";

const start = async () => {
  draw(<LostPhotographDialog />);
  // The answer about the photograph comes in a promise. The empty asynchronous `act` lets it
  // settle and the dialog draw again before anything is expected.
  await act(async () => undefined);
};

test("a photograph that outlived its form is removed, and the user is told until it is read", async () => {
  jest.mocked(getPendingResultAsync).mockResolvedValueOnce({ canceled: false, assets: [] });
  await start();
  expect(deleteOwnCopies).toHaveBeenCalled();
  expect(screen.getByText(TITLE)).toBeTruthy();
  fireEvent.press(screen.getByTestId("lost-photograph-read"));
  expect(screen.queryByText(TITLE)).toBeNull();
});

test("other starts say nothing and leave the device's copies alone", async () => {
  // Both tests share this mock, and calls from the test above would otherwise count here.
  jest.mocked(deleteOwnCopies).mockClear();
  jest.mocked(getPendingResultAsync).mockResolvedValueOnce(null);
  await start();
  expect(screen.queryByText(TITLE)).toBeNull();
  expect(deleteOwnCopies).not.toHaveBeenCalled();
});
