/*
 * Tests the request form as a user meets it, and beside it the plain functions that pick
 * coverages, find a claim's stage, name the facility and build the activity log. The form tests
 * share fillIn, which goes from the first choice to the press on Save, so they differ only in what
 * onSave answers. The other tests need no drawing and work on small made-up claims.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import type { Coverage } from "fhir/r4";
import type { ComponentProps } from "react";
import Toast from "react-native-toast-message";
import type { ListedClaim } from "#/components/billing/claims/claimAmounts";
import { pickFiles } from "#/platform/pickFiles";
import { draw } from "#/testing/draw";
import { claimActivities } from "./claimActivities";
import { providerName } from "./PatientReimbursementClaimList";
import { PatientReimbursementRequestAdd } from "./PatientReimbursementRequestAdd";
import { coverageOptions } from "./reimbursementRequest";
import { requestStage } from "./requestStage";

// The platform's file picker is replaced, so fillIn can decide which files come back.
jest.mock("#/platform/pickFiles", () => ({ pickFiles: jest.fn() }));

/**
 * The extra fields are spread last and so replace the defaults, which lets a test spoil one field
 * at a time.
 */
const coverage = (id: string, more?: object) =>
  ({
    resourceType: "Coverage",
    id,
    status: "active",
    identifier: [{ value: `NR-${id}` }],
    beneficiary: { reference: "Patient/child" },
    payor: [{ reference: "Organization/insurer" }],
    ...more,
  }) as Coverage;

/**
 * One coverage and one physician's role are given, so choosing the patient and the facility
 * settles both. The role carries no id of its own; "role" is only its key in the record.
 */
const PROPS: Partial<ComponentProps<typeof PatientReimbursementRequestAdd>> = {
  patientOptions: { child: { resourceType: "Patient", id: "child", name: [{ family: "Essomba" }] } },
  patientCoverageOptions: coverageOptions([coverage("1")]),
  providerOptions: { facility: { resourceType: "Organization", id: "facility", name: "Bellerive" } },
  physicianOptionsByProvider: {
    facility: { role: { resourceType: "PractitionerRole", practitioner: { reference: "Practitioner/d" } } },
  },
  physicianByReference: { "Practitioner/d": { resourceType: "Practitioner", name: [{ family: "Manga" }] } },
};

const choose = async (name: string, option: RegExp) => {
  fireEvent.press(screen.getByRole("combobox", { name }));
  // The option appears after the combobox is pressed, so it is awaited, and act lets the updates
  // that follow settle.
  await act(async () => fireEvent.press(await screen.findByText(option)));
};

async function fillIn(onSave: jest.Mock) {
  const setShow = jest.fn();
  draw(<PatientReimbursementRequestAdd {...PROPS} show setShow={setShow} onSave={onSave} />);
  await choose("Dependent", /Essomba/i);
  // Checked before any file is picked, while the list of attachments is still empty.
  expect(screen.getByText("Attach the paid invoice (at least one file)")).toBeOnTheScreen();
  await choose("Provider", /Bellerive/);
  // Both files come from one press on Add. Their content is always "AA", which the first test
  // finds again as the attachment's data.
  const files = ["invoice.jpg", "receipt.pdf"].map((name) => ({ name, readBase64: async () => "AA" }));
  jest.mocked(pickFiles).mockResolvedValue(files);
  await act(async () => fireEvent.press(screen.getByRole("button", { name: "Add" })));
  // Zero brings its message without a press on Save, because the form validates on each change.
  fireEvent.changeText(screen.getByLabelText("Amount paid"), "0");
  expect(await screen.findByText("Enter an amount greater than zero.")).toBeOnTheScreen();
  fireEvent.changeText(screen.getByLabelText("Amount paid"), "25000");
  const save = screen.getByRole("button", { name: "Save" });
  // Validation is asynchronous, and a press on a button that is still disabled would do nothing.
  await waitFor(() => expect(save).toBeEnabled());
  await act(async () => fireEvent.press(save));
  return setShow;
}

// Toast.show is replaced, so nothing is displayed and its calls can be checked.
beforeEach(() => jest.spyOn(Toast, "show").mockImplementation());

