/*
 * Renders the allergy, condition and procedure blocks and checks what the host is asked to store
 * and what the user then sees. Pickers, the date input and code systems are mocked, so a test
 * picks a code by calling the handler from the latest draw, while text fields and buttons are
 * found on the screen. `later` leaves a host's answer open, which lets a test act in between. Work
 * and drafts live in modules, not in components: those of consultation "e" pass from one test to
 * the next, so a test mustn't leave anything there that the next would trip over.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import type { AllergyIntolerance, Encounter, Procedure } from "fhir/r4";
import { type ReactElement, useState } from "react";
import { enqueueDictation, pendingDictations$ } from "#/core/dictationQueue";
import { general$ } from "#/core/stores";
import { builtInTenant } from "#/core/tenant";
import { i18n } from "#/i18n/i18n";
import { DictationScope } from "../dictation/DictationScope";
import { AllergyBlock, type AllergyBlockProps } from "./AllergyBlock";
import { forgetWork, resumeWork, UnsavedWorkContext } from "./block/unsavedWork";
import { ConditionBlock } from "./ConditionBlock";
import { unsavedEntries } from "./consultation/unsavedEntries";
import { ProcedureBlock } from "./ProcedureBlock";

type PickerProps = {
  id?: string;
  value?: string;
  onChange: (code: string) => void;
  prepend?: ReactElement<{ onChange: (checked: boolean) => void }>;
};

/**
 * Jest lifts the mocks above the imports and lets their factories name outer variables only when
 * these start with "mock". The map is first touched when a picker is drawn, and by then it exists.
 */
const mockPickers = new Map<string, PickerProps>();
jest.mock("#/components/pickers/Select", () => ({
  Select: (props: PickerProps) => {
    mockPickers.set(props.id ?? "", props);
    return null;
  },
}));
jest.mock("#/components/pickers/AddPicker", () => ({
  AddPicker: (props: PickerProps) => {
    mockPickers.set(props.id ?? "", props);
    return null;
  },
}));
const mockDays = new Map<string | undefined, (day: string) => void>();
jest.mock("#/components/pickers/DateInput", () => ({
  DateInput: ({ id, onChange }: { id?: string; onChange: (day: string) => void }) => {
    mockDays.set(id, onChange);
    return null;
  },
}));
// The name asked for is ignored, so every code system holds the same codes. That is why
// "confirmed" can serve as a verification status and, further down, as a diagnosis role.
jest.mock("#/core/hooks/useCodeSystem", () => ({
  useCodeSystem: () => ({
    options: { "1": "Peanut", "2": "Pollen", active: "Active", confirmed: "Confirmed", inactive: "Inactive" },
    contains: [{ system: "http://snomed.info/sct", code: "1", display: "Peanut" }],
  }),
}));

beforeAll(() => i18n.changeLanguage("en"));
beforeEach(() => {
  mockPickers.clear();
  general$.tenantSettings.set(builtInTenant("ehr"));
});

const allergy = (id: string, fields: Partial<AllergyIntolerance> = {}): AllergyIntolerance => ({
  resourceType: "AllergyIntolerance",
  id,
  patient: { reference: "Patient/1" },
  code: { coding: [{ code: "1" }], text: "Peanut" },
  recordedDate: "2025-01-01",
  ...fields,
});

/**
 * The handler is looked up at the call, after earlier draws. A picker that isn't there is passed
 * over in silence, so a wrong id shows only in a later expectation.
 */
const pick = (id: string, code: string) => act(async () => mockPickers.get(id)?.onChange(code));
/**
 * Values in the order of the screen. It throws when there is no such field, so it can't be used to
 * expect an empty list.
 */
const onsets = () => screen.getAllByLabelText("Onset").map((field) => field.props.value);
const typeOnset = (text: string, place = 0) =>
  fireEvent.changeText(screen.getAllByLabelText("Onset")[place], text);
const press = (action: "save" | "cancel" | "delete", place = 0) =>
  // Not given back: the host may take its time.
  act(async () => {
    fireEvent.press(screen.getAllByTestId(`-cancelsavedelete-${action}`)[place]);
  });

/** An answer that the test gives when it likes. */
function later<T>() {
  // The executor below runs at once, so `answer` is the promise's own resolver before anyone can
  // call it. Going through `act` lets the draws that follow the answer finish before the test goes
  // on.
  let answer: (value: T) => void = () => undefined;
  const promise = new Promise<T>((resolve) => {
    answer = resolve;
  });
  return { promise, answer: (value: T) => act(async () => answer(value)) };
}

