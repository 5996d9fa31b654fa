/*
 * Tests the claim's invoice page by drawing it whole, with a stubbed client and a stubbed file
 * picker. The fixtures link to each other by id and reference, so names on the screen show that
 * the links were followed. The tests cover the policy and the billing parties, the choice of
 * coverage, deleting and validating lines, and replacing documents. Records arrive asynchronously,
 * so a test waits for its first text before it queries directly.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import type { Claim } from "fhir/r4";
import { pickFiles } from "#/platform/pickFiles";
import { draw } from "#/testing/draw";
import { ClaimInvoiceDetail } from "./ClaimInvoiceDetail";

// Replaces the platform's picker, so that a test can decide which files were "picked".
jest.mock("#/platform/pickFiles", () => ({ pickFiles: jest.fn() }));

const facility = { resourceType: "Organization", id: "facility", name: "Hôpital Bellerive" };
/**
 * Has no name of its own and is part of the facility. The claim's provider points here, so the
 * facility's name appears only if the parent is followed.
 */
const department = { resourceType: "Organization", id: "department", partOf: { resource: facility } };
const doctor = { resourceType: "Practitioner", id: "doctor", name: [{ family: "Manga" }] };
/**
 * The beneficiary's name is embedded, but the holder is a mere reference. The name of a holder can
 * thus be found only in the coverage whose beneficiary is that holder.
 */
const coverage = (id: string, name: string, holder: string) => ({
  resourceType: "Coverage",
  id: `coverage-${id}`,
  status: "active",
  beneficiary: {
    reference: `Patient/${id}`,
    resource: { resourceType: "Patient", name: [{ family: name }] },
  },
  policyHolder: { reference: `Patient/${holder}` },
});
/**
 * What the stubbed search gives for each resource type. The child's coverage names the mother as
 * holder, and her own record supplies "Ngono".
 */
const RECORDS: Record<string, object[]> = {
  Contract: [{ resourceType: "Contract", id: "policy", identifier: [{ value: "POL-7" }] }],
  Coverage: [coverage("child", "Essomba", "mother"), coverage("mother", "Ngono", "mother")],
  Organization: [facility],
  Practitioner: [doctor],
};
const item = (sequence: number, text: string) => ({
  sequence,
  productOrService: { text },
  net: { value: 100 },
});
/**
 * `more` is spread last, so it replaces whole fields: `claim({ item: [] })` has no lines at all.
 * The cast is needed because the fixture leaves out fields that the FHIR type requires.
 */
const claim = (more?: object) =>
  ({
    resourceType: "Claim",
    patient: { reference: "Patient/child" },
    insurance: [{ coverage: { resource: { contract: [{ reference: "Contract/policy" }] } } }],
    provider: {
      resource: {
        resourceType: "PractitionerRole",
        organization: { resource: department },
        practitioner: { resource: doctor },
      },
    },
    item: [item(1, "X-ray"), item(2, "Plaster"), item(3, "Crutches")],
    ...more,
  }) as unknown as Claim;

/**
 * The stub looks at the type alone and ignores search parameters, so these tests do not show
 * whether a query was narrowed correctly.
 */
const open = (shown: Claim) =>
  draw(<ClaimInvoiceDetail claim={shown} />, {
    searchResources: jest.fn(async (type: string) => RECORDS[type]) as never,
  });

test("names the policy, who it belongs to, and who bills", async () => {
  open(claim());
  // `findByText` waits for a text and fails on several matches, so each must appear exactly once.
  // The patterns ignore case, so the capitals used for family names do not matter.
  for (const text of ["POL-7", /Essomba/i, /Ngono/i, "Hôpital Bellerive", /Manga/i]) {
    expect(await screen.findByText(text)).toBeOnTheScreen();
  }
});

test("shows the claimed coverage, not another of the same patient under that policy", async () => {
  // Both coverages have the same patient, and the claimed one is cancelled while the other is
  // active. Picking by patient or preferring an active coverage would therefore show the wrong
  // one.
  const claimed = { ...RECORDS.Coverage[0], status: "cancelled", subscriberId: "SUB-1" };
  const another = { ...RECORDS.Coverage[0], id: "another", subscriberId: "SUB-2" };
  draw(
    <ClaimInvoiceDetail
      claim={claim({
        insurance: [{ coverage: { resource: { ...claimed, contract: [{ reference: "Contract/policy" }] } } }],
      })}
    />,
    {
      searchResources: jest.fn(
        async (type: string) => ({ ...RECORDS, Coverage: [claimed, another] })[type],
      ) as never,
    },
  );
  // Waiting here first gives the last check its meaning: "SUB-2" would be absent anyway before the
  // records arrive.
  expect(await screen.findByText("SUB-1")).toBeOnTheScreen();
  expect(screen.getByText("Cancelled")).toBeOnTheScreen();
  expect(screen.queryByText("SUB-2")).toBeNull();
});

test("lines can be deleted until they are validated", async () => {
  open(claim());
  await screen.findByText(/Plaster/);
  // Index 1 is the second line, "Plaster".
  fireEvent.press(screen.getAllByRole("button", { name: "Delete" })[1]);
  expect(screen.queryByText(/Plaster/)).toBeNull();
  // "Crutches" has sequence 3 but is now shown as #2, so the number follows the position and not
  // the stored sequence.
  expect(screen.getByText(/#2.*Crutches/)).toBeOnTheScreen();
  fireEvent.press(screen.getByRole("button", { name: "Validate" }));
  expect(screen.getByText("Validated")).toBeOnTheScreen();
  expect(screen.queryByRole("button", { name: "Delete" })).toBeNull();
});

test("a document is replaced in its place", async () => {
  // Queues the answer for one call of the picker, so it has to run before the button is pressed.
  const pick = (...names: string[]) =>
    jest
      .mocked(pickFiles)
      .mockResolvedValueOnce(names.map((name) => ({ name, readBase64: async () => "AA" })));
  // Without lines there are no line buttons, so index 0 of the "Edit" buttons below belongs to the
  // first document.
  open(claim({ item: [] }));
  pick("a.pdf", "b.pdf");
  // The asynchronous `act` lets the picker's promise settle and the resulting state change be
  // drawn.
  await act(async () => fireEvent.press(screen.getAllByRole("button", { name: "Add" })[1]));
  await screen.findByText(/b\.pdf/);
  pick("c.pdf");
  await act(async () => fireEvent.press(screen.getAllByRole("button", { name: "Edit" })[0]));
  // "c.pdf" takes the place of "a.pdf" as #1, and "b.pdf" stays #2. Removing the old one and
  // appending the new would give the reverse order.
  await waitFor(() => expect(screen.getByText(/#1.*c\.pdf/)).toBeOnTheScreen());
  expect(screen.getByText(/#2.*b\.pdf/)).toBeOnTheScreen();
});