// Coverage and physician are never pressed in fillIn, yet both are in the request: the form set
// them as the only options. The answer "waits" also tries the path of a request kept on the
// device.
test("asks the insurer of the chosen person, with the only coverage and physician there are", async () => {
  const onSave = jest.fn().mockResolvedValue("waits");
  const setShow = await fillIn(onSave);
  expect(onSave).toHaveBeenCalledWith(
    expect.objectContaining({
      status: "draft",
      insurance: [{ focal: false, sequence: 1, coverage: { reference: "Coverage/1" } }],
      insurer: { reference: "Organization/insurer" },
      patient: { reference: "Patient/child" },
      provider: { reference: "PractitionerRole/role" },
      item: [
        { sequence: 1, productOrService: { text: "Amount paid" }, net: { value: 25000, currency: "XAF" } },
      ],
    }),
  );
  // Takes the request itself, since objectContaining cannot show that a property is absent.
  const [sent] = onSave.mock.calls[0];
  expect(sent).not.toHaveProperty("extension");
  // Files are numbered from 1 in the order they were picked.
  expect(sent.supportingInfo).toMatchObject([
    { sequence: 1, valueAttachment: { title: "invoice.jpg", data: "AA" } },
    { sequence: 2, valueAttachment: { title: "receipt.pdf" } },
  ]);
  expect(setShow).toHaveBeenCalledWith(false);
  // The form has closed, but a waiting request gets no word of success.
  expect(Toast.show).not.toHaveBeenCalled();
});

test("keeps what was entered when the request is refused", async () => {
  // A resolved false means refusal, so the form must neither close nor empty its amount.
  const setShow = await fillIn(jest.fn().mockResolvedValue(false));
  expect(setShow).not.toHaveBeenCalled();
  expect(screen.getByDisplayValue("25000")).toBeOnTheScreen();
});

test("offers coverages in force that have a number", () => {
  // Each of these spoils one thing: the status, the number, the beneficiary, or the payor, which
  // is here a patient.
  const others = [
    coverage("2", { status: "cancelled" }),
    coverage("3", { identifier: [] }),
    coverage("4", { beneficiary: undefined }),
    coverage("5", { payor: [{ reference: "Patient/child" }] }),
  ];
  // The outer key "child" comes from the reference "Patient/child", the inner one from the
  // coverage's id.
  expect(coverageOptions([coverage("1"), ...others])).toEqual({ child: { "1": coverage("1") } });
});

/**
 * The cast lets a case state only the fields it is about.
 */
const claim = (fields: object) => ({ resourceType: "Claim", ...fields }) as ListedClaim;

// The claim's status and that of its exchange are read together: a cancelled claim is history even
// while its exchange is in review, and an exchange status that is not known falls back to
// "request".
test.each([
  [{ status: "draft" }, "request"],
  [{ status: "active", exchange: { status: "awaiting-medical-review" } }, "pending"],
  [{ status: "active", exchange: { status: "partially-paid" } }, "need_payment"],
  [{ status: "cancelled", exchange: { status: "in-review" } }, "history"],
  [{ status: "active", exchange: { status: "unheard-of" } }, "request"],
])("a claim that is %j is found under %s", (fields, stage) =>
  expect(requestStage(claim(fields))).toBe(stage),
);

const facility = { resource: { name: "Bellerive" } };
// A role's department gives way to the facility it is part of, so "X-ray" within "Bellerive" is
// named "Bellerive"; without a parent its own name stands. A practitioner alone names no facility.
test.each([
  [{ resourceType: "Organization", name: "Clinic" }, "Clinic"],
  [
    { resourceType: "PractitionerRole", organization: { resource: { name: "X-ray", partOf: facility } } },
    "Bellerive",
  ],
  [{ resourceType: "PractitionerRole", organization: { resource: { name: "X-ray" } } }, "X-ray"],
  [{ resourceType: "Practitioner" }, undefined],
])("names the facility behind %j", (resource, name) =>
  expect(providerName(claim({ provider: { resource } }))).toBe(name),
);

test("the activity log holds the claim's own events, the latest first", () => {
  // The payment of 50 has no date, so four events give only three texts.
  const exchange = {
    medicalReview: { opinions: [{ date: "2025-03-05", opinion: "favorable" }] },
    payments: [{ amount: 100, date: "2025-04-01" }, { amount: 50 }],
  };
  const texts = claimActivities(claim({ created: "2025-03-01", exchange })).map(({ text }) => text);
  expect(texts).toEqual([
    "Payment received: 100 XAF",
    "Medical opinion: Favourable",
    "Request sent to the insurer",
  ]);
});
