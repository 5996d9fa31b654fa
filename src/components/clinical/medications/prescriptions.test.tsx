/*
 * Draws prescriptions from FHIR records and checks two sides: what the cards tell, and what the
 * form hands to onUpdate after an edit. RECORDS feeds the first two table tests, and later tests
 * take entries from it by index, so its order matters. Edits reach the form as typed text, as
 * keys, or through the onChange of a replaced Select; a test then calls save() and reads the last
 * onUpdate call. Catalogues and value sets are loaded once, before the first test.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import type { Dosage, Medication, MedicationRequest, Reference, TimingRepeat } from "fhir/r4";
import { loadCatalogues } from "#/catalogues/registry";
import { Treatment } from "#/components/orders/Treatment";
import { fillValueSets } from "#/core/fillStores";
import { draw } from "#/testing/draw";
import { typeKeys } from "#/testing/typeKeys";
import { MedicationRequest as PrescriptionCard } from "./MedicationRequest";
import { MedicationRequestBlock } from "./MedicationRequestBlock";
import { MedicationRequestForm } from "./MedicationRequestForm";

/**
 * Holds the onChange of each drawn Select by its id, so a test can choose a code without opening a
 * list. The prefix "mock" is needed: jest lifts jest.mock above the imports and lets its factory
 * refer to outer variables with that prefix. The map is touched when a Select renders, by which
 * time it exists.
 */
const mockPickers = new Map<string | undefined, (code: string) => void>();
jest.mock("#/components/pickers/Select", () => ({
  Select: ({ id, onChange }: { id?: string; onChange: (code: string) => void }) => {
    // A new render overwrites the entry, so tests call get() again after each change instead of
    // keeping an old handler. Selects without an id share the key undefined, where the last one
    // drawn wins.
    mockPickers.set(id, onChange);
    return null;
  },
}));

/**
 * The changes are spread last and so win over the defaults. By default there is neither a medicine
 * nor a dosage; a test that depends on them must pass them.
 */
const request = (changes: Partial<MedicationRequest>): MedicationRequest => ({
  resourceType: "MedicationRequest",
  id: "m1",
  status: "active",
  intent: "order",
  subject: { reference: "Patient/1" },
  authoredOn: "2025-03-05T08:00:00Z",
  ...changes,
});

const UCUM = "http://unitsofmeasure.org";
/**
 * The code repeats the unit unless given: dose(40, "mg") has "mg" twice, while a tablet needs its
 * own code, as in dose(1, "tablet", "{tbl}").
 */
const dose = (value: number, unit: string, code = unit): Dosage["doseAndRate"] => [
  { doseQuantity: { value, unit, system: UCUM, code } },
];
const route = (code: string, display: string): Dosage["route"] => ({
  coding: [{ system: "http://snomed.info/sct", code, display }],
});
const ORAL = route("26643006", "Oral route");
/**
 * Its id must match the "#med0" reference in the first record, because a contained resource is
 * found by that fragment.
 */
const simvastatin: Medication = {
  resourceType: "Medication",
  id: "med0",
  code: { text: "Simvastatin 20 MG Oral Tablet" },
};

