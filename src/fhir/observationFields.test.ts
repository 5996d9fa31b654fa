/*
 * Tests how typed and picked fields become elements of an observation, and which stored elements
 * outlive a change. Most cases go through `saved`, which reads the fields of an observation,
 * alters some and writes them back, so a field that isn't altered counts as untouched. The result
 * of one save is often the start of the next, which shows that whatever a later save needs can be
 * read from the observation itself. Limits are also typed through `withLimit`, and `withoutResult`
 * is tried on an observation with every part of a result.
 */
import type { Observation } from "fhir/r4";
import {
  EMPTY_FIELDS,
  observationValueFields,
  readValueFields,
  type ValueFields,
  withLimit,
  withoutResult,
  withValueFields,
} from "./observationFields";

const UCUM = "http://unitsofmeasure.org";
const EMPTY: Observation = { resourceType: "Observation", status: "registered", code: {} };
/**
 * Texts that aren't given are empty and limits are absent. Without a `rangeUnit`, limits count as
 * typed and take the value's unit.
 */
const fields = (changes: Partial<ValueFields>): ValueFields => ({ ...EMPTY_FIELDS, ...changes });

/** The observation after a save with these changes of what the fields showed. */
const saved = (observation: Observation, changes: Partial<ValueFields>): Observation =>
  withValueFields(observation, { ...readValueFields(observation), ...changes });
/**
 * Undefined where the observation has no interpretation, so that a test can tell a removed one
 * from another code.
 */
const interpretation = (observation: Observation) => observation.interpretation?.[0].coding?.[0].code;

// Behind the fields stand `laboratory` and the expected `complete` and `unitMissing`. A
// laboratory's "5" lacks its unit, while the unit "1" says that there is none and suffices.
// "18,500" with "/uL" is incomplete though no unit is missing, so it is `unclearResult` that
// refuses it; beside a coded result the same text is a remark and passes.
test.each<[Partial<ValueFields>, boolean, boolean, boolean]>([
  [{ text: "5" }, true, false, true],
  [{ text: ">= 3,5" }, true, false, true],
  [{ text: "5", unit: "1" }, true, true, false],
  [{ text: "5 mg" }, true, true, false],
  [{ text: "5" }, false, true, false],
  [{ coded: "10828004" }, true, true, false],
  [{ text: " " }, false, false, false],
  [{ text: "18,500", unit: "/uL" }, true, false, false],
  [{ text: "< 18,500 /µL" }, true, false, false],
  [{ text: "18,500", coded: "10828004" }, true, true, false],
])("judges %j (laboratory: %s)", (changes, laboratory, complete, unitMissing) => {
  expect(observationValueFields(fields(changes), laboratory)).toEqual({ complete, unitMissing });
});

// The fields of the value are the same before and after, so `resultOf` hands back what is stored
// instead of building it anew. For `valueInteger` the fields yield no value, and `withValueFields`
// then strips none from the observation.
test.each<[string, Observation]>([
  [
    "a result of the system's own with a unit outside the list",
    { ...EMPTY, valueQuantity: { value: 2, unit: "g/24h", system: UCUM, code: "g/(24.h)" } },
  ],
  [
    "a coded result outside the list, with its note",
    {
      ...EMPTY,
      valueCodeableConcept: { coding: [{ system: "http://snomed.info/sct", code: "61462000" }] },
      note: [{ text: "P. falciparum", time: "2025-01-01" }],
    },
  ],
  ["a kind of value that the fields don't know", { ...EMPTY, valueInteger: 3 }],
])("keeps %s when only the interpretation is changed", (_, observation) => {
  expect(saved(observation, { interpretation: "A" })).toEqual({
    ...observation,
    interpretation: [expect.objectContaining({ text: "Abnormal" })],
  });
});

// As the unit equals the stored one, "2,5" is parsed to 2.5 and laid over the stored quantity,
// whose unit, system and code remain.
test("a new number keeps a unit that the list doesn't have", () => {
  const valueQuantity = { value: 2, unit: "g/24h", system: UCUM, code: "g/(24.h)" };
  expect(saved({ ...EMPTY, valueQuantity }, { text: "2,5" }).valueQuantity).toEqual({
    ...valueQuantity,
    value: 2.5,
  });
});

// A stored code counts as derived when the stored number and limits give the same one. 7 is above
// 5 and gives H, so 3 may turn it into N. A isn't what 3 between 2 and 5 gives, so it counts as
// chosen and stays, though 1 is below the limit.
test("the interpretation follows the range until somebody chooses one", () => {
  const high = saved(EMPTY, { text: "7", unit: "mg/L", low: 2, high: 5 });
  expect(interpretation(high)).toBe("H");
  const corrected = saved(high, { text: "3" });
  expect(interpretation(corrected)).toBe("N");
  const chosen = saved(corrected, { interpretation: "A" });
  expect(interpretation(saved(chosen, { text: "1" }))).toBe("A");
  // Starts from the derived H again. A number with a comparator isn't held against the limits, so
  // H goes and no other code takes its place.
  expect(interpretation(saved(high, { text: "<7" }))).toBeUndefined();
});

