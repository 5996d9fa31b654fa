/*
 * Draws the invoice page in a small stateful host and checks what a user can do with lines,
 * payments, billed records and issuing. Tests go through open, which draws the page and picks a
 * tab, then press buttons by test id and compare host.stored or the screen with what is expected.
 * The host object is shared between test and page: the page writes stored, the test sets
 * isFailing. Saves answer later, so a test must settle before it looks at their result, and leaves
 * that out where two presses have to overlap. One test skips the page and calls the functions for
 * manual lines directly.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import type { Invoice, InvoiceLineItem } from "fhir/r4";
import { useState } from "react";
import { ownPayments } from "#/components/billing/invoicePayments";
import { netTotal } from "#/components/billing/lineTotals";
import { temp$ } from "#/core/stores";
import { draw, openAt } from "#/testing/draw";
import { EHRInvoiceDetail } from "./EHRInvoiceDetail";
import { InvoiceWithSteps, StepContext } from "./InvoiceWithSteps";
import { manualEntries, manualLine } from "./manualLine";

/**
 * Two types on one encounter give the draft two lines without a price, which is why the tests find
 * two price fields although DRAFT has no lineItem.
 */
const visit = { resourceType: "Encounter", id: "e", type: [{ text: "Advice" }, { text: "Dressing" }] };
const valueReference = { reference: "Encounter/e", resource: visit };
const DRAFT: Invoice = {
  resourceType: "Invoice",
  id: "i",
  status: "draft",
  identifier: [{ value: "F-1" }],
  subject: { reference: "Patient/p" },
  extension: [{ url: "reference", valueReference }],
};

// Empties the shared store, so that nothing one test leaves there reaches the next.
beforeEach(() => temp$.set({}));

/**
 * Waits 20 ms of real time inside act, longer than the host's zero-delay timer, so a save that was
 * started has answered and its renders are done.
 */
const settle = () => act(async () => void (await new Promise((resolve) => setTimeout(resolve, 20))));
/**
 * place picks among elements that share a test id, such as the save buttons of several payment
 * cards; it counts from 0 in screen order.
 */
async function press(id: string, place = 0) {
  fireEvent.press(screen.getAllByTestId(id)[place]);
  await settle();
}
const LINE = "featureinvoice-ehrinvoicedetail-invoicedetails-item";
const BILLED = "featureinvoice-ehrinvoicedetail-generalinfo-billablereference";
const PAYMENT = "featureinvoice-ehrinvoicedetail-paymentcard";

/**
 * Mutable on purpose: a test holds the same object as the page, so it can make saves fail between
 * two presses and read what was stored last.
 */
interface Host {
  stored: Invoice;
  isFailing: boolean;
}

/** A page whose host stores what it is given, or fails. */
function Page({ host }: { host: Host }) {
  const [invoice, setInvoice] = useState(host.stored);
  // Hands back the changed invoice on success and undefined on failure, which is how the page can
  // tell the two apart.
  async function store(changed: Invoice) {
    // Puts the answer into a later task. Without this wait a save would be over before a second
    // press, and overlapping saves would go untested.
    await new Promise((resolve) => setTimeout(resolve));
    if (host.isFailing) return undefined;
    host.stored = changed;
    setInvoice(changed);
    return changed;
  }
  return <EHRInvoiceDetail item={invoice} onUpdate={store} />;
}

/**
 * Returns the host once the tab has settled, so a test can follow what is stored. Searches answer
 * with an empty array that also carries a bundle property.
 */
async function open(stored: Invoice, tab: string) {
  const host: Host = { stored, isFailing: false };
  openAt(1400);
  draw(<Page host={host} />, { searchResources: async () => Object.assign([], { bundle: undefined }) });
  fireEvent.press(screen.getByText(tab));
  await settle();
  return host;
}

test("two lines saved at once both stay, and a failed save keeps what was typed", async () => {
  const host = await open(DRAFT, "Invoice details");
  const [first, second] = screen.getAllByPlaceholderText("Enter price");
  fireEvent.changeText(first, "100");
  fireEvent.changeText(second, "50");

  // The failed save must leave the very same DRAFT object in place and the typed 100 in its field,
  // so the user can try again.
  host.isFailing = true;
  await press(`${LINE}-0-cancelsavedelete-save`);
  expect(host.stored).toBe(DRAFT);
  expect(first.props.value).toBe("100");

  host.isFailing = false;
  // No settle follows this press, so the second line is saved while the first save is still under
  // way. If the second were built on the invoice from before the first, the total would be 50 and
  // not 100 + 50 = 150.
  fireEvent.press(screen.getByTestId(`${LINE}-0-cancelsavedelete-save`));
  await press(`${LINE}-1-cancelsavedelete-save`);
  await settle();
  expect(host.stored.totalNet).toEqual({ value: 150, currency: "XAF" });
  expect(screen.getByText(/Issued:.150.XAF/)).toBeOnTheScreen();
});

