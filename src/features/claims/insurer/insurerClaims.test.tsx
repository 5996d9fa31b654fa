/*
 * Checks the insurer's side of claims: which step counts as a claim's latest, what a list row
 * says, what a claim entered by hand contains, and how the dialogs for decisions, payments, cover
 * and eligibility behave. The dialogs are drawn with mocked steps whose answers take the place of
 * the server's. The tests press by test id, type by label and then compare the screen with the
 * bodies that were sent.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import type { Coverage, Task } from "fhir/r4";
import type { ListedClaim } from "#/components/billing/claims/claimAmounts";
import type { ClaimExchange } from "#/components/billing/claims/claimExchange";
import { draw, openAt } from "#/testing/draw";
import { ClaimAdjudication } from "./ClaimAdjudication";
import { EligibilityCheck } from "./EligibilityCheck";
import { enteredClaim, NO_ENTRIES } from "./enteredClaim";
import { InsurerClaimDetail } from "./InsurerClaimDetail";
import { insurerClaimRow } from "./insurerClaimRow";
import { latestTaskByClaim } from "./latestTaskByClaim";

const xaf = (value: number) => ({ value, currency: "XAF" }) as const;
/**
 * An active claim with a single line of 1000 XAF and no total. Its number "No. a" follows from the
 * id, so a test can tell on screen which claim is shown.
 */
const claim = (id: string, exchange?: ClaimExchange): ListedClaim => ({
  resourceType: "Claim",
  id,
  status: "active",
  use: "claim",
  created: "2025-03-01",
  type: {},
  priority: {},
  patient: {},
  provider: {},
  insurance: [],
  identifier: [{ value: `No. ${id}` }],
  item: [{ sequence: 1, productOrService: {}, net: xaf(1000) }],
  exchange,
});
/**
 * The asynchronous act lets promises that the press sets off settle, so the screen can be checked
 * right after awaiting it.
 */
const press = (id: string) =>
  act(async () => {
    // What it gives back may still be under way.
    fireEvent.press(screen.getByTestId(id));
  });
const type = (label: RegExp, text: string) =>
  act(async () => fireEvent.changeText(screen.getByLabelText(label), text));

test("a claim's latest step is the one of the latest time, then of the greater id", () => {
  // Focuses on Claim/a unless the fields say otherwise, as they are spread last.
  const step = (fields: Partial<Task>): Task => ({
    resourceType: "Task",
    status: "draft",
    intent: "order",
    focus: { reference: "Claim/a" },
    ...fields,
  });
  const nine = step({ id: "9", lastModified: "2025-03-02" });
  // "old" counts by its change in January 2025, although it was authored in 2026, so nine replaces
  // it. Step 10 has the same time as nine, taken from authoredOn, and ids compare as strings: "10"
  // is less than "9", so nine stays. The step about an encounter is skipped.
  const latest = latestTaskByClaim([
    step({ id: "old", lastModified: "2025-01-01", authoredOn: "2026-01-01" }),
    nine,
    step({ id: "10", authoredOn: "2025-03-02" }),
    step({ focus: { reference: "Encounter/a" } }),
  ]);
  // Comparing the whole map as pairs also proves that the encounter got no entry.
  expect([...latest]).toEqual([["Claim/a", nine]]);
});

test("a row names who gave the care as far as it is known", () => {
  const providedBy = (provider: object) => insurerClaimRow({ ...claim("a"), provider }).providerName;
  // The record travels inside the reference, so the row finds it without any record on the device.
  const doctor = {
    resource: { resourceType: "Practitioner", name: [{ family: "Mbida", given: ["Josué"] }] },
  };
  const facility = { resource: { resourceType: "Organization", name: "Clinique du Lac" } };
  expect(providedBy(facility)).toBe("Clinique du Lac");
  // Only the order, doctor before facility, and the comma are fixed here; how the full name is put
  // together is left open.
  expect(
    providedBy({
      resource: { resourceType: "PractitionerRole", practitioner: doctor, organization: facility },
    }),
  ).toMatch(/Mbida.*, Clinique du Lac$/i);
  // With no record to look up, the display text of the reference is all there is.
  expect(providedBy({ display: "Dr Who" })).toBe("Dr Who");
  expect(providedBy({})).toBe("—");
});

