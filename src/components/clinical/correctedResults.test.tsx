/*
 * Edits one laboratory result in its block and checks the record that onUpdate receives. `edit`
 * draws the block and returns the mock, `type` fills the value field and `save` presses the first
 * save button; the tests combine these with choices made through the replaced Select.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import type { Observation } from "fhir/r4";
import { draw } from "#/testing/draw";
import { ObservationBlock } from "./ObservationBlock";

/**
 * The replaced Select draws nothing and leaves its onChange here under its id, so a test can
 * choose a code directly. Jest hoists jest.mock above the imports and lets its factory refer to
 * outer variables only if their names start with `mock`.
 */
const mockPickers = new Map<string | undefined, (code: string) => void>();
jest.mock("#/components/pickers/Select", () => ({
  Select: ({ id, onChange }: { id?: string; onChange: (code: string) => void }) => {
    mockPickers.set(id, onChange);
    return null;
  },
}));

const glucose: Observation = {
  resourceType: "Observation",
  id: "a",
  status: "final",
  code: { coding: [{ system: "http://loinc.org", code: "2339-0" }], text: "Glucose" },
  effectiveDateTime: "2019-03",
  valueQuantity: { value: 5, unit: "mmol/L", code: "mmol/L" },
  interpretation: [{ text: "High" }],
};

const edit = (observation: Observation) => {
  const onUpdate = jest.fn();
  draw(<ObservationBlock editable category="laboratory" observations={[observation]} onUpdate={onUpdate} />);
  return onUpdate;
};
const type = (text: string) => fireEvent.changeText(screen.getByLabelText(/^Value/), text);
const save = () => act(async () => void fireEvent.press(screen.getAllByTestId(/-save$/)[0]));

test("a corrected result stays as old and as final as it was", async () => {
  const onUpdate = edit(glucose);
  // "<6" is split into the value 6 and the comparator "<". No unit is typed, so mmol/L stays.
  type("<6");
  await save();
  expect(onUpdate).toHaveBeenCalledWith({
    ...glucose,
    valueQuantity: { ...glucose.valueQuantity, value: 6, comparator: "<" },
  });
});

test("another test's result has to be entered anew", async () => {
  const onUpdate = edit(glucose);
  await act(async () => mockPickers.get("ui-observationblock-typecategory")?.("3094-0"));
  await save();
  // Once another code is chosen, the old 5 mmol/L no longer counts as a value, so pressing save
  // sends nothing.
  expect(onUpdate).not.toHaveBeenCalled();
  type("clear");
  await save();
  const { valueQuantity, interpretation, ...others } = glucose;
  expect(onUpdate).toHaveBeenCalledWith({ ...others, code: expect.anything(), valueString: "clear" });
});

test("a new result is of the moment in which it is saved", async () => {
  const { valueQuantity, interpretation, ...others } = glucose;
  // Registered and without a value, this result is entered for the first time, so 2019-03 gives
  // way to the time of saving.
  const onUpdate = edit({ ...others, status: "registered" });
  type("clear");
  await save();
  const [[{ effectiveDateTime }]] = onUpdate.mock.calls;
  expect(Date.now() - Date.parse(effectiveDateTime)).toBeLessThan(60_000);
});

test("a limit in another unit than the value stands in its field with its unit, until one is typed", async () => {
  const referenceRange = [{ low: { value: 3.9 }, high: { value: 6.1 } }];
  const onUpdate = edit({ ...glucose, referenceRange });
  const low = screen.getByLabelText("Low limit");
  expect(low).toHaveDisplayValue("3.9");
  // The value is now in g/L, but 3.9 was meant in mmol/L. The field empties and shows the old
  // limit only as a placeholder.
  type("0.9 g/L");
  expect(low).toHaveDisplayValue("");
  expect(low).toHaveProp("placeholder", "3.9 mmol/L");
  fireEvent.changeText(low, "0.7");
  await save();
  const [[{ referenceRange: changed }]] = onUpdate.mock.calls;
  // The high limit of 6.1 is gone too, as none was typed in the new unit.
  expect(changed).toEqual([{ low: expect.objectContaining({ value: 0.7, unit: "g/L" }) }]);
});

test("what no field holds can be read beside them, and interpreted", async () => {
  const { valueQuantity, interpretation, ...others } = glucose;
  const component = [{ code: { text: "Platelets" }, valueQuantity: { value: 90, unit: "G/L" } }];
  const onUpdate = edit({ ...others, component });
  expect(screen.getByText("90 G/L")).toBeOnTheScreen();
  await act(async () => mockPickers.get("ui-observationblock-0-interpretation")?.("L"));
  await save();
  expect(onUpdate).toHaveBeenCalledWith({
    ...others,
    component,
    interpretation: [expect.objectContaining({ text: "Low" })],
  });
});
