/*
 * Exercises the facility's side of claims: building one from an invoice, sending it from the
 * dialog, correcting a payment and filtering the list. The tests share one invoice and one
 * coverage; the first two work on plain data, the others draw components and drive them through
 * presses and typed text. Amounts expected below follow from the invoice fixture, so changing a
 * price or quantity there changes several tests.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import type { Coverage, Invoice, PaymentReconciliation } from "fhir/r4";
import Toast from "react-native-toast-message";
import { claimedItems } from "#/components/billing/claims/claimAmounts";
import { lineShares } from "#/components/billing/lineMoney";
import { draw, openAt } from "#/testing/draw";
import { ClaimAdd } from "./ClaimAdd";
import { ClaimList } from "./ClaimList";
import { newClaim } from "./newClaim";
import { PaymentCard } from "./PaymentCard";

const xaf = (value: number) => ({ value, currency: "XAF" }) as const;
/**
 * The first line counts 2 × 5,000 + 1,000 tax = 11,000, which is also `totalNet`. The second has
 * no price and a quantity of 0, to cover a line that lacks usable figures.
 */
const invoice: Invoice = {
  resourceType: "Invoice",
  id: "i",
  status: "issued",
  date: "2025-03-01",
  identifier: [{ value: "FA-1" }],
  totalNet: xaf(11000),
  lineItem: [
    {
      chargeItemCodeableConcept: { text: "X-ray" },
      priceComponent: [
        { type: "base", amount: xaf(5000) },
        { type: "tax", amount: xaf(1000) },
        { type: "deduction", amount: xaf(400) },
      ],
      extension: [{ url: "quantity", valueInteger: 2 }],
    },
    { extension: [{ url: "quantity", valueInteger: 0 }] },
  ],
};
const coverage: Coverage = {
  resourceType: "Coverage",
  id: "c",
  status: "active",
  identifier: [{ value: "NR-1" }],
  beneficiary: {},
  payor: [{ reference: "Organization/insurer" }],
};

test("a claim carries its invoice and what the invoice asks for", () => {
  // The spaces around the number are deliberate: the claim must carry it trimmed. The quantity of
  // 0 is expected to arrive as 1.
  const claim = newClaim({ patientId: "p", invoice, coverage, use: "claim", preAuthRef: " PEC-1 " });
  expect(claim).toMatchObject({
    insurance: [{ coverage: { reference: "Coverage/c" }, preAuthRef: ["PEC-1"] }],
    insurer: { reference: "Organization/insurer" },
    total: xaf(11000),
    item: [
      { sequence: 1, quantity: { value: 2 }, unitPrice: xaf(5000) },
      { sequence: 2, quantity: { value: 1 } },
    ],
  });
  // A line without a base price must leave the property out rather than claim a price.
  expect(claim.item?.[1]).not.toHaveProperty("unitPrice");
  expect(claimedItems(claim).map(({ claimed }) => claimed)).toEqual([11000, 0]);
  expect(claim.contained).toEqual([invoice]);
});

test("a line's shares add up to what the invoice counts for it", () => {
  // The tax counts once for the line, not per unit, and the deduction splits the total instead of
  // lowering it: 11,000 - 400 = 10,600.
  expect(lineShares(invoice.lineItem?.[0] ?? {})).toEqual({
    total: xaf(11000),
    deductible: xaf(400),
    nonDeductible: xaf(10600),
  });
});