/** As other systems write them, and what a doctor must find in each. */
const RECORDS: [string, MedicationRequest, { name: string; taken: string[] }][] = [
  [
    "a medicine within the request, taken if needed",
    request({
      contained: [simvastatin],
      medicationReference: { reference: "#med0" },
      dosageInstruction: [
        {
          sequence: 1,
          text: "1 tablet when in pain, no more than 3",
          asNeededBoolean: true,
          timing: { repeat: { frequency: 4, period: 1, periodUnit: "d" } },
          route: ORAL,
          doseAndRate: dose(1, "tablet", "{tbl}"),
          maxDosePerPeriod: {
            numerator: { value: 3, unit: "tablet" },
            denominator: { value: 1, unit: "day", code: "d" },
          },
        },
      ],
    }),
    {
      name: "Simvastatin 20 MG Oral Tablet",
      taken: ["no more than 3", "4 times a day, only if needed", "At most 3 tablets a day"],
    },
  ],
  [
    "a medicine sent along, in steps",
    request({
      medicationReference: {
        reference: "Medication/9",
        resource: { resourceType: "Medication", code: { text: "Prednisolone 20 mg" } },
      } as Reference,
      dosageInstruction: [
        {
          sequence: 1,
          doseAndRate: dose(40, "mg"),
          route: ORAL,
          timing: {
            repeat: {
              frequency: 1,
              period: 1,
              periodUnit: "d",
              boundsDuration: { value: 5, unit: "days", code: "d", system: UCUM },
            },
          },
        },
        {
          sequence: 2,
          doseAndRate: dose(20, "mg"),
          route: ORAL,
          timing: { repeat: { frequency: 1, period: 1, periodUnit: "d" } },
        },
      ],
    }),
    { name: "Prednisolone 20 mg", taken: ["40 mg, 1 time a day, for 5 days", "20 mg, 1 time a day"] },
  ],
  [
    "a medicine by its name alone",
    request({
      medicationReference: { display: "Insulin glargine 100 IU/mL" },
      dosageInstruction: [
        {
          text: "10 units at bedtime",
          doseAndRate: dose(10, "IU", "[iU]"),
          route: route("34206005", "Subcutaneous route"),
          timing: { repeat: { when: ["HS"] } },
        },
      ],
    }),
    { name: "Insulin glargine 100 IU/mL", taken: ["10 units at bedtime", "Take 10 IU, at bedtime"] },
  ],
  [
    "a range of doses and of hours",
    request({
      medicationCodeableConcept: { text: "Paracetamol 500 mg" },
      dosageInstruction: [
        {
          doseAndRate: [
            { doseRange: { low: { value: 1, unit: "tablet" }, high: { value: 2, unit: "tablet" } } },
          ],
          timing: { repeat: { frequency: 1, period: 4, periodMax: 6, periodUnit: "h" } },
          route: ORAL,
          additionalInstruction: [{ text: "Not with alcohol" }],
        },
      ],
    }),
    { name: "Paracetamol 500 mg", taken: ["1 to 2 tablets, 1 time every 4 to 6 hours", "Not with alcohol"] },
  ],
  [
    "an infusion",
    request({
      medicationCodeableConcept: { text: "Ceftriaxone 1 g" },
      dosageInstruction: [
        {
          doseAndRate: dose(1, "g"),
          route: route("47625008", "Intravenous route"),
          timing: {
            repeat: {
              frequency: 1,
              period: 1,
              periodUnit: "d",
              duration: 30,
              durationUnit: "min",
              boundsDuration: { value: 7, unit: "d", code: "d", system: UCUM },
            },
          },
        },
      ],
    }),
    { name: "Ceftriaxone 1 g", taken: ["1 g, each time for 30 minutes, 1 time a day, for 7 days"] },
  ],
  [
    "a sentence alone",
    request({
      medicationCodeableConcept: { text: "Zinc" },
      dosageInstruction: [{ text: "As in the leaflet" }],
    }),
    { name: "Zinc", taken: ["As in the leaflet"] },
  ],
  [
    "a warning",
    request({ medicationCodeableConcept: { text: "Ibuprofen" }, doNotPerform: true }),
    { name: "Do not take: Ibuprofen", taken: [] },
  ],
];

// The tests look for names and choose codes without waiting for data, so loading has to finish
// first.
beforeAll(async () => {
  await loadCatalogues();
  await fillValueSets();
});

/**
 * Searches the whole drawn tree as one string, props included. No-break spaces become ordinary
 * ones, or "40 mg" typed here would not match a number and unit held together on screen. A phrase
 * must sit in one string of the tree to be found.
 */
const shown = () => JSON.stringify(screen.toJSON()).replaceAll("\u00a0", " ");

test.each(RECORDS)("%s: every card tells all of it", (_, record, { name, taken }) => {
  draw(<MedicationRequestForm medicationRequest={record} />);
  // The form and the full card must tell the name and each phrase about taking; Treatment and the
  // compact block below are held to the name alone. For the warning, the name includes "Do not
  // take:", so none of the four views may drop it.
  for (const text of [name, ...taken]) expect(shown()).toContain(text);
  // Each view is removed before the next is drawn, so that a phrase can't be found in the view
  // before it.
  screen.unmount();
  draw(<PrescriptionCard item={record} />);
  for (const text of [name, ...taken]) expect(shown()).toContain(text);
  screen.unmount();
  draw(<Treatment item={record} />);
  expect(shown()).toContain(name);
  screen.unmount();
  draw(<MedicationRequestBlock compact medicationRequests={[record]} />);
  expect(shown()).toContain(name);
});