function Block(props: AllergyBlockProps) {
  return <AllergyBlock id="block" editable {...props} />;
}

type Host = Pick<AllergyBlockProps, "onAdd" | "onUpdate" | "onDelete">;

/**
 * The work comes from `resumeWork`, so a second mount with the same id meets the entries of the
 * first, as when a screen is left and opened again. The host's list is always the bare allergy
 * "a": what was stored never comes back through it.
 */
function Consultation({ id = "e", ...host }: Host & { id?: string }) {
  const [work] = useState(() => resumeWork(id));
  return (
    <UnsavedWorkContext value={work}>
      <DictationScope of={`Encounter/${id}`}>
        <Block autoSave allergies={[allergy("a")]} {...host} />
      </DictationScope>
    </UnsavedWorkContext>
  );
}

/** What "Finish" would ask about. */
const told = () => unsavedEntries({ resourceType: "Encounter", id: "e", class: {}, status: "in-progress" });

/**
 * A host that holds its list: `setAllergies` brings stored changes back. It starts with two
 * records, so an added one stands at place 2.
 */
function StoringHost(props: AllergyBlockProps) {
  const [allergies, setAllergies] = useState<AllergyIntolerance[] | undefined>([allergy("a"), allergy("b")]);
  return <Block {...props} {...{ allergies, setAllergies }} />;
}

test("saves what was changed and nothing else", async () => {
  const stored = allergy("a", {
    onsetString: "childhood",
    reaction: [
      { severity: "severe", manifestation: [{ text: "Rash" }] },
      { manifestation: [{ text: "Cough" }] },
    ],
    clinicalStatus: { coding: [{ code: "active", userSelected: true }] },
    verificationStatus: { text: "sure" },
    language: "fr",
  });
  const onUpdate = jest.fn();
  render(<Block allergies={[stored]} onUpdate={onUpdate} />);
  typeOnset("last year");
  await press("save");
  expect(onUpdate.mock.calls).toEqual([[{ ...stored, onsetString: "last year" }]]);

  // An emptied field leaves the record; an empty text in its place would fail the comparison.
  typeOnset("");
  await press("save");
  const { onsetString, ...withoutOnset } = stored;
  expect(onUpdate).toHaveBeenLastCalledWith(withoutOnset);
});

test("what was typed but not saved isn't read as part of the record, and is there for the next edit", () => {
  const stored = [allergy("a", { onsetString: "childhood" })];
  const { rerender } = render(<Block allergies={stored} />);
  typeOnset("last year");
  // Read-only, the card shows the stored text and leaves the typed one in its entry, from where
  // the next editable draw takes it up.
  rerender(<Block allergies={stored} editable={false} />);
  expect(screen.queryByText("last year")).toBeNull();
  expect(screen.getByText("childhood")).toBeTruthy();
  rerender(<Block allergies={stored} />);
  expect(onsets()).toEqual(["last year"]);
});

test("a new record shows at once and keeps what is typed while the host stores it", async () => {
  const stored = later<string>();
  const onAdd = jest.fn((_: AllergyIntolerance) => stored.promise);
  const onUpdate = jest.fn();
  const consultation = { resourceType: "Encounter", id: "e", class: {}, status: "in-progress" } as const;
  const subject = { reference: "Patient/1" };
  const block = (allergies: AllergyIntolerance[]) => (
    <Block {...{ allergies, consultation, subject, onAdd, onUpdate }} />
  );
  const { rerender } = render(block([]));
  await pick("ui-allergyblock-temp", "1");
  typeOnset("yesterday");
  // Another record arrives from the host, which doesn't know the new one yet.
  rerender(block([allergy("b", { onsetString: "old" })]));
  expect(onsets()).toEqual(["old", "yesterday"]);

  const [added] = onAdd.mock.calls[0];
  expect(added).toMatchObject({
    patient: subject,
    encounter: { reference: "Encounter/e" },
    code: { text: "Peanut" },
  });
  // This save waits for its turn behind the open add. Sent now, it would go out under a temporary
  // id that the host doesn't store the record by.
  await press("save", 1);
  expect(onUpdate).not.toHaveBeenCalled();
  await stored.answer("stored");
  expect(onUpdate).toHaveBeenCalledWith(expect.objectContaining({ id: "stored", onsetString: "yesterday" }));

  // The host's copy has another id but the same record key, so it takes the place of the added
  // one: two fields, not three.
  rerender(
    block([allergy("b", { onsetString: "old" }), { ...added, id: "stored", onsetString: "yesterday" }]),
  );
  expect(onsets()).toEqual(["old", "yesterday"]);
});