/**
 * One range as it is expected in the observation; the limits may carry more, such as the system
 * and code of their unit.
 */
const rangeOf = (low: number, high: number, unit: string) => [
  {
    low: expect.objectContaining({ value: low, unit }),
    high: expect.objectContaining({ value: high, unit }),
  },
];

// Each row has the first text with its limits, the change, and the unit that the limits keep.
// Nothing is converted: 130 g/L is as much as 13 g/dL, but held against 12 and 16 it would be
// called high. The unit may change in the text or in its own field.
test.each<[string, [string, number, number], Partial<ValueFields>, string]>([
  ["G/L", ["250 G/L", 150, 400], { text: "250 000 /µL" }, "10⁹/L"],
  ["g/dL", ["13 g/dL", 12, 16], { text: "130 g/L" }, "g/dL"],
  ["g/dL", ["13 g/dL", 12, 16], { text: "130", unit: "g/L" }, "g/dL"],
  ["mmol/L", ["5 mmol/L", 3.9, 6.1], { text: "0,9 g/L" }, "mmol/L"],
  ["a unit outside the list", ["5 mmol/L", 3.9, 6.1], { text: "90 mg" }, "mmol/L"],
])("limits in %s tell nothing of a value in another unit", (_, [text, low, high], changes, unit) => {
  const normal = saved(EMPTY, { text, low, high });
  expect(interpretation(normal)).toBe("N");
  const changed = saved(normal, changes);
  expect(changed.interpretation).toBeUndefined();
  expect(changed.referenceRange).toEqual(rangeOf(low, high, unit));
  // The limits have kept their unit, so the first text can be judged by them again and N returns.
  expect(interpretation(saved(changed, { text }))).toBe("N");
});

// `withLimit` adds no `rangeUnit` to typed limits, so they are named only on saving, by the unit
// that the value has then: 12 to 16 g/dL, with 13 inside.
test("typed limits follow the value to the unit that is right", () => {
  const typed = withLimit(withLimit(fields({ text: "13", unit: "g/L" }), { low: 12 }), { high: 16 });
  const corrected = withValueFields(EMPTY, { ...typed, unit: "g/dL" });
  expect(corrected.referenceRange).toEqual(rangeOf(12, 16, "g/dL"));
  expect(interpretation(corrected)).toBe("N");
});

test("stored limits keep their unit, until others are typed", () => {
  const grams = fields({ text: "13", unit: "g/dL", low: 12, high: 16, rangeUnit: "g/dL" });
  const changed = { ...grams, text: "130", unit: "g/L" };
  expect(withValueFields(EMPTY, changed)).toMatchObject({ referenceRange: rangeOf(12, 16, "g/dL") });
  // The first call finds limits in another unit and drops both, with their `rangeUnit`. The second
  // finds only typed ones and replaces 12 by 120; the old 16 doesn't come back.
  const anew = withLimit(withLimit(changed, { low: 12 }), { low: 120 });
  expect(withValueFields(EMPTY, anew).referenceRange).toEqual([
    { low: expect.objectContaining({ value: 120, unit: "g/L" }) },
  ]);
  expect(withLimit(anew, { low: undefined })).toEqual(fields({ text: "130", unit: "g/L" }));
  const unknown = withLimit({ ...grams, text: "12 mg" }, { high: 10 });
  expect(withValueFields(EMPTY, unknown)).toMatchObject({
    valueString: "12 mg",
    referenceRange: [{ high: { value: 10 } }],
  });
});

// Bare limits are read with the value's unit, so 17 is above 16. Once the value is in g/L they
// have to name g/dL, or they would pass for g/L. The range stands there twice because the later
// ones need the name as well as the first.
test("limits without a unit are in the unit that the value had", () => {
  const bare = { low: { value: 12 }, high: { value: 16 } };
  const stored = { ...saved(EMPTY, { text: "13 g/dL" }), referenceRange: [bare, bare] };
  expect(interpretation(saved(stored, { text: "17" }))).toBe("H");
  const changed = saved(stored, { text: "130 g/L" });
  expect(changed.interpretation).toBeUndefined();
  expect(changed.referenceRange).toEqual([...rangeOf(12, 16, "g/dL"), ...rangeOf(12, 16, "g/dL")]);
});

test("a remark belongs to its qualitative result, other notes stay", () => {
  const positive = saved(EMPTY, { coded: "10828004", text: "two bands" });
  expect(positive).toMatchObject({
    valueCodeableConcept: { text: "Positive" },
    note: [{ text: "two bands" }],
  });
  // The remark was the first note of the coded result and goes with it. Beside `valueString` no
  // note is a remark, so "fasting" stays below.
  const { note, ...replaced } = saved(positive, { coded: "", text: "unclear" });
  expect([replaced.valueString, note]).toEqual(["unclear", undefined]);
  const noted = { ...EMPTY, valueString: "clear", note: [{ text: "fasting" }] };
  expect(saved(noted, { text: "cloudy" })).toEqual({ ...noted, valueString: "cloudy" });
});

