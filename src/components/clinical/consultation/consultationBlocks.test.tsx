/*
 * Draws the condition and vital sign blocks with a fixed consultation and checks what they send to
 * the host and what they keep of unsaved typing. The pickers are replaced: the one for adding
 * leaves its onChange in a map, through which a test picks a code directly. Drafts live in the
 * temp$ store, which is emptied before each test.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import type { Condition, Encounter, Observation } from "fhir/r4";
import { temp$ } from "#/core/stores";
import { diagnosisRank } from "#/fhir/diagnosisRank";
import { vitalSignCategory } from "#/fhir/vitalSigns";
import { draw } from "#/testing/draw";
import { ConditionBlock } from "../ConditionBlock";
import { VitalSignBlock } from "../VitalSignBlock";

const consultation: Encounter = {
  resourceType: "Encounter",
  id: "e",
  class: {},
  status: "in-progress",
  subject: { reference: "Patient/1" },
};

/**
 * The name has to begin with mock: Jest lifts jest.mock above the imports and lets its factory use
 * outside variables only with that prefix.
 */
const mockAdd = new Map<string, (code: string) => void>();
jest.mock("#/components/pickers/AddPicker", () => ({
  AddPicker: ({ id, onChange }: { id: string; onChange: (code: string) => void }) => {
    mockAdd.set(id, onChange);
    return null;
  },
}));
jest.mock("#/components/pickers/Select", () => ({ Select: () => null }));
jest.mock("#/components/pickers/SelectMultiple", () => ({ SelectMultiple: () => null }));

const diagnosis = (id: string): Condition => ({
  resourceType: "Condition",
  id,
  subject: { reference: "Patient/1" },
  code: { text: "Malaria" },
});
const onset = () => screen.getByLabelText("Onset");

// A draft left by one test would otherwise turn up in the next, since condition a is used more
// than once.
beforeEach(() => temp$.set({}));

test("the first diagnosis is the principal one, and the host gives it its id", async () => {
  const onAdd = jest.fn(async (_: Condition) => "stored");
  draw(<ConditionBlock editable diagnosis type="encounter-diagnosis" {...{ consultation, onAdd }} />);
  // Each addition is finished before the next, so that the second diagnosis can be ranked after
  // the first and gets 2.
  for (const code of ["1", "2"]) await act(async () => mockAdd.get("ui-conditionblock-temp")?.(code));
  const added = onAdd.mock.calls.map(([condition]) => condition);
  expect(added.map(diagnosisRank)).toEqual([1, 2]);
  expect(added[0]).not.toHaveProperty("id");
});

test("outside its consultation a condition says that it can't be changed", async () => {
  const onUpdate = jest.fn();
  draw(<ConditionBlock editable type="problem-list-item" conditions={[diagnosis("a")]} {...{ onUpdate }} />);
  fireEvent.changeText(onset(), "as a child");
  await act(async () => fireEvent.press(screen.getByTestId("ui-conditionblock-cancelsavedelete-save")));
  expect(screen.getByText(/not changed/)).toBeTruthy();
  expect(onUpdate).not.toHaveBeenCalled();
});

test("an unfinished edit is there again when the consultation is opened anew", () => {
  jest.useFakeTimers();
  const block = (
    <ConditionBlock editable autoSave type="symptom" {...{ consultation }} conditions={[diagnosis("a")]} />
  );
  const opened = draw(block);
  fireEvent.changeText(onset(), "since monday");
  // Gives a delayed write of the draft time to run before the block is unmounted.
  act(() => void jest.advanceTimersByTime(10_000));
  opened.unmount();
  draw(block);
  expect(onset().props.value).toBe("since monday");
  fireEvent.press(screen.getByTestId("ui-conditionblock-cancelsavedelete-cancel"));
  expect(onset().props.value).toBe("");
  // Cancelling has to clear the stored draft as well as the field, or it would be back at the next
  // opening.
  expect(temp$.Condition.a.get()).toBeUndefined();
  jest.useRealTimers();
});

test("recording one required vital sign leaves what is typed in the others", async () => {
  const tenant = {
    extraSettings: { pinCodeLength: 6, cancellationNoticeHours: 24, vitalSigns: ["29463-7", "8867-4"] },
  };
  const onUpdate = jest.fn();
  const block = (vitalSigns: Observation[]) => (
    <VitalSignBlock editable {...{ consultation, vitalSigns, onUpdate }} />
  );
  const { rerender } = draw(block([]), { tenant });
  const values = () => screen.getAllByLabelText(/^Value/);
  fireEvent.changeText(values()[0], "70");
  fireEvent.changeText(values()[1], "80");
  // Saves the first sign alone; the 80 in the second is still no more than typed.
  await act(async () => void fireEvent.press(screen.getAllByTestId("-cancelsavedelete-save")[0]));
  const [recorded] = onUpdate.mock.calls[0];
  expect(recorded).toMatchObject({ status: "registered", valueQuantity: { value: 70, code: "kg" } });

  // The record comes back with an id and category from the host. It has to take the place it was
  // typed in, with 70 now read from the record and 80 still from the draft.
  rerender(block([{ ...recorded, id: "stored", category: [vitalSignCategory("")] }]));
  expect(values().map((field) => field.props.value)).toEqual(["70", "80"]);

  // Saved under another name, it leaves its place to be filled in again.
  const renamed = { ...recorded, code: { coding: [{ code: "8302-2" }] }, category: [vitalSignCategory("")] };
  rerender(block([renamed]));
  fireEvent.changeText(values()[0], "71");
  await act(async () => void fireEvent.press(screen.getAllByTestId("-cancelsavedelete-save")[0]));
  expect(onUpdate.mock.lastCall?.[0].valueQuantity.value).toBe(71);
  // The renamed record still carries the first id, so reusing it for the 71 would overwrite that
  // record.
  expect(onUpdate.mock.lastCall?.[0].id).not.toBe(recorded.id);
});