test("what is typed while a save waits for its answer can be saved before that", async () => {
  const stored = later<void>();
  // Only the first answer is held back. Later calls give undefined, which counts as stored, since
  // only `false` or an error refuses an update.
  const onUpdate = jest.fn().mockReturnValueOnce(stored.promise);
  render(<StoringHost onUpdate={onUpdate} />);
  for (const text of ["childhood", "last year"]) {
    typeOnset(text);
    await press("save");
  }
  expect(onUpdate).toHaveBeenCalledTimes(1);
  await stored.answer();
  expect(onUpdate).toHaveBeenLastCalledWith(expect.objectContaining({ onsetString: "last year" }));
});

test("shows a new record once when the host's list brings it before its id", async () => {
  const stored = later<string>();
  const onAdd = jest.fn((_: AllergyIntolerance) => stored.promise);
  const { rerender } = render(<Block allergies={[]} onAdd={onAdd} />);
  await pick("ui-allergyblock-temp", "1");
  typeOnset("typed");
  // The copy keeps the name that `add` gave the record. By this its key is found although no
  // answer has yet tied "stored" to it; by id alone there would be two.
  rerender(<Block allergies={[{ ...onAdd.mock.calls[0][0], id: "stored" }]} onAdd={onAdd} />);
  expect(onsets()).toHaveLength(1);
  await stored.answer("stored");
  expect(onsets()).toEqual(["typed"]);
});

test("what is typed about a record stays in its consultation, though another patient's has the same id", () => {
  render(<Consultation id="one" />);
  typeOnset("last year");
  screen.unmount();
  // Clears the work in memory, so that the last render can only draw on the kept draft. Its id is
  // "one/a": work on "one" finds it by the start "one/" and keys it as "AllergyIntolerance/a",
  // while work on "another" passes it over.
  forgetWork("one");
  render(<Consultation id="another" />);
  expect(onsets()).toEqual([""]);
  screen.unmount();
  render(<Consultation id="one" />);
  expect(onsets()).toEqual(["last year"]);
});

test("a new record that is refused after its screen was left is there to be stored when it opens again", async () => {
  const refusal = later<undefined>();
  // Undefined instead of an id means that the host stored nothing, so the record stays new and the
  // next save adds it again.
  const onAdd = jest.fn().mockReturnValueOnce(refusal.promise).mockResolvedValue("stored");
  const { unmount } = render(<Consultation onAdd={onAdd} />);
  await pick("ui-allergyblock-temp", "1");
  typeOnset("yesterday", 1);
  unmount();
  await refusal.answer(undefined);
  expect(told()).toHaveLength(1);

  const again = render(<Consultation onAdd={onAdd} />);
  expect(onsets()).toEqual(["", "yesterday"]);
  await press("save", 1);
  expect(onAdd).toHaveBeenLastCalledWith(expect.objectContaining({ onsetString: "yesterday" }));
  expect(told()).toEqual([]);
  // Once stored, the record is the host's to show. This host doesn't list it, so the reopened
  // block lets go of its own entry and only "a" remains.
  again.unmount();
  render(<Consultation onAdd={onAdd} />);
  expect(onsets()).toEqual([""]);
});

test("a new condition can be stored at a second try also where conditions can't be changed", async () => {
  const onAdd = jest.fn().mockResolvedValueOnce(undefined).mockResolvedValue("stored");
  // Without `onUpdate` the second try can succeed only as another add: the pick gets no id, the
  // button gets "stored".
  render(<ConditionBlock editable type="symptom" subject={{ reference: "Patient/1" }} onAdd={onAdd} />);
  await pick("ui-conditionblock-temp", "1");
  typeOnset("yesterday");
  await act(async () => fireEvent.press(screen.getByTestId("ui-conditionblock-cancelsavedelete-save")));
  expect(onAdd).toHaveBeenLastCalledWith(expect.objectContaining({ onsetString: "yesterday" }));
  expect(screen.queryByText("Not stored yet. Save to try again.")).toBeNull();
});

test("a change that is refused after its screen was left is told of until a save succeeds", async () => {
  const refusal = later<boolean>();
  const onUpdate = jest.fn().mockReturnValueOnce(refusal.promise);
  const { unmount } = render(<Consultation onUpdate={onUpdate} />);
  typeOnset("last year");
  await press("save");
  unmount();
  await refusal.answer(false);
  expect(told()).toMatchObject([{ id: "a", onsetString: "last year" }]);

  render(<Consultation onUpdate={onUpdate} />);
  expect(onsets()).toEqual(["last year"]);
  await press("save");
  expect(onUpdate).toHaveBeenCalledTimes(2);
  expect(told()).toEqual([]);
});

