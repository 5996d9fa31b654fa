/*
 * Draws the invoice card and checks it through what a user sees and presses. An invoice fixture
 * with overridable fields feeds three checks: the texts of a card with no date or payment, the
 * path from the publish button through the question to the callback, and which steps each status
 * offers.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import type * as Fhir from "fhir/r4";
import { draw } from "#/testing/draw";
import { Invoice } from "./Invoice";

const invoice = (fields: Partial<Fhir.Invoice>): Fhir.Invoice => ({
  resourceType: "Invoice",
  id: "i1",
  status: "issued",
  ...fields,
});
/**
 * Makes new mocks on each call, so calls counted in one test can't show up in another.
 */
const actions = () => ({ onCancel: jest.fn(), onIssue: jest.fn(), onPublish: jest.fn() });
/**
 * The async act lets state updates that follow the press settle before the next expectation reads
 * the screen.
 */
const press = (id: string) => act(async () => fireEvent.press(screen.getByTestId(id)));
const CONFIRM = "ui-cancelconfirmation-cancelsavedelete-save";

test("a card tells what is asked for and received, in the invoice's currency", () => {
  const item = invoice({ identifier: [{ value: "F-7" }], totalNet: { value: 1500, currency: "EUR" } });
  draw(<Invoice item={item} />);
  expect(screen.getByText("Date not set")).toBeOnTheScreen();
  expect(screen.getByText("F-7")).toBeOnTheScreen();
  expect(screen.getByText("Issued: 1,500 EUR")).toBeOnTheScreen();
  expect(screen.getByText("Received: 0 EUR")).toBeOnTheScreen();
});

test("an unpaid invoice is published after a warning", async () => {
  const item = invoice({ totalNet: { value: 1500 } });
  const offered = actions();
  draw(<Invoice item={item} actions={offered} />);

  await press("ui-invoice-issuepublish");
  expect(screen.getByText("This invoice is not fully paid. Publish it anyway ?")).toBeOnTheScreen();
  await press(CONFIRM);
  expect(screen.queryByTestId(CONFIRM)).toBeNull();
  expect(offered.onPublish).toHaveBeenCalledWith(item);
  expect(offered.onCancel).not.toHaveBeenCalled();
});

test.each<[Fhir.Invoice["status"], string | null]>([
  ["draft", "Issue"],
  ["issued", "Publish"],
  ["balanced", null],
  ["cancelled", null],
])("%s: the next step is %s", (status, step) => {
  draw(<Invoice item={invoice({ status })} actions={actions()} />);
  // Filtering a fixed list keeps the names in this order, so the result can be compared with
  // toEqual. A null step stands for no buttons at all, not even Cancel.
  const offered = ["Cancel", "Issue", "Publish"].filter((name) => screen.queryByRole("button", { name }));
  expect(offered).toEqual(step ? ["Cancel", step] : []);
});