test("a second press on a bin leaves an equal line, with what was typed there", async () => {
  // Both lines read the same, so content can't tell which one was deleted; the price typed into
  // the second is what marks it.
  const equal = { resourceType: "Encounter", id: "e", type: [{ text: "Advice" }, { text: "Advice" }] };
  const extension = [{ url: "reference", valueReference: { ...valueReference, resource: equal } }];
  const host = await open({ ...DRAFT, extension }, "Invoice details");
  fireEvent.changeText(screen.getAllByPlaceholderText("Enter price")[1], "50");
  const bin = screen.getByTestId(`${LINE}-0-cancelsavedelete-delete`);
  // Both presses go to the same element before anything settles. A removal by position alone would
  // take the equal line that has moved up to place 0, and leave none.
  fireEvent.press(bin);
  fireEvent.press(bin);
  await settle();
  await settle();
  expect(host.stored.lineItem).toHaveLength(1);
  expect(screen.getByPlaceholderText("Enter price").props.value).toBe("50");
});

const ISSUED: Invoice = { ...DRAFT, status: "issued", totalNet: { value: 150, currency: "XAF" } };

async function addPayment(amount?: string) {
  await press("featureinvoice-ehrinvoicedetail-payments-add");
  // An earlier payment may show the same word on the page, so the last match is taken. The amount
  // field below is picked the same way.
  const [option] = screen.getAllByText("Cash").slice(-1);
  fireEvent.press(option);
  await settle();
  if (amount) fireEvent.changeText(screen.getAllByPlaceholderText("Enter amount").slice(-1)[0], amount);
}

// Each row holds a title, the presses as "place-action", and the amounts expected in the store
// after each press. In the second row saving place 1 stores 30; the unsaved 20 then stands behind
// it at place 1, so the same press stores it next and gives [30, 20].
test.each<[string, string[], number[][]]>([
  ["saved in their order", ["0-save", "1-save"], [[20], [20, 30]]],
  ["saved the other way round", ["1-save", "1-save"], [[30], [30, 20]]],
  ["typed while the first is deleted", ["0-save", "0-delete", "0-save"], [[20], [], [30]]],
])("an invoice holds those payments alone that were saved: two %s", async (_, presses, stored) => {
  const host = await open(ISSUED, "Payments");
  await addPayment("20");
  await addPayment("30");
  // The index of an expected result is also the index of its press, so both arrays of a row must
  // have the same length.
  for (const [step, amounts] of stored.entries()) {
    const [place, action] = presses[step].split("-");
    await press(`${PAYMENT}-cancelsavedelete-${action}`, Number(place));
    expect(ownPayments(host.stored).map(({ paymentAmount }) => paymentAmount?.value)).toEqual(amounts);
  }
});

test("an issued invoice takes payments up to its total", async () => {
  const host = await open(ISSUED, "Payments");
  await addPayment();
  const amount = screen.getByPlaceholderText("Enter amount");
  // 151 is one above the total of 150, so nothing may be stored and contained stays absent.
  fireEvent.changeText(amount, "151");
  await press(`${PAYMENT}-cancelsavedelete-save`);
  expect(host.stored.contained).toBeUndefined();

  // 100 fits. The next payment then proposes the remaining 150 - 100 = 50, which reaches the total
  // exactly and is accepted. The identifiers carry the invoice's F-1 and a running number.
  fireEvent.changeText(amount, "100");
  await press(`${PAYMENT}-cancelsavedelete-save`);
  await addPayment();
  // The amount that is left can be taken as proposed.
  await press(`${PAYMENT}-cancelsavedelete-save`, 1);
  expect(host.stored.contained).toMatchObject([
    { paymentAmount: { value: 100 }, identifier: [{ value: "PR-F-1-1" }] },
    { paymentAmount: { value: 50 }, identifier: [{ value: "PR-F-1-2" }] },
  ]);
  expect(screen.getByText(/Received:.150.XAF/)).toBeOnTheScreen();
});