test.each([
  ["failed", () => Promise.reject(new Error("offline"))],
  ["refused", () => Promise.resolve(false)],
])("a %s save can be tried again, and nothing typed elsewhere is lost by it", async (_, fail) => {
  jest.spyOn(console, "warn").mockImplementation(() => undefined);
  const onUpdate = jest.fn().mockImplementationOnce(fail);
  render(<StoringHost onUpdate={onUpdate} />);
  typeOnset("one");
  typeOnset("two", 1);
  await press("save");
  expect(screen.getByText("Not stored yet. Save to try again.")).toBeTruthy();
  await press("cancel");
  expect(onsets()).toEqual(["", "two"]);
  expect(screen.queryByText("Not stored yet. Save to try again.")).toBeNull();

  typeOnset("one");
  await press("save");
  expect(onUpdate).toHaveBeenCalledTimes(2);
  expect(onsets()).toEqual(["one", "two"]);
  // Cancel takes back only what wasn't stored: "two" goes, while "one" is by now the record's own.
  await press("cancel", 1);
  expect(onsets()).toEqual(["one", ""]);
});

test.each([
  ["couldn't be stored", () => Promise.reject(new Error("offline"))],
  ["got no id", () => Promise.resolve(undefined)],
])("a new record that %s is added again by its save button, as it then is", async (_, fail) => {
  jest.spyOn(console, "warn").mockImplementation(() => undefined);
  const onAdd = jest.fn().mockImplementationOnce(fail).mockResolvedValue("stored");
  const onUpdate = jest.fn();
  render(<StoringHost onAdd={onAdd} onUpdate={onUpdate} />);
  await pick("ui-allergyblock-temp", "1");
  typeOnset("typed", 2);
  // Still new after the failure, so the save button leads to `onAdd`, not to an update under an id
  // that the host never gave.
  await press("save", 2);
  expect(onAdd).toHaveBeenLastCalledWith(expect.objectContaining({ onsetString: "typed" }));
  expect(onUpdate).not.toHaveBeenCalled();

  typeOnset("later", 2);
  await press("save", 2);
  expect(onUpdate).toHaveBeenCalledWith(expect.objectContaining({ id: "stored", onsetString: "later" }));
  expect(onAdd).toHaveBeenCalledTimes(2);
});

test("the compact mode gathers records by code and opens them for editing", async () => {
  const recorded = (recordedDate: string, criticality: "high" | "low") => ({ recordedDate, criticality });
  const pollen = { coding: [{ code: "2" }] };
  // "a" and "c" share code "1" and form one group. "High" can come from "a" alone, though "c" is
  // newer, so the badge isn't simply that of the latest record. "d" has a text but no code.
  const allergies = [
    allergy("a", recorded("2020-01-01", "high")),
    allergy("b", { ...recorded("2021-01-01", "low"), code: pollen }),
    allergy("c", recorded("2024-01-01", "low")),
    allergy("d", { code: { text: "Dust" } }),
  ];
  const onDelete = jest.fn();
  render(<Block compact allergies={allergies} onDelete={onDelete} />);
  expect(screen.getByTestId("ui-allergyblock-badge-0")).toHaveTextContent("High");
  await act(async () => fireEvent.press(screen.getByText("Pollen")));
  expect(screen.getByText("1 of 4 items")).toBeTruthy();
  await press("delete");
  expect(onDelete).toHaveBeenCalledWith(allergies[1]);
  // The block hides the deleted record although the host still passes all four: one of four shown
  // becomes none of three.
  expect(screen.getByText("0 of 3 items")).toBeTruthy();
});

test("a procedure keeps the form of its time until another one is picked", async () => {
  const procedure: Procedure = {
    resourceType: "Procedure",
    id: "p",
    status: "in-progress",
    subject: {},
    code: { coding: [{ code: "1" }] },
    performedString: "as a child",
  };
  const onUpdate = jest.fn();
  render(<ProcedureBlock editable procedures={[procedure]} onUpdate={onUpdate} />);
  await pick("ui-procedureblock-status-0", "completed");
  await act(
    async () => void fireEvent.press(screen.getByTestId("ui-procedureblock-cancelsavedelete-0-save")),
  );
  expect(onUpdate).toHaveBeenCalledWith({ ...procedure, status: "completed" });
});

