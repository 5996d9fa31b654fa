/*
 * Pins down how typed results become stored FHIR fields and how these come back to the form. The
 * first table feeds text and unit to `observationValue`, and the second passes its output on to
 * `readObservationValue` and expects the input again. The later tests cover reference ranges, the
 * interpretation drawn from them, blood pressures and the units of vital signs. The language in
 * `fhirContext` is shared by the whole module, so the test that changes it has to put it back.
 */
import type { Observation } from "fhir/r4";
import { bloodPressureComponents, parseBloodPressure } from "./bloodPressure";
import { fhirContext } from "./context";
import { formatObservationValue } from "./observationReading";
import {
  interpretationFromRange,
  observationValue,
  readObservationValue,
  referenceRange,
} from "./observationValues";
import { vitalSignQuantity, vitalSignUnit } from "./units";

const UCUM = "http://unitsofmeasure.org";
/**
 * The shown unit defaults to the code, so a third argument is needed just where the two differ, as
 * with "10*9/L" and "10⁹/L".
 */
const quantity = (value: number, code: string, unit = code) => ({
  valueQuantity: { value, unit, system: UCUM, code },
});
const observation = (fields: Partial<Observation>) =>
  ({ resourceType: "Observation", ...fields }) as Observation;

// A unit typed behind the number wins over the picked one: "12 mg / L" with "g/L" is stored as 12
// mg/L. A typed unit that isn't known also blocks the picked one, so "40 mmHg" with "mmol/L" stays
// text and doesn't become 40 mmol/L. In "5 1" the second digit isn't taken as the unit "1", and
// the text gets the picked unit added. A blank text stores nothing.
test.each([
  ["7,5", "mmol/L", quantity(7.5, "mmol/L")],
  ["7.5", "MMOL/l", quantity(7.5, "mmol/L")],
  ["12 mg/dl", "", quantity(12, "mg/dL")],
  ["12mg/dl", "", quantity(12, "mg/dL")],
  ["5 UI/L", "", quantity(5, "[IU]/L", "UI/L")],
  ["250 G/L", "", quantity(250, "10*9/L", "10⁹/L")],
  ["4,5 T/l", "", quantity(4.5, "10*12/L", "10¹²/L")],
  ["2,5 g/l", "", quantity(2.5, "g/L")],
  ["3 MUI/ML", "", quantity(3, "m[IU]/mL", "mUI/mL")],
  ["3 MUI/mL", "", { valueString: "3 MUI/mL" }],
  ["5 Mmol/L", "", { valueString: "5 Mmol/L" }],
  ["5 Mmol/L", "g/L", { valueString: "5 Mmol/L" }],
  ["2 g/24h", "", quantity(2, "g/(24.h)")],
  ["5", "1", quantity(5, "1", "")],
  ["37,2", "Cel", quantity(37.2, "Cel", "°C")],
  ["11", "", { valueString: "11" }],
  ["12", "", { valueString: "12" }],
  ["120 mmHg", "", { valueString: "120 mmHg" }],
  ["< 5 cells", "", { valueString: "< 5 cells" }],
  ["45 000", "/uL", quantity(45000, "/uL", "/µL")],
  ["45 000 /µL", "", quantity(45000, "/uL", "/µL")],
  ["≥ 200", "mg/L", { valueQuantity: { ...quantity(200, "mg/L").valueQuantity, comparator: ">=" } }],
  ["<0,5", "mg/L", { valueQuantity: { ...quantity(0.5, "mg/L").valueQuantity, comparator: "<" } }],
  ["10 to 15", "/uL", { valueString: "10 to 15 /µL" }],
  ["10 to 15 /µL", "/uL", { valueString: "10 to 15 /µL" }],
  ["traces", "1", { valueString: "traces" }],
  ["12 mg / L", "g/L", quantity(12, "mg/L")],
  ["< 12 mg/ L", "g/L", { valueQuantity: { ...quantity(12, "mg/L").valueQuantity, comparator: "<" } }],
  ["140 mEq / L", "mmol/L", quantity(140, "mEq/L")],
  ["45 000 /\u03bcL", "10*9/L", quantity(45000, "/uL", "/µL")],
  ["5 µg/dL", "ug/dL", quantity(5, "ug/dL")],
  ["12 mg", "g/L", { valueString: "12 mg" }],
  ["12 \u03bcg", "g/L", { valueString: "12 \u03bcg" }],
  ["5 1", "g/L", { valueString: "5 1 g/L" }],
  ["12mmol", "g/L", { valueString: "12mmol" }],
  ["12 mg/L.", "g/L", { valueString: "12 mg/L." }],
  ["40 mmHg", "mmol/L", { valueString: "40 mmHg" }],
  ["10 to 15 mg / L", "g/L", { valueString: "10 to 15 mg / L" }],
  ["10 ou 15, à refaire", "g/L", { valueString: "10 ou 15, à refaire g/L" }],
  ["  ", "g/L", {}],
])("stores %j with the unit %j", (text, unit, stored) => {
  expect(observationValue({ text, unit, coded: "" })).toEqual(stored);
});

