/*
 * Checks that results typed into a test outlive its page, so that ending the test can still warn
 * of them.
 */
import { fireEvent, screen } from "@testing-library/react-native";
import type { ServiceRequest } from "fhir/r4";
import { withWorkflowStatus } from "#/fhir/orderWorkflow";
import { draw } from "#/testing/draw";
import { RecordTestDetail } from "./RecordTestDetail";

/**
 * The test must be in progress for this case: its results can be typed and it offers to be ended.
 */
const begun: ServiceRequest = withWorkflowStatus(
  { resourceType: "ServiceRequest", id: "t", status: "active", intent: "order", subject: {} },
  "in-progress",
);

test("whoever ends a test is told of results that were typed before its page was left", () => {
  // The tenant is "ehr" because results are editable there alone.
  const open = () => draw(<RecordTestDetail item={begun} setItem={jest.fn()} />, { tenant: { type: "ehr" } });
  open();
  fireEvent.press(screen.getByRole("tab", { name: "Results" }));
  fireEvent.changeText(screen.getByLabelText("Conclusion"), "Call her today");
  // Leaving unmounts the page, so the typed conclusion has to be kept outside its state for the
  // second drawing to know of it.
  screen.unmount();
  open();
  fireEvent.press(screen.getByText("End"));
  expect(screen.getByRole("alert")).toHaveTextContent(/not saved/);
});