test("a past procedure ends on the day that is picked for its start, unless it has an end of its own", async () => {
  const onUpdate = jest.fn();
  const procedure = (performedPeriod: Procedure["performedPeriod"]): Procedure => ({
    resourceType: "Procedure",
    id: String(performedPeriod?.end),
    status: "completed",
    subject: {},
    code: { coding: [{ code: "1" }] },
    performedPeriod,
  });
  const today = "2026-03-02T10:00:00Z";
  // In the first, start and end are the same, so both move to the picked day; in the second the
  // end of 2026-03-01 differs from the start and stays.
  const procedures = [
    procedure({ start: today, end: today }),
    procedure({ start: "2026-02-20", end: "2026-03-01" }),
  ];
  render(<ProcedureBlock editable procedures={procedures} onUpdate={onUpdate} />);
  for (const place of [0, 1]) {
    act(() => mockDays.get(`ui-procedureblock-performed-${place}`)?.("2015-06-01"));
    const save = screen.getByTestId(`ui-procedureblock-cancelsavedelete-${place}-save`);
    await act(async () => void fireEvent.press(save));
  }
  expect(onUpdate.mock.calls.map(([{ performedPeriod }]) => performedPeriod)).toEqual([
    { start: "2015-06-01", end: "2015-06-01" },
    { start: "2015-06-01", end: "2026-03-01" },
  ]);
});

test("the consultation's diagnoses name a procedure by its stored id, and no deleted one", async () => {
  jest.spyOn(console, "warn").mockImplementation(() => undefined);
  const onAdd = jest.fn().mockRejectedValueOnce(new Error("offline")).mockResolvedValue("stored");
  // Held outside React, so the block learns of a change only when it is drawn again.
  let latest: Encounter = { resourceType: "Encounter", id: "e", class: {}, status: "in-progress" };
  const setConsultation = (changed: Encounter) => {
    latest = changed;
  };
  const block = () => (
    <ProcedureBlock editable diagnosis consultation={latest} {...{ setConsultation, onAdd }} />
  );
  const { rerender } = render(block());
  await pick("ui-procedureblock-0", "1");
  const use = "ui-procedureblock-diagnosisuse-0";
  // The checkbox is handed to the picker as `prepend`, and the mocked picker draws nothing, so it
  // is reached through its props.
  await act(async () => mockPickers.get(use)?.prepend?.props.onChange(true));
  await pick(use, "confirmed");
  const pressed = (action: string) =>
    act(
      async () => void fireEvent.press(screen.getByTestId(`ui-procedureblock-cancelsavedelete-0-${action}`)),
    );
  await pressed("save");
  // The add at the pick failed, so the diagnosis had to wait for the id that the second one
  // brought; a temporary id would stay in the consultation for good.
  expect(latest.diagnosis).toEqual([
    { condition: { reference: "Procedure/stored" }, use: expect.objectContaining({ text: "Confirmed" }) },
  ]);
  // Whether there is a diagnosis to remove is read from the consultation as drawn; without this
  // draw the block would still see none and leave the entry.
  rerender(block());
  await pressed("delete");
  expect(latest.diagnosis).toEqual([]);
});

test.each([
  ["rejects", () => Promise.reject(new Error("offline"))],
  ["answers false", async () => false],
])("a record whose deletion the host %s is back in its place, with what was typed", async (_, onDelete) => {
  jest.spyOn(console, "warn").mockImplementation(() => undefined);
  const allergies = ["a", "b", "c"].map((id) => allergy(id, { onsetString: id }));
  render(<Block allergies={allergies} onDelete={onDelete} />);
  typeOnset("since May", 1);
  await press("delete", 1);
  expect(onsets()).toEqual(["a", "since May", "c"]);
  expect(screen.getByText(/couldn't be deleted/)).toBeTruthy();
});

test("shows nothing to read when there is nothing", () => {
  render(<Block editable={false} />);
  expect(screen.toJSON()).toBeNull();
});

test.each([
  ["stays if it couldn't be deleted", false, 1],
  ["goes with it", true, 0],
])("what was spoken about a record %s", async (_, isDeleted, left) => {
  pendingDictations$.set({});
  // Another patient's allergy may have the same id in their consultation.
  for (const id of ["e", "other"])
    enqueueDictation({ fieldId: `Encounter/${id}/AllergyIntolerance/a/onset`, lang: "en-US", blobKey: id });
  render(<Consultation onDelete={async () => isDeleted} />);
  // Nothing was typed: the waiting dictation alone makes the record one to ask about.
  expect(told()).toMatchObject([allergy("a")]);
  await press("delete");
  expect(told()).toHaveLength(left);
  // The dictation of "other" stays either way: 0 + 1 when the record is deleted, 1 + 1 when it
  // isn't.
  expect(Object.keys(pendingDictations$.get())).toHaveLength(left + 1);
});