// Each text is spelled the way reading writes it, with one space after the comparator; "<5" would
// come back as "< 5". "10 to 15" is stored as "10 to 15 /µL" and split again, and "two bands"
// travels in the note beside the code.
test.each([
  { text: "< 5", unit: "g/L", coded: "" },
  { text: ">= 0.25", unit: "[IU]/L", coded: "" },
  { text: "two bands", unit: "", coded: "260385009" },
  { text: "clear", unit: "", coded: "" },
  { text: "10 to 15", unit: "/uL", coded: "" },
])("reads back %j as it was typed", (input) => {
  expect(readObservationValue(observation(observationValue(input)))).toEqual(input);
});

test("a number is edited with the decimal sign of the reader's language", () => {
  const { language } = fhirContext;
  fhirContext.language = "fr";
  const read = readObservationValue(observation(quantity(1234.125, "g/L")));
  // Restored ahead of the expectations, so that a failing one can't leave later tests in French.
  fhirContext.language = language;
  expect(read.text).toBe("1234,125");
  expect(observationValue(read)).toEqual(quantity(1234.125, "g/L"));
});

// "1" is no key of `QUALITATIVE_VALUES`, so the coded branch is passed over and the text is parsed
// as usual.
test("a qualitative code outside the list leaves the number", () => {
  expect(observationValue({ text: "5", unit: "g/L", coded: "1" })).toEqual(quantity(5, "g/L"));
});

// Bounds are compared with undefined, so a low of 0 isn't dropped. "cells" isn't a known unit,
// which leaves bare values.
test("a reference range holds the bounds that are given, 0 included", () => {
  expect(referenceRange(undefined, 10, "mg/L")).toEqual([{ high: quantity(10, "mg/L").valueQuantity }]);
  expect(referenceRange(0, 3, "cells")).toEqual([{ low: { value: 0 }, high: { value: 3 } }]);
  expect(referenceRange(undefined, undefined, "mg/L")).toBeUndefined();
});

// Both bounds count as normal, and a side without a bound is never flagged. With no bound at all
// there is no interpretation, not "N".
test.each([
  [5, 5, 10, "N"],
  [10, 5, 10, "N"],
  [4.9, 5, undefined, "L"],
  [11, undefined, 10, "H"],
  [3, undefined, undefined, undefined],
])("interprets %d between %s and %s as %s", (value, low, high, interpretation) => {
  expect(interpretationFromRange(value, low, high)).toBe(interpretation);
});

test.each([
  ["120/80", "120/80 mmHg"],
  ["120-80 mmHg", "120/80 mmHg"],
  ["80/120", undefined],
  ["120/0", undefined],
  ["120/80/60", undefined],
  ["13/8", "130/80 mmHg"],
  ["12,5/8", "125/80 mmHg"],
  ["120.80", "120/80 mmHg"],
  ["16/10.5 kPa", "16/10.5 kPa"],
])("reads the blood pressure %j", (text, shown) => {
  const pressure = parseBloodPressure(text);
  // A text that can't be read gives undefined, which `&&` hands straight to the comparison. The
  // others pass through components and display, so "13/8" has to come out tenfold, as "130/80
  // mmHg".
  expect(
    pressure && formatObservationValue(observation({ component: bloodPressureComponents(pressure) })),
  ).toBe(shown);
});

test("knows the units of vital signs", () => {
  expect([vitalSignUnit("8310-5"), vitalSignUnit("8480-6"), vitalSignUnit("8280-0")]).toEqual([
    "°C",
    "mmHg",
    undefined,
  ]);
  expect(vitalSignQuantity("8280-0", 80)).toEqual({ value: 80 });
  const weight = { coding: [{ code: "29463-7" }] };
  const temperature = { coding: [{ code: "8310-5" }] };
  // The stored unit is shown as it is: 150 lb isn't converted for a weight.
  expect(formatObservationValue(observation({ ...quantity(70, "kg"), code: weight }))).toBe("70 kg");
  expect(formatObservationValue(observation({ ...quantity(150, "lb"), code: weight }))).toBe("150 lb");
  expect(formatObservationValue(observation({ ...quantity(37, "C"), code: temperature }))).toBe("37 °C");
});