/**
 * Presses the first element whose test id ends in "-save" and throws if there is none. The async
 * act lets promises started by the press settle before the expectations run.
 */
const save = () => act(async () => void fireEvent.press(screen.getAllByTestId(/-save$/)[0]));

// Guards the parts of a record that the form doesn't edit: contained medicines, codes, limits and
// later steps must come back as they were.
test.each(RECORDS)("%s: one changed field changes nothing else", async (_, record) => {
  const onUpdate = jest.fn();
  draw(<MedicationRequestForm editable medicationRequest={record} onUpdate={onUpdate} />);
  fireEvent.changeText(screen.getByLabelText("Refills"), "2");
  await save();
  // No entry of RECORDS has a dispenseRequest, so the expected one holds the refills alone. The
  // comparison ignores keys whose value is undefined.
  expect(onUpdate).toHaveBeenCalledWith({
    ...record,
    dispenseRequest: { numberOfRepeatsAllowed: 2 },
  });

  // The warning has no dosage and therefore no instruction field; its case ends here.
  if (!record.dosageInstruction) return;
  // Edits the first dosage. In the record with steps, the 20 mg step must return untouched, and a
  // written text such as "10 units at bedtime" must not be rewritten by this edit.
  fireEvent.changeText(screen.getAllByLabelText("Other instructions")[0], "after a meal");
  await save();
  const [first, ...others] = record.dosageInstruction;
  expect(onUpdate.mock.lastCall[0].dosageInstruction).toEqual([
    { ...first, patientInstruction: "after a meal" },
    ...others,
  ]);
});

test("another frequency leaves the dose's range and the limits, and is what the words tell", async () => {
  const onUpdate = jest.fn();
  const [, record] = RECORDS[0];
  const [dosage] = record.dosageInstruction ?? [];
  draw(<MedicationRequestForm editable medicationRequest={record} onUpdate={onUpdate} />);
  // Until a field changes, the words of the record are shown, although they differ from what the
  // fields would generate.
  expect(screen.getByDisplayValue("1 tablet when in pain, no more than 3")).toBeTruthy();
  fireEvent.changeText(screen.getByLabelText("Frequency"), "3");
  await save();
  // Going from 4 to 3 times a day replaces the text by a generated sentence. The spread demands
  // that sequence, asNeededBoolean, route and maxDosePerPeriod survive; the last gives "At most 3
  // tablets a day", which is a limit and not the new frequency.
  expect(onUpdate.mock.lastCall[0].dosageInstruction).toEqual([
    {
      ...dosage,
      text: "Take 1 tablet, 3 times a day, only if needed. At most 3 tablets a day.",
      timing: { repeat: { frequency: 3, period: 1, periodUnit: "d" } },
    },
  ]);
});