test("a request for cover doesn't send a number that was typed for a claim", async () => {
  jest.spyOn(Toast, "show").mockImplementation();
  // The first save fails and later ones succeed, so one test covers both the failure and the
  // retry.
  const onSave = jest.fn().mockRejectedValueOnce(new Error("offline")).mockResolvedValue({});
  jest.spyOn(console, "error").mockImplementation();
  const setShow = jest.fn();
  draw(
    <ClaimAdd
      show
      allowPreauth
      setShow={setShow}
      onSave={onSave}
      patientInvoiceOptions={{ p: { i: invoice } }}
      patientCoverageOptions={{ p: { c: coverage } }}
    />,
    {
      get: jest.fn().mockResolvedValue([{ resourceType: "Patient", id: "p", name: [{ family: "Essomba" }] }]),
      tenant: { type: "ehr" },
    },
  );
  // Opens a picker by its label and presses the last match, as the same text may be on screen more
  // than once. The `act` wrapper lets updates that follow the press settle before the next step.
  const choose = async (name: string, option: RegExp) => {
    fireEvent.press(screen.getByRole("combobox", { name }));
    await act(async () => fireEvent.press((await screen.findAllByText(option)).at(-1) as never));
  };
  // The patients arrive.
  await act(async () => {});
  // Invoice and coverage options are grouped under the patient's id, so the patient is chosen
  // first.
  await choose("Patient", /Essomba/i);
  await choose("Invoice", /FA-1/);
  await choose("Coverage", /NR-1/);
  const save = screen.getByRole("button", { name: "Save" });
  await waitFor(() => expect(save).toBeEnabled());
  const number = screen.getByLabelText(/^Preauthorization no/);
  await act(async () => fireEvent.changeText(number, "PEC-1"));
  // With this number typed, a claim can't be saved; changing the type of request below lifts the
  // block without clearing the field.
  expect(save).toBeDisabled();
  await choose("Type of request", /planned care/);
  await waitFor(() => expect(save).toBeEnabled());

  await act(async () => fireEvent.press(save));
  // After the failed save the dialog must stay open, so that the second press can send the same
  // entries.
  expect(setShow).not.toHaveBeenCalled();
  await act(async () => fireEvent.press(save));
  expect(setShow).toHaveBeenCalledWith(false);
  // Index 1 is the retry, the call that succeeded.
  const [claim] = onSave.mock.calls[1];
  expect(claim.use).toBe("preauthorization");
  expect(claim.insurance[0]).not.toHaveProperty("preAuthRef");
});

test("a corrected payment keeps what wasn't touched", () => {
  const payment: PaymentReconciliation = {
    resourceType: "PaymentReconciliation",
    status: "active",
    created: "2025-03-01",
    paymentDate: "2025-03-01",
    paymentAmount: xaf(100),
    identifier: [{ system: "reference", value: "A" }],
    extension: [{ url: "note", valueString: "late" }],
  };
  const setData = jest.fn();
  draw(<PaymentCard editable item={payment} index={0} setData={setData} />);
  fireEvent.changeText(screen.getByDisplayValue("A"), "B");
  fireEvent.press(screen.getByTestId("featureclaim-claimdetail-paymentcard-cancelsavedelete-save"));
  // `setData` receives an updater, not a list, so the test runs it on the old list. Only the
  // identifier may differ; the note, dates and amount must come through unchanged.
  expect(setData.mock.calls[0][0]([payment])).toEqual([
    { ...payment, identifier: [{ system: "reference", value: "B" }] },
  ]);
});

test("a chosen state leaves only its claims", async () => {
  openAt(1400);
  const claim = newClaim({ patientId: "p", invoice, coverage, use: "claim" });
  // Both records come from the same claim, so the creation date is what tells their rows apart.
  const data = [
    { ...claim, id: "open", created: "2025-03-01" },
    { ...claim, id: "draft", created: "2025-04-02", status: "draft" as const },
  ];
  draw(<ClaimList data={data} onAdd={jest.fn()} onDetail={jest.fn()} />);
  expect(screen.getByText("April 2, 2025")).toBeVisible();
  fireEvent.press(screen.getByTestId("ui-listfilter-filterbtn"));
  fireEvent.press(await screen.findByRole("button", { name: "Draft" }));
  expect(screen.getByText("April 2, 2025")).toBeVisible();
  // The March claim isn't a draft and has to disappear, while the April one stays.
  expect(screen.queryByText("March 1, 2025")).toBeNull();
});
