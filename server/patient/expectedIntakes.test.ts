/*
 * Pins down how many doses should have been taken between two moments, and when no number can be
 * given. The cases vary the dosage first, then the beginning of the treatment.
 */
import type { Dosage } from "fhir/r4";
import { expectedIntakes } from "./expectedIntakes";

/**
 * NOW and SINCE lie exactly seven days apart, so three doses a day make 21.
 */
const NOW = Date.parse("2026-03-10T08:00:00Z");
const SINCE = Date.parse("2026-03-03T08:00:00Z");

const daily = (frequency: number): Dosage => ({
  timing: { repeat: { frequency, period: 1, periodUnit: "d" } },
});

test.each<[string, Dosage[] | undefined, number | null]>([
  ["three times a day", [daily(3)], 21],
  ["every eight hours", [{ timing: { repeat: { period: 8, periodUnit: "h" } } }], 21],
  ["twice a day by its code", [{ timing: { code: { coding: [{ code: "BID" }] } } }], 14],
  ["one dosage beside another", [daily(1), daily(2)], 21],
  [
    "one dosage after another",
    [
      { ...daily(1), sequence: 1 },
      { ...daily(2), sequence: 2 },
    ],
    null,
  ],
  ["only if needed", [{ ...daily(3), asNeededBoolean: true }], null],
  ["only if in pain", [{ ...daily(3), asNeededCodeableConcept: { text: "pain" } }], null],
  ["without a rhythm", [{ text: "As in the leaflet" }], null],
  ["without a dosage", undefined, null],
])("expects the doses of a week: %s", (_, dosageInstruction, count) =>
  expect(expectedIntakes({ dosageInstruction }, SINCE, NOW)).toBe(count),
);

// A beginning inside the week counts with its first dose: two days at three a day are six
// intervals of eight hours, hence 7 doses. The last case starts 22 hours before NOW, so a daily
// dose has fallen due once.
test.each<[string, string, Dosage, number | null]>([
  ["long ago", "2026-01-01T08:00:00Z", daily(3), 21],
  ["two days ago", "2026-03-08T08:00:00Z", daily(3), 7],
  ["just now, which is when the first dose is due", "2026-03-10T07:55:00Z", daily(3), 1],
  [
    "later than it was prescribed",
    "2026-03-01T08:00:00Z",
    { timing: { repeat: { ...daily(1).timing?.repeat, boundsPeriod: { start: "2026-03-09T10:00:00Z" } } } },
    1,
  ],
])("expects no doses from before a treatment that began %s", (_, authoredOn, dosage, count) =>
  expect(expectedIntakes({ authoredOn, dosageInstruction: [dosage] }, SINCE, NOW)).toBe(count),
);