// Follows one form through a chain of edits, so each step starts from the state the one before it
// left. The order of the steps can't be changed without changing the expected sentences.
test("words that tell another dose give way to the new one, and stay as they are then typed", async () => {
  const onUpdate = jest.fn();
  const dosage = {
    text: "Take two 300 mg tablets by mouth three times a day for 7 days.",
    doseAndRate: dose(2, "tablet", "{tbl}"),
    route: ORAL,
    timing: { repeat: { frequency: 3, period: 1, periodUnit: "d", duration: 7, durationUnit: "d" } },
  } satisfies Dosage;
  const record = request({ medicationCodeableConcept: { text: "Quinine" }, dosageInstruction: [dosage] });
  draw(<MedicationRequestForm editable medicationRequest={record} onUpdate={onUpdate} />);
  const sentence = screen.getByLabelText("Instruction as written");
  // The ⌫ deletes the 2 before 1 is typed; without it the field would hold 21.
  typeKeys(() => screen.getByLabelText("Dose"), "⌫1");
  expect(sentence).toHaveDisplayValue("Take 1 tablet, 3 times a day, for 7 days.");
  // The words that were replaced stay readable, so that details missing from the new sentence,
  // here the 300 mg, can still be compared.
  expect(screen.getByText(`Before: ${dosage.text}`)).toBeVisible();
  // Back at the record's own dose, its original words return, not a generated sentence of the same
  // meaning.
  typeKeys(() => screen.getByLabelText("Dose"), "⌫2");
  expect(sentence).toHaveDisplayValue(dosage.text);
  typeKeys(() => screen.getByLabelText("Duration"), "⌫5");
  // Says 7 days while the field now says 5: typed words are accepted even where they differ from
  // the fields.
  const typed = "Take two 300 mg tablets with much water for 7 days.";
  fireEvent.changeText(sentence, typed);
  typeKeys(() => screen.getByLabelText("Frequency"), "⌫2");
  // The replaced words are now the typed ones, no longer those of the record.
  expect(screen.getByText(`Before: ${typed}`)).toBeVisible();
  typeKeys(() => screen.getByLabelText("Frequency"), "⌫3");
  // The frequency is 3 again, as when the words were typed, yet the generated sentence stays. It
  // follows the fields, hence 5 days and not 7.
  const told = "Take 2 tablets, 3 times a day, for 5 days.";
  expect(sentence).toHaveDisplayValue(told);
  fireEvent.changeText(sentence, `${told} By mouth.`);
  // Adding to a generated sentence does not make that sentence the one shown as "Before".
  expect(screen.getByText(`Before: ${typed}`)).toBeVisible();
  // The generated part is renewed from 2 to 3 tablets, while the added "By mouth." is kept behind
  // it.
  typeKeys(() => screen.getByLabelText("Dose"), "⌫3");
  await save();
  expect(onUpdate.mock.lastCall[0].dosageInstruction[0].text).toBe(
    "Take 3 tablets, 3 times a day, for 5 days. By mouth.",
  );
});

test("insulin in place of a tablet is neither swallowed nor counted in tablets, and its generic follows", async () => {
  const onUpdate = jest.fn();
  const coded = (code: string, text: string) => ({
    coding: [{ system: "http://www.whocc.no/atc", code }],
    text,
  });
  // The same concept serves as medicine and as generic, which is the starting point for the
  // generic to follow the medicine.
  const amlodipine = coded("C08CA01", "Amlodipine");
  const record = request({
    medicationCodeableConcept: amlodipine,
    extension: [{ url: "generic", valueCodeableConcept: amlodipine }],
    dosageInstruction: [
      {
        doseAndRate: dose(1, "tablet", "{tbl}"),
        route: ORAL,
        timing: { repeat: { frequency: 1, period: 1, periodUnit: "d" } },
      },
    ],
  });
  draw(<MedicationRequestForm editable medicationRequest={record} onUpdate={onUpdate} />);
  // If no Select with this id was drawn, the optional call does nothing and the expectations below
  // fail instead.
  await act(async () => mockPickers.get("ui-medicationrequestform-medication")?.("A10AB01"));
  // The tablet dose does not carry over to insulin, and saving is not offered until unit, route
  // and dose have been given again.
  expect(shown()).not.toContain("1 tablet");
  expect(screen.queryByText("Save")).toBeNull();

  // The picker's key is "iu", while the saved dose has the unit "IU" and the code "[iU]".
  await act(async () => mockPickers.get("doseunit")?.("iu"));
  await act(async () => mockPickers.get("route")?.("34206005"));
  fireEvent.changeText(screen.getByLabelText("Dose"), "10");
  await save();
  const [saved] = onUpdate.mock.lastCall;
  expect(saved.extension[0].valueCodeableConcept.coding[0].code).toBe("A10AB01");
  // Compares the text and the dose alone. The text also proves that once a day outlived the change
  // of medicine.
  expect(saved.dosageInstruction[0]).toMatchObject({
    text: "Take 10 IU, 1 time a day.",
    doseAndRate: dose(10, "IU", "[iU]"),
  });
});

/**
 * Gives a code without a text, so a name has to come from elsewhere.
 */
const atc = (code: string) => ({ coding: [{ system: "http://www.whocc.no/atc", code }] });
const [METFORMIN, GLIBENCLAMIDE] = ["A10BA02", "A10BB01"];