test("a new result replaces one of any other kind", () => {
  expect(saved({ ...EMPTY, valueBoolean: true }, { text: "no" })).toEqual({ ...EMPTY, valueString: "no" });
});

const SNOMED = "http://snomed.info/sct";
const MEANING = "http://terminology.hl7.org/CodeSystem/v3-ObservationInterpretation";
/**
 * A code other than the one that number and limits give, so it counts as chosen when a limit
 * changes.
 */
const resistant = [{ coding: [{ system: MEANING, code: "R", display: "Resistant" }] }];
const strong = { coding: [{ system: SNOMED, code: "10828004", display: "Positive" }], text: "Positive +++" };
const detected = { coding: [{ system: SNOMED, code: "260373001", display: "Detected" }] };
/**
 * Time and author show whether a changed remark is the stored note with another text or a new
 * note.
 */
const remark = { text: "repeat in 3 months", time: "2024-05-02", authorString: "Dr Ngo" };
const fasting = { text: "fasting" };
const dailyLoss = { value: 2, unit: "g/24h", system: UCUM, code: "g/(24.h)" };
const women = { appliesTo: [{ text: "Women" }], low: { value: 12 }, high: { value: 16 }, text: "12 to 16" };

// The columns are the title, what is stored, the change of the fields, and the elements that
// differ afterwards. An element given as undefined has to be gone; one that isn't named has to be
// as it was stored.
test.each<[string, Partial<Observation>, Partial<ValueFields>, Partial<Observation>]>([
  [
    "a comparator keeps a unit outside the list",
    { valueQuantity: dailyLoss },
    { text: "<1" },
    { valueQuantity: { ...dailyLoss, value: 1, comparator: "<" } },
  ],
  [
    "a plain number takes the comparator away",
    { valueQuantity: { value: 5, comparator: "<", unit: "mmol/mol", code: "mmol/mol" } },
    { text: "7" },
    { valueQuantity: { value: 7, unit: "mmol/mol", code: "mmol/mol" } },
  ],
  [
    "a number keeps a unit that is only words",
    { valueQuantity: { value: 3, unit: "finger breadths" } },
    { text: "4" },
    { valueQuantity: { value: 4, unit: "finger breadths" } },
  ],
  [
    "a number in place of a text has the unit that stood behind it",
    { valueString: "10 to 15 /µL" },
    { text: "12" },
    { valueString: undefined, valueQuantity: { value: 12, unit: "/µL", system: UCUM, code: "/uL" } },
  ],
  [
    "another remark leaves the result, its author and the other notes",
    { valueCodeableConcept: detected, note: [remark, fasting] },
    { text: "repeat in 2 months" },
    { note: [{ ...remark, text: "repeat in 2 months" }, fasting] },
  ],
  [
    "a remark leaves the strength of a result",
    { valueCodeableConcept: strong },
    { text: "P. falciparum" },
    { note: [{ text: "P. falciparum" }] },
  ],
  [
    "another limit leaves whom the range holds for, and what the laboratory said",
    { valueQuantity: dailyLoss, interpretation: resistant, referenceRange: [women, { text: "Men" }] },
    { low: 11 },
    {
      referenceRange: [
        {
          appliesTo: women.appliesTo,
          low: expect.objectContaining({ value: 11 }),
          high: expect.objectContaining({ value: 16 }),
        },
        { text: "Men" },
      ],
    },
  ],
  [
    "an interpretation leaves a blood count",
    { component: [{ code: { text: "Haemoglobin" }, valueQuantity: { value: 9 } }] },
    { interpretation: "L" },
    { interpretation: [expect.objectContaining({ text: "Low" })] },
  ],
  [
    "a value that came late takes the place of the reason for its absence",
    { dataAbsentReason: { text: "Sample lost" } },
    { text: "clear" },
    { dataAbsentReason: undefined, valueString: "clear" },
  ],
])("%s", (_, stored, changes, changed) => {
  // `status` and `issued` have no field, so each row also shows that they pass through a save.
  const observation: Observation = { ...EMPTY, status: "final", issued: "2020-02-03", ...stored };
  expect(saved(observation, changes)).toEqual({ ...observation, ...changed });
});

// The finding is coded, so its first note is the remark and is dropped, while "fasting" stays with
// the period.
test("another finding takes along nothing that was found of the first one", () => {
  const general: Observation = { ...EMPTY, effectivePeriod: { start: "2020" }, note: [fasting] };
  const found: Observation = {
    ...general,
    valueCodeableConcept: detected,
    note: [remark, fasting],
    interpretation: resistant,
    referenceRange: [women],
    component: [{ code: {} }],
  };
  expect(withoutResult(found)).toEqual(general);
});
