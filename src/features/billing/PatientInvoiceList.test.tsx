/*
 * Checks that a search goes by the texts on the invoice cards, here in French, and not by the raw
 * fields: a month's name finds an invoice, the field name "status" finds none.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import type { Invoice } from "fhir/r4";
import { i18n } from "#/i18n/i18n";
import { draw, openAt } from "#/testing/draw";
import { PatientInvoiceList } from "./PatientInvoiceList";

/**
 * The value decides the status: F-1 with 45,000 is balanced, F-2 with 2,500 still issued.
 */
const invoice = (id: string, date: string, value: number): Invoice => ({
  resourceType: "Invoice",
  id,
  identifier: [{ value: id }],
  status: value > 10000 ? "balanced" : "issued",
  date,
  totalNet: { value, currency: "XAF" },
});
const data = [invoice("F-1", "2026-11-05", 45000), invoice("F-2", "2026-03-05", 2500)];

beforeEach(() => jest.useFakeTimers());
// The language is shared, so it is set back for the tests that follow.
afterEach(async () => {
  jest.useRealTimers();
  await act(() => i18n.changeLanguage("en"));
});

it.each([
  ["novembre", ["F-1"]],
  ["45 000", ["F-1"]],
  ["2500", ["F-2"]],
  ["paye", ["F-1"]],
  ["status", []],
])("a search for %j finds the invoices whose cards show it", async (search, found) => {
  openAt(390);
  await i18n.changeLanguage("fr");
  draw(<PatientInvoiceList data={data} onRead={jest.fn()} />);
  fireEvent.changeText(screen.getByTestId("FormInput-TextInput"), search);
  // Moves the clock on so that a search delayed after typing has run.
  await act(async () => jest.advanceTimersByTime(300));
  expect(screen.queryAllByText(/^F-\d$/).map((text) => text.children.join(""))).toEqual(found);
});
