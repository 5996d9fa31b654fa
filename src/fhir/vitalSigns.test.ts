/*
 * Checks how typed entries are merged into a stored vital sign: its unit, its blood pressure
 * parts, its date and a change of code. Except for the picked times, the cases go through `saved`,
 * which reads the entries from the stored record, overrides some and merges them back. An entry
 * that a case doesn't name therefore counts as left alone, and the expectations cover what had to
 * stay as well as what changed.
 */
import type { Observation } from "fhir/r4";
import { readVitalSign, shownUnit, vitalSignTime, withVitalSign } from "./vitalSigns";

const NOW = "2026-03-10T08:00:00.000Z";
const WEIGHT = { coding: [{ code: "29463-7" }] };
const PULSE = { coding: [{ code: "8867-4" }] };
const PRESSURE = { coding: [{ code: "85354-9" }] };
const UCUM = "http://unitsofmeasure.org";

const sign = (fields: Partial<Observation>): Observation => ({
  resourceType: "Observation",
  status: "registered",
  code: WEIGHT,
  effectiveDateTime: NOW,
  ...fields,
});
/**
 * `NOW` is used only where the stored record has no time of its own. Pass `code` to turn the sign
 * into another kind.
 */
const saved = (stored: Observation, changes: Partial<ReturnType<typeof readVitalSign>>, code = stored.code) =>
  withVitalSign(stored, code, { ...readVitalSign(stored, NOW), ...changes });

test("a weight in pounds stays in pounds", () => {
  const pounds = sign({ valueQuantity: { value: 150, unit: "lb" } });
  expect(saved(pounds, { time: "2026-03-10T09:00:00Z" }).valueQuantity).toEqual({ value: 150, unit: "lb" });
  // The number is replaced without conversion: 150 lb becomes 152 lb.
  expect(saved(pounds, { value: 152 }).valueQuantity).toEqual({ value: 152, unit: "lb" });
  expect(shownUnit(pounds, "29463-7")).toBe("lb");
});

test("a new number takes the usual unit, an emptied one leaves the stored", () => {
  const pulse = sign({ code: PULSE, valueQuantity: { value: 70, unit: "beats/minute" } });
  expect(saved(pulse, { value: 72 }).valueQuantity).toEqual({
    value: 72,
    unit: "/min",
    system: UCUM,
    code: "/min",
  });
  // Without a number the merge ends before a unit is chosen, so 70 beats/minute stays as it was.
  expect(saved(pulse, { value: undefined })).toEqual(pulse);
});

test("a blood pressure has two parts and no value of its own", () => {
  const taken = saved(sign({ valueQuantity: { value: 1 } }), { pressure: "125/88" }, PRESSURE);
  expect(taken.valueQuantity).toBeUndefined();
  expect(taken.component?.map(({ valueQuantity }) => valueQuantity?.value)).toEqual([125, 88]);
  expect(saved(taken, { pressure: "" })).toEqual(taken);
});

test("a picked time is on the day of the stored one, and a cleared one is no time", () => {
  // Built from local parts, since a picked time is set in local time; a fixed UTC text would pass
  // in some time zones only. Month 2 is March.
  const stored = new Date(2026, 2, 10, 8).toISOString();
  expect(vitalSignTime("14:30", stored)).toBe(new Date(2026, 2, 10, 14, 30).toISOString());
  expect(vitalSignTime("2026-03-10", "2026-03-10")).toBe("2026-03-10");
  // The empty text gives hour 0 and no minute. Called without a value, dayjs's `minute` returns a
  // number instead of a date, so the next call in the chain throws.
  expect(() => vitalSignTime("", stored)).toThrow();
});

const systolic = { code: { coding: [{ code: "8480-6" }] }, valueQuantity: { value: 16, unit: "kPa" } };
const diastolic = { code: { coding: [{ code: "8462-4" }] }, valueQuantity: { value: 10, unit: "kPa" } };
const mean = { code: { text: "Mean" }, valueQuantity: { value: 12, unit: "kPa" } };
const high = [{ text: "High" }];

test("a pulse that was a blood pressure holds the pulse alone", () => {
  const stored = sign({ code: PRESSURE, component: [systolic, diastolic], interpretation: high });
  expect(saved(stored, { value: 72 }, PULSE)).toEqual(
    sign({ code: PULSE, valueQuantity: { value: 72, unit: "/min", system: UCUM, code: "/min" } }),
  );
});

test("another blood pressure keeps its unit and what was measured with it", () => {
  const stored = sign({ code: PRESSURE, component: [systolic, diastolic, mean] });
  expect(readVitalSign(stored, NOW).pressure).toBe("16/10 kPa");
  const taken = saved(stored, { pressure: "17/10 kPa" });
  expect(taken.component?.[0].valueQuantity).toMatchObject({ value: 17, unit: "kPa" });
  expect(taken.component?.[2]).toEqual(mean);
});

test.each<[string, Partial<Observation>]>([
  ["a day", { effectiveDateTime: "2019-04-02" }],
  ["a year", { effectiveDateTime: "2019" }],
  ["a period", { effectivePeriod: { start: "2019-04-02T08:00:00Z" } }],
  ["an instant", { effectiveInstant: "2019-04-02T08:00:00Z" }],
  ["nothing but its publication", { issued: "2019-04-02T08:00:00Z" }],
])("a corrected value leaves a finding as old as it is, dated by %s", (_, dated) => {
  // The default date has to go first, or the rows without an `effectiveDateTime` would carry two
  // dates.
  const { effectiveDateTime, ...undated } = sign({
    status: "final",
    valueQuantity: { value: 70, unit: "kg" },
  });
  const stored = { ...undated, ...dated };
  expect(saved(stored, { value: 71 })).toEqual({
    ...stored,
    valueQuantity: expect.objectContaining({ value: 71, unit: "kg" }),
  });
});