// The columns are the old dose, the old quantity, the tablets expected after the change and the
// quantity expected to be left. Two tablets and a quantity of 60 carry over as counts. 1000 mg
// belongs to the old medicine's strength, so the dose becomes 1 tablet and the 60,000 mg lose
// their value.
test.each([
  ["tablets", dose(2, "tablet", "{tbl}"), { value: 60, unit: "tablet" }, 2, 60],
  ["milligrams", dose(1000, "mg"), { value: 60_000, unit: "mg" }, 1, undefined],
])(
  "another medicine takes over a dose in %s only as a count",
  async (_, doseAndRate, quantity, tablets, left) => {
    const onUpdate = jest.fn();
    const record = request({
      medicationCodeableConcept: atc(METFORMIN),
      dosageInstruction: [{ doseAndRate, route: ORAL, timing: { repeat: { frequency: 2, period: 1 } } }],
      dispenseRequest: { quantity },
    });
    draw(<MedicationRequestForm editable medicationRequest={record} onUpdate={onUpdate} />);
    await act(async () => mockPickers.get("ui-medicationrequestform-medication")?.(GLIBENCLAMIDE));
    await save();
    const [saved] = onUpdate.mock.lastCall;
    expect(saved.dosageInstruction[0].doseAndRate).toEqual(dose(tablets, "tablet", "{tbl}"));
    // Accepts a missing quantity as well as one without a value, but dispenseRequest itself must
    // still be there.
    expect(saved.dispenseRequest.quantity?.value).toBe(left);
  },
);

test("while a dose isn't plain nothing is saved, also not the one before", async () => {
  const onUpdate = jest.fn();
  const [, record] = RECORDS[1];
  draw(<MedicationRequestForm editable medicationRequest={record} onUpdate={onUpdate} />);
  // This record has two steps and so two dose fields; the first is the one edited.
  const [field] = screen.getAllByLabelText("Dose");
  // Typed as a person would: "4" and "1" are valid doses on the way to "1/2". Neither may remain
  // as the dose to save once the text stops being a number.
  for (const text of ["4", "1", "1/", "1/2"]) fireEvent.changeText(field, text);
  expect(screen.queryByText("Save")).toBeNull();
  // The word "Save" is gone, but the element is still found by its test id. Pressing it must have
  // no effect.
  await save();
  expect(onUpdate).not.toHaveBeenCalled();
  // A decimal comma is understood: "0,5" is saved as 0.5 mg.
  fireEvent.changeText(field, "0,5");
  await save();
  expect(onUpdate.mock.lastCall[0].dosageInstruction[0].doseAndRate).toEqual(dose(0.5, "mg"));
});

/**
 * The repeat's own duration: how long one intake lasts when in hours, as with an infusion.
 */
const over = (duration: number, durationUnit: "h" | "d") => ({ duration, durationUnit });
/**
 * How long the whole course runs, kept in boundsDuration.
 */
const during = (value: number, unit: string) => ({
  boundsDuration: { value, unit, system: UCUM, code: unit },
});
/**
 * The const assertion keeps "d" a literal, as TimingRepeat requires of periodUnit.
 */
const everyDay = { frequency: 1, period: 1, periodUnit: "d" } as const;

