import type { Dosage } from "fhir/r4";
import { expectedIntakes } from "./expectedIntakes";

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
])("expects the doses of a week: %s", (_, dosages, count) => expect(expectedIntakes(dosages, 7)).toBe(count));
