/*
 * Runs `succeeds` against hosts that answer in different ways, and counts the toasts: only a
 * rejection shows one, as a plain `false` means that the user has been told.
 */
import Toast from "react-native-toast-message";
import { succeeds } from "./succeeds";

const unanswered = async () => undefined;
const refused = async () => {
  throw new Error("refused");
};

test.each([
  ["nothing at once", () => undefined, true, 0],
  ["nothing later", unanswered, true, 0],
  ["the record", async () => ({ resourceType: "Patient" }), true, 0],
  ["false", async () => false, false, 0],
  ["a rejection, which nobody has told yet", refused, false, 1],
])("a host that answers %s", async (_, answer, isDone, toasts) => {
  jest.spyOn(console, "warn").mockImplementation();
  // The count has to start at zero in each row, whatever an earlier one has shown.
  const show = jest.spyOn(Toast, "show").mockReset();
  expect(await succeeds(answer)).toBe(isDone);
  expect(show).toHaveBeenCalledTimes(toasts);
});
