/*
 * Checks the way from observations to a curve: which kinds are offered, which one is opened, which
 * readings belong to it, and where they are drawn. The cases call the plain functions directly,
 * without rendering anything.
 */
import type { Observation } from "fhir/r4";
import { pathThrough, pointsOf } from "./curve";
import { drawnReadings } from "./drawnReadings";
import {
  orderedKinds,
  readingsOf,
  readingsWithCourse,
  vitalSignOptions,
  vitalSignWithData,
} from "./vitalSignKinds";

const reading = (code: string, text = code): Observation => ({
  resourceType: "Observation",
  status: "final",
  code: { coding: [{ code }], text },
});

const KINDS = { "8310-5": "Temperature", "8867-4": "Pulse", "29463-7": "Weight" };

test("offers the tenant's kinds first, and what only a reading knows last", () => {
  // `unknown` has no label among the kinds and falls out. The known temperature keeps its label,
  // although the reading's own text differs.
  const kinds = orderedKinds(KINDS, ["8867-4", "29463-7", "unknown"]);
  expect(Object.values(vitalSignOptions(kinds, [reading("x", "Girth"), reading("8310-5")]))).toEqual([
    "Pulse",
    "Weight",
    "Temperature",
    "Girth",
  ]);
});

test.each([
  ["", "29463-7"],
  ["8310-5", "29463-7"],
  ["29463-7", "29463-7"],
])("with readings of the weight alone %j becomes %j", (current, shown) => {
  expect(vitalSignWithData(KINDS, [reading("29463-7")], current)).toBe(shown);
});

test("opens on a kind with a course, and on the first one where none has any", () => {
  const [pulse, weight] = [reading("8867-4"), reading("29463-7")];
  const first = (...readings: Observation[]) => vitalSignWithData(KINDS, readingsWithCourse(readings));
  // The weight was read twice and the pulse once, so only the weight counts as having a course.
  expect(first(pulse, weight, weight)).toBe("29463-7");
  // Nothing was read twice, so all readings count, and the order of `KINDS` decides, not that of
  // the readings.
  expect(first(weight, pulse)).toBe("8867-4");
});

test("finds a systolic pressure within a blood pressure", () => {
  const systolic = { ...reading("8480-6"), valueQuantity: { value: 141 } };
  const pressure = {
    ...reading("85354-9"),
    component: [
      { code: { coding: [{ code: "8480-6" }] }, valueQuantity: { value: 128 } },
      { code: { coding: [{ code: "8462-4" }] }, valueQuantity: { value: 82 } },
    ],
  };
  const found = readingsOf("8480-6", [systolic, pressure, reading("8867-4")]);
  // 141 is a reading of its own, 128 a component of the blood pressure; the pulse is left out.
  expect(found.map(({ valueQuantity }) => valueQuantity?.value)).toEqual([141, 128]);
  expect(readingsOf("85354-9", [systolic, pressure])).toEqual([pressure]);
});

test("draws readings by their time, between the lowest and the highest", () => {
  const frame = { width: 120, height: 60, inset: 10 };
  const readings = [
    { time: 0, value: 1 },
    { time: 50, value: 3 },
    { time: 200, value: 1 },
  ];
  // The inset leaves 100 of the width for a span of 200, so time 50 lies at 10 + 25 = 35. The
  // highest value is at the top inset, 10, and the lowest at 60 - 10 = 50.
  const points = pointsOf(readings, frame);
  expect(points).toEqual([
    { x: 10, y: 50 },
    { x: 35, y: 10 },
    { x: 110, y: 50 },
  ]);
  // Takes the second number of each pair in the path, control points included. As these stay
  // between 10 and 50, so does the curve.
  const heights = [...pathThrough(points).matchAll(/[\d.]+ ([\d.]+)/g)].map(([, y]) => Number(y));
  expect(Math.min(...heights)).toBe(10);
  expect(Math.max(...heights)).toBe(50);
  // Without a span the point is centred at 60; the axis runs from 6 to 8, which puts 7 halfway
  // down.
  expect(pointsOf([{ time: 5, value: 7 }], frame)).toEqual([{ x: 60, y: 30 }]);
});

test("a curve has one unit, and leaves out what can't be converted or was a mistake", () => {
  const weighed = (value: number, unit: string, day: string, status: Observation["status"] = "final") => ({
    ...reading("29463-7"),
    status,
    effectiveDateTime: `2025-03-${day}`,
    valueQuantity: { value, unit },
  });
  // The 185 lbs become 83.9 kg and come first, being older. The stones don't convert, and the 840
  // was entered in error.
  const { drawn, unit } = drawnReadings([
    weighed(84, "kg", "09"),
    weighed(185, "lbs", "01"),
    weighed(9, "stones", "02"),
    weighed(840, "kg", "03", "entered-in-error"),
  ]);
  expect([unit, ...drawn.map(({ value }) => value.toFixed(1))]).toEqual(["kg", "83.9", "84.0"]);
});