test("the insurer accepts in part, then pays no more than that", async () => {
  const accepted: ClaimExchange = {
    routed: true,
    status: "partially-accepted",
    response: { outcome: "partial", totalBenefit: 800 },
  };
  // The first answer is false, as when the server did not accept the step; later ones give the new
  // standing of the claim.
  const onRespond = jest.fn().mockResolvedValueOnce(false).mockResolvedValue(accepted);
  const onPay = jest.fn().mockResolvedValue({ ...accepted, status: "paid", payments: [{ amount: 800 }] });
  // The claim handed in stays in review for the whole test, so the buttons can change only through
  // the exchange that a step gives back.
  draw(
    <ClaimAdjudication
      claim={claim("a", { routed: true, status: "in-review" })}
      onRespond={onRespond}
      onPay={onPay}
    />,
  );
  await press("featureclaim-adjudication-partial");
  const save = "featureclaim-adjudication-modal-cancelsavedelete-save";
  // No amount has been entered yet, so the dialog explains what is missing and stays open.
  await press(save);
  expect(screen.getByText("Enter the approved amount of every line.")).toBeOnTheScreen();
  await type(/^Approved amount — line 1/, "800");
  await press(save);
  // Not accepted by the server: nothing typed is lost.
  expect(screen.getByDisplayValue("800")).toBeOnTheScreen();
  // The same entry is sent a second time, and now it is accepted.
  await press(save);
  expect(onRespond).toHaveBeenLastCalledWith({
    outcome: "partial",
    items: [{ sequence: 1, approvedAmount: 800 }],
  });
  // Once the decision is accepted, it can't be taken again, and paying is offered instead.
  expect(screen.queryByTestId("featureclaim-adjudication-partial")).toBeNull();

  await press("featureclaim-adjudication-pay");
  const pay = "featureclaim-adjudication-payment-cancelsavedelete-save";
  // 800 of the 1000 asked for were approved and nothing has been paid, so 801 is one too many.
  await type(/^Amount paid/, "801");
  await press(pay);
  expect(screen.getByText("The amount exceeds what is left to pay.")).toBeOnTheScreen();
  await type(/^Amount paid/, "800");
  // A reference of blanks counts as none and must not appear in the body.
  await type(/^Transfer reference/, "  ");
  await press(pay);
  // Looking at all calls shows that 801 was not sent either: there is one call, with 800 and no
  // reference.
  expect(onPay.mock.calls).toEqual([[{ amount: 800 }]]);
  // The payment of 800 settles the whole benefit, so there is nothing left to pay.
  expect(screen.queryByTestId("featureclaim-adjudication-pay")).toBeNull();
});

test("corrected lines go with the decision, and the claim's own stay as the facility sent them", async () => {
  const onRespond = jest.fn().mockResolvedValue({ routed: true, status: "accepted" });
  // Kept in a variable, so that the very object handed to the screen can be checked for changes at
  // the end.
  const asked = claim("c", { routed: true, status: "submitted" });
  openAt(1400);
  draw(<InsurerClaimDetail claim={asked} onRespond={onRespond} onPay={jest.fn()} />, {
    clientRef: {} as never,
  });
  await act(async () => fireEvent.press(screen.getByRole("tab", { name: "Invoice details" })));
  await press("featureclaim-claiminvoicedetail-invoice-item-0-edit");
  await type(/^Price/, "777");
  await press("featureclaim-claiminvoicedetail-cancelsavedelete-save");
  // The correction is shown beside the decision before anything is sent.
  expect(screen.getByTestId("featureclaim-adjudication-corrected")).toHaveTextContent(/777/);

  await press("featureclaim-adjudication-complete");
  await press("featureclaim-adjudication-modal-cancelsavedelete-save");
  // The first argument of the first call is the body of the decision.
  const [{ correctedItems }] = onRespond.mock.calls[0];
  expect(correctedItems).toMatchObject([{ sequence: 1, net: xaf(777) }]);
  // The edit must work on a copy: the correction says 777 while the claim still says 1000.
  expect(asked.item?.[0].net).toEqual(xaf(1000));
});

test("cover is refused with a reason, and only on a request for cover", async () => {
  const onPreauth = jest.fn().mockResolvedValue({ routed: true, status: "preauth-refused" });
  const steps = { onRespond: jest.fn(), onPay: jest.fn(), onPreauth };
  // The kind serves as the id too, so the two claims differ in number as well as in the decisions
  // they allow.
  const shown = (kind: ClaimExchange["kind"]) =>
    claim(`${kind}`, { routed: true, kind, status: "submitted" });
  draw(<InsurerClaimDetail claim={shown("claim")} {...steps} />);
  expect(screen.queryByTestId("featureclaim-review-refuse")).toBeNull();

  // Another claim in the same place brings its own decisions.
  screen.rerender(<InsurerClaimDetail claim={shown("preauthorization")} {...steps} />);
  // The number proves that the second claim has replaced the first, before its buttons are
  // checked.
  expect(screen.getByText("No. preauthorization")).toBeOnTheScreen();
  expect(screen.queryByTestId("featureclaim-adjudication-complete")).toBeNull();
  await press("featureclaim-review-refuse");
  // Saving without a reason shows the rule, and the step is not called.
  await press("featureclaim-review-preauth-cancelsavedelete-save");
  expect(screen.getByText("Choose a reason for the rejection.")).toBeOnTheScreen();
  expect(onPreauth).not.toHaveBeenCalled();
});

