/*
 * Checks how a procedure's start is picked from its stored times, how dates of unequal precision
 * are compared, and how a new period replaces the old times in a copy.
 */
import type { Procedure } from "fhir/r4";
import { endsBeforeStart, performedStart, withPerformedPeriod } from "./performedTime";

test.each([
  ["the first one stored", { performedPeriod: { start: "2024-05" }, performedDateTime: "2020" }, "2024-05"],
  [
    "none that is no date",
    { performedPeriod: { start: "in spring" }, performedDateTime: "2020-01-01" },
    "2020-01-01",
  ],
  ["a text that is one", { performedString: "2024-12-15" }, "2024-12-15"],
  ["nothing", { performedString: "long ago" }, ""],
  ["nothing without a procedure", undefined, ""],
])("a procedure's start is %s", (_name, procedure, start) => {
  expect(performedStart(procedure)).toBe(start);
});

// Both texts are cut to the shorter length, at most ten characters: "2019-05-03" against "2019"
// compares "2019" with "2019", so it isn't early. An empty side cuts both to nothing.
test.each([
  ["2024-05-10", "2024-05-09", true],
  ["2024-05-10T22:00:00Z", "2024-05-10", false],
  ["2019-05-03", "2019", false],
  ["2019-05", "2018", true],
  ["2024-05-10", "", false],
  ["", "2024-05-10", false],
])("from %j to %j ends too early: %j", (start, end, isEarly) => {
  expect(endsBeforeStart(start, end)).toBe(isEarly);
});

test("a new period replaces every other time and leaves the procedure itself alone", () => {
  const procedure: Procedure = {
    resourceType: "Procedure",
    status: "completed",
    subject: {},
    performedString: "2020",
  };
  const { performedString: _old, ...others } = procedure;
  // An empty end takes the start, so the period closes on the day it began.
  expect(withPerformedPeriod(procedure, "2024-05-10", "")).toEqual({
    ...others,
    performedPeriod: { start: "2024-05-10", end: "2024-05-10" },
  });
  // Without a start the end is dropped too, and no time remains.
  expect(withPerformedPeriod(procedure, "", "2024-05-10")).toEqual(others);
  expect(procedure.performedString).toBe("2020");
});