// The last column is laid over the third, so it names just what changes. An emptied "every" falls
// back to 1, and a periodMax of 6 survives a new period of 5. Hours in duration belong to one
// intake: with 4 h alone the Duration field is empty, so "10" needs no ⌫ and becomes a course of
// 10 days. A course in weeks stays in weeks. A duration of 5 d does fill the field, and 10 is then
// written to both places.
test.each<[label: string, keys: string, from: TimingRepeat, to: TimingRepeat]>([
  ["every", "⌫4", { frequency: 1, period: 2, periodUnit: "wk" }, { period: 4 }],
  ["every", "⌫8", { frequency: 1, period: 6, periodUnit: "h" }, { period: 8 }],
  ["every", "⌫", { frequency: 1, period: 2, periodUnit: "wk" }, { period: 1 }],
  ["every", "⌫5", { frequency: 1, period: 4, periodMax: 6, periodUnit: "h" }, { period: 5 }],
  ["Duration", "10", { ...everyDay, ...over(4, "h") }, during(10, "d")],
  ["Duration", "⌫10", { ...everyDay, ...over(4, "h"), ...during(3, "wk") }, during(10, "wk")],
  ["Duration", "⌫10", { ...everyDay, ...over(24, "h"), ...during(7, "d") }, during(10, "d")],
  ["Duration", "⌫", { ...everyDay, ...over(4, "h"), ...during(7, "d") }, { boundsDuration: undefined }],
  ["Duration", "⌫10", { ...everyDay, ...over(5, "d") }, { ...over(10, "d"), ...during(10, "d") }],
])("%s, corrected by the keys %s in %j", async (label, keys, from, to) => {
  const onUpdate = jest.fn();
  const dosage = { doseAndRate: dose(10, "mg"), route: ORAL, timing: { repeat: from } };
  draw(
    <MedicationRequestForm
      editable
      medicationRequest={request({ medicationCodeableConcept: { text: "Q" }, dosageInstruction: [dosage] })}
      onUpdate={onUpdate}
    />,
  );
  typeKeys(() => screen.getByLabelText(label), keys);
  await save();
  // toEqual treats an undefined boundsDuration like a missing one, so either form passes for the
  // emptied field.
  expect(onUpdate.mock.lastCall[0].dosageInstruction[0].timing.repeat).toEqual({ ...from, ...to });
});

test.each(["Quantity", "Frequency", "Refills"])("%s takes no part of one", async (label) => {
  const onUpdate = jest.fn();
  const record = request({ dosageInstruction: [{ doseAndRate: dose(10, "mg"), route: ORAL }] });
  draw(<MedicationRequestForm editable medicationRequest={record} onUpdate={onUpdate} />);
  const field = screen.getByLabelText(label);
  // The first text is a valid whole number, so this also shows that an earlier 1 is not saved in
  // place of the final text.
  for (const text of ["1", "1.", "1.2", "1.25"]) fireEvent.changeText(field, text);
  // The field keeps what was typed and does not round it, which leaves the mistake visible.
  expect(field).toHaveProp("value", "1.25");
  await save();
  expect(onUpdate).not.toHaveBeenCalled();
});

// An active medicine has an empty list of marks, so a mark on it fails the test just as a missing
// one does on the others.
test.each([
  ["active", []],
  ["stopped", ["Stopped"]],
  ["entered-in-error", ["Entered in error"]],
  ["completed", ["Completed"]],
] as const)("a list of medicines says of one that is %s: %j", (status, marks) => {
  // The status follows the spread and so replaces the "active" of the first record.
  draw(<MedicationRequestBlock compact medicationRequests={[request({ ...RECORDS[0][1], status })]} />);
  // The pattern is tied to the start of a text, and the first child of each match is its wording.
  expect(screen.queryAllByText(/^(Stopped|Entered|Completed)/).map(({ children }) => children[0])).toEqual(
    marks,
  );
});

test("a generic that is the medicine's code alone has the medicine's name", () => {
  const medicine = { ...atc("B05BB01"), text: "Sodium chloride 0.9%" };
  // Has no text and no system; the code it shares with the medicine is what links it to the name.
  const generic = { coding: [{ code: "B05BB01" }] };
  draw(
    <MedicationRequestForm
      medicationRequest={request({
        medicationCodeableConcept: medicine,
        extension: [{ url: "generic", valueCodeableConcept: generic }],
      })}
    />,
  );
  expect(screen.getByTestId("ui-medicationrequestform-generic")).toHaveTextContent(/Sodium chloride 0.9%/);
});

// Zero refills is a statement and must appear as "0"; a record that is silent gets "N/A". Treating
// 0 as absent would merge the two.
test.each([
  [undefined, "N/A"],
  [{ numberOfRepeatsAllowed: 0 }, "0"],
])("of refills a card says no more than the record: %j", (dispenseRequest, text) => {
  draw(<MedicationRequestForm medicationRequest={request({ dispenseRequest })} />);
  // A partial match, since the element may hold its label beside the value.
  expect(screen.getByTestId("ui-medicationrequestform-refills")).toHaveTextContent(text, { exact: false });
});