test("a claim entered by hand names the coverage and who bills", () => {
  const coverage: Coverage = {
    resourceType: "Coverage",
    id: "c",
    status: "active",
    beneficiary: { reference: "Patient/p" },
    payor: [{ reference: "Organization/insurer" }],
  };
  // The items stay empty, which is why the claim is expected to have no lines.
  const entries = { ...NO_ENTRIES, coverage, organization: "o", doctor: "d" };
  // A partial match is needed because the claim also holds the time of its creation.
  expect(enteredClaim(entries)).toMatchObject({
    status: "draft",
    patient: { reference: "Patient/p" },
    insurer: { reference: "Organization/insurer" },
    insurance: [{ coverage: { reference: "Coverage/c" } }],
    provider: { reference: "Organization/o" },
    careTeam: [{ provider: { reference: "Practitioner/d" } }],
    item: [],
  });
  // Without a facility, the doctor moves from the care team to the provider.
  expect(enteredClaim({ ...entries, organization: "" }).provider).toEqual({ reference: "Practitioner/d" });
});

test("an answer about one patient's cover shows neither under another nor when asked anew", async () => {
  openAt(390);
  const coverage = (id: string): Coverage => ({
    resourceType: "Coverage",
    id,
    status: "active",
    identifier: [{ value: `NR-${id}` }],
    beneficiary: {},
    payor: [{ reference: "Organization/insurer" }],
  });
  // The promise below sets this at once, since its executor runs synchronously; the empty function
  // only gives the variable a value until then.
  let answer: (result: object) => void = () => undefined;
  const onCheck = jest.fn().mockReturnValue(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  // The ids match the keys of the coverage options, which is how each patient gets a coverage of
  // their own.
  const patients = ["a", "b"].map((id) => ({ resourceType: "Patient", id, name: [{ family: `Name${id}` }] }));
  const dialog = (show: boolean) => (
    <EligibilityCheck
      show={show}
      setShow={jest.fn()}
      patientCoverageOptions={{ a: { one: coverage("one") }, b: { two: coverage("two") } }}
      onCheck={onCheck}
    />
  );
  draw(dialog(true), { get: jest.fn().mockResolvedValue(patients), tenant: { type: "ehr" } });
  const choose = async (name: string, option: RegExp) => {
    fireEvent.press(screen.getByRole("combobox", { name }));
    // Waits until the options are drawn. The text may match more than once, and the last match is
    // the one pressed.
    const offered = await screen.findAllByText(option);
    await act(async () => fireEvent.press(offered[offered.length - 1]));
  };
  // Lets the mocked request for patients settle before one is chosen.
  await act(async () => {});
  await choose("Patient", /Namea/i);
  await choose("Coverage", /NR-one/);
  await press("featureclaim-eligibility-check");
  // The insurer comes from the payor of the chosen coverage; the coverage itself is not sent.
  expect(onCheck).toHaveBeenCalledWith({ patient: "Patient/a", insurer: "Organization/insurer" });
  // The answer about patient a is still under way when the choice changes to b.
  await choose("Patient", /Nameb/i);
  await act(async () => answer({ verdict: "eligible", eligible: true, reasons: [] }));
  // No coverage has been chosen for b yet, so there is nothing to check, and the verdict about a
  // must not show.
  await waitFor(() => expect(screen.getByTestId("featureclaim-eligibility-check")).toBeDisabled());
  expect(screen.queryByText("Patient covered")).toBeNull();

  await choose("Patient", /Namea/i);
  await choose("Coverage", /NR-one/);
  await press("featureclaim-eligibility-check");
  screen.rerender(dialog(false));
  await act(async () => answer({ verdict: "eligible", eligible: true, reasons: [] }));
  screen.rerender(dialog(true));
  // The same patient and coverage are chosen again, so a verdict kept from before the dialog was
  // closed would show here.
  await choose("Patient", /Namea/i);
  await choose("Coverage", /NR-one/);
  expect(screen.queryByText("Patient covered")).toBeNull();
  expect(screen.getByTestId("featureclaim-eligibility-check")).toBeEnabled();
});