test("a paid invoice lists its payments with their days", async () => {
  // The cast below is needed because this payment leaves out fields that the type requires. The
  // day is expected first: 2026-03-05 reads 05/03/2026.
  const payment = { resourceType: "PaymentReconciliation", id: "r", created: "2026-03-05", status: "active" };
  await open({ ...DRAFT, status: "balanced", contained: [payment] } as Invoice, "Payments");
  expect(screen.getByText("05/03/2026")).toBeOnTheScreen();
});

async function issue() {
  await press("ui-invoice-issuepublish");
  fireEvent.press(screen.getByText("Confirm"));
  await settle();
}

test("an invoice isn't issued while a price that was typed isn't saved", async () => {
  const host = await open(DRAFT, "Invoice details");
  // The first price can't be read as a number, the second can but wasn't saved. Either must hold
  // back issuing; only after the save does the invoice go out, with 100 as its total.
  for (const price of ["12500 frs", "100"]) {
    fireEvent.changeText(screen.getAllByPlaceholderText("Enter price")[0], price);
    await issue();
    expect(host.stored).toBe(DRAFT);
  }
  await press(`${LINE}-0-cancelsavedelete-save`);
  await issue();
  expect(host.stored).toMatchObject({ status: "issued", totalNet: { value: 100 } });
});

test("nor is it issued from the list after its page was left", async () => {
  const invoice: Invoice = { ...DRAFT, id: "left" };
  await open(invoice, "Invoice details");
  fireEvent.changeText(screen.getAllByPlaceholderText("Enter price")[0], "100");
  // The page is gone, yet the typed price must still count: the list's own button may not issue
  // the invoice either.
  screen.unmount();

  const onEdit = jest.fn();
  draw(
    <StepContext value={onEdit}>
      <InvoiceWithSteps item={invoice} />
    </StepContext>,
  );
  await issue();
  expect(onEdit).not.toHaveBeenCalled();
});

test("a line that was begun is no part of an invoice that was issued elsewhere, nor in its way", async () => {
  const invoice: Invoice = { ...DRAFT, id: "begun" };
  await open(invoice, "Invoice details");
  await press("featureclaim-claiminvoicedetail-type");
  fireEvent.press(screen.getAllByRole("option")[0]);
  await settle();
  // Two lines come from the encounter and the third was just begun with the picker, without being
  // saved.
  expect(screen.getAllByPlaceholderText("Enter price")).toHaveLength(3);
  screen.unmount();

  // The same invoice id comes back as issued. Items 0 and 1 remain, while the begun line at index
  // 2 must not show.
  const host = await open({ ...invoice, status: "issued" }, "Invoice details");
  expect(screen.getByTestId(`${LINE}-1`)).toBeOnTheScreen();
  expect(screen.queryByTestId(`${LINE}-2`)).toBeNull();
  // The helper presses the same step button, which takes an issued invoice on to balanced; the
  // begun line must not block that.
  await issue();
  expect(host.stored.status).toBe("balanced");
});

test("a line entered by hand keeps its tax and its name when the quantity changes", () => {
  const line: InvoiceLineItem = {
    chargeItemCodeableConcept: { coding: [{ code: "W1", display: "Wound care" }] },
    priceComponent: [
      { type: "base", amount: { value: 500, currency: "XAF" } },
      { type: "tax", amount: { value: 90, currency: "XAF" } },
    ],
    extension: [
      { url: "quantity", valueInteger: 1 },
      { url: "manual", valueBoolean: true },
    ],
  };
  // Entries read from a line and written back unchanged must give an equal line, extensions and
  // tax included.
  const entries = manualEntries(line);
  expect(manualLine(entries, line)).toEqual(line);
  const edited = manualLine({ ...entries, quantity: 3 }, line);
  expect(edited.chargeItemCodeableConcept).toEqual(line.chargeItemCodeableConcept);
  // Base and tax both count per unit: (500 + 90) * 3 = 1770.
  expect(netTotal([edited])).toEqual({ value: 1770, currency: "XAF" });
});

test("the last record that an invoice bills can't be taken off it while the others are being", async () => {
  const other = { reference: "Encounter/f", resource: { ...visit, id: "f" } };
  const records = [valueReference, other].map((billed) => ({ url: "reference", valueReference: billed }));
  const host = await open({ ...DRAFT, extension: records }, "General info");
  // The check comes before settle, while the removal is still being stored. The record left over
  // has moved to place 0 and must already have lost its delete button, or a quick second press
  // would empty the invoice.
  fireEvent.press(screen.getByTestId(`${BILLED}-0-delete`));
  expect(screen.queryByTestId(`${BILLED}-0-delete`)).toBeNull();
  await settle();
  expect(host.stored.extension).toEqual([records[1]]);
});
