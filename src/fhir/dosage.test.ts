/*
 * Checks how a dosage is completed: missing or zero numbers become 1, tablets get their unit, and
 * a new prescription passes through with only its text added.
 */
import type { Dosage } from "fhir/r4";
import { defaultDosage, normalizedDosage, routeConcept } from "./dosage";

const UCUM = "http://unitsofmeasure.org";
const days = (value: number, unit = "d") => ({ value, unit, system: UCUM, code: unit });
const onceADay = { frequency: 1, period: 1, periodUnit: "d", duration: 1, durationUnit: "d" };

// Two weeks are longer than the stated bounds of nine days, so they are read as the whole
// treatment and the bounds become two weeks. A period with a start takes the place of the duration
// bounds; an empty one counts as none.
test.each<[string, Dosage["timing"], object]>([
  ["no timing", undefined, { ...onceADay, boundsDuration: days(1) }],
  [
    "two weeks",
    { repeat: { frequency: 2, duration: 2, durationUnit: "wk", boundsDuration: days(9) } },
    { ...onceADay, frequency: 2, duration: 2, durationUnit: "wk", boundsDuration: days(2, "wk") },
  ],
  [
    "a period with a start",
    { repeat: { boundsPeriod: { start: "2024-01-01" } } },
    { ...onceADay, boundsPeriod: { start: "2024-01-01" } },
  ],
  ["an empty period", { repeat: { boundsPeriod: {} } }, { ...onceADay, boundsDuration: days(1) }],
])("completes the timing of a dosage with %s", (_, timing, repeat) => {
  expect(normalizedDosage({ timing }, "").timing?.repeat).toEqual(repeat);
});

test("counts tablets in their unit, leaves other doses theirs, and keeps what it was given", () => {
  const drops: Dosage = {
    extension: [{ url: "dose-type", valueCode: "drops" }],
    doseAndRate: [{ doseQuantity: { value: 0, unit: "gtt" } }, { doseQuantity: { value: 3 } }],
  };
  const tablets: Dosage = { extension: [{ url: "dose-type", valueCode: "tablets" }] };
  const normalized = normalizedDosage(drops, "1 goutte par jour");
  expect(normalized).toMatchObject({
    text: "1 goutte par jour",
    doseAndRate: [{ doseQuantity: { value: 1, unit: "gtt" } }, { doseQuantity: { value: 3 } }],
  });
  // With no dose at all, the type alone makes it one tablet.
  expect(normalizedDosage(tablets, "").doseAndRate?.[0]?.doseQuantity).toEqual({
    value: 1,
    unit: "tablet",
    system: UCUM,
    code: "{tbl}",
  });
  // The completed dose is a copy, so the zero in the input is still there.
  expect(drops.doseAndRate?.[0]?.doseQuantity?.value).toBe(0);
});

test("a new prescription is already complete", () => {
  const dosage = defaultDosage("Voie orale");
  // `defaultDosage` draws a random id, so both sides have to start from the same dosage.
  expect(normalizedDosage(dosage, "1 comprimé par jour")).toEqual({ ...dosage, text: "1 comprimé par jour" });
  expect(dosage.route).toMatchObject({
    coding: [{ code: "26643006", display: "Oral route" }],
    text: "Voie orale",
  });
  expect(routeConcept("26643006")?.text).toBe("Oral route");
  expect(routeConcept("1")).toBeUndefined();
});
