/*
 * Checks what a collection form becomes when it is stored, and what is read from a patient's
 * languages and from an address's extensions. Most cases stand in tables that pair an input with
 * the value it must yield, undefined meaning that nothing is kept.
 */
import type { Patient } from "fhir/r4";
import { FHIR_SYSTEM } from "./constants";
import { addressGeolocation, GEOLOCATION_URL } from "./geolocation";
import { interpreterLanguage, needsInterpreter } from "./interpreter";
import { collectionDateTime, specimenPayload } from "./specimens";

// The expected instants are built from local parts, so the cases hold in any time zone. Seconds
// are dropped, and 31 February rolls over to 2 March.
test.each([
  ["2024-03-05", "08:30:15", new Date(2024, 2, 5, 8, 30)],
  ["2024-03-05", undefined, new Date(2024, 2, 5)],
  ["2024-02-31", "", new Date(2024, 2, 2)],
  ["05/03/2024", "08:30", undefined],
])("takes %s at %s as the time of collection", (date, time, instant) => {
  expect(collectionDateTime(date, time)).toBe(instant?.toISOString());
});

// A comma counts as the decimal sign. An amount that isn't above zero, or has no unit, is left
// out.
test.each([
  ["2,5", "mL", { value: 2.5, code: "mL" }],
  ["0", "mL", undefined],
  ["-1", "mL", undefined],
  ["some", "mL", undefined],
  ["", "mL", undefined],
  ["2", "", undefined],
])("takes the quantity %j %s", (quantity, unit, stored) => {
  const { quantity: taken } = specimenPayload({ collectedDateTime: "", quantity, unit });
  expect(taken).toEqual(stored);
});

const leftArm = { system: FHIR_SYSTEM.SNOMED_CT, code: "368208006", display: "Left upper arm" };

// The SNOMED CT coding is found behind another one and wins over the text. A text alone becomes
// both code and display.
test.each([
  [{ coding: [{ code: "x" }, leftArm], text: "Bras" }, leftArm],
  [
    { text: " bras   gauche " },
    { system: FHIR_SYSTEM.TALVO_LOCAL, code: "bras gauche", display: "bras gauche" },
  ],
  [{}, undefined],
])("takes the body site %j", (bodySite, stored) => {
  expect(specimenPayload({ type: " Sang  total ", collectedDateTime: "", bodySite })).toEqual({
    type: "Sang total",
    collectedDateTime: "",
    ...(stored && { bodySite: stored }),
  });
});

test("finds the language that needs an interpreter", () => {
  // The first language asks for no interpreter, so the second must be found, by its text and not
  // its code.
  const patient: Patient = {
    resourceType: "Patient",
    communication: [
      { language: { text: "Français" } },
      {
        language: { coding: [{ code: "ewo" }], text: "Ewondo" },
        extension: [{ url: "interpreter-required", valueBoolean: true }],
      },
    ],
  };
  expect([needsInterpreter(patient), interpreterLanguage(patient)]).toEqual([true, "Ewondo"]);
  expect(needsInterpreter({ resourceType: "Patient" })).toBe(false);
});

test("a place has coordinates only when both are there, 0 included", () => {
  const address = (...extension: { url: string; valueDecimal: number }[]) => ({
    extension: [{ url: GEOLOCATION_URL, extension }],
  });
  // Zero is a valid latitude, which a plain truth test would take for a missing one.
  const latitude = { url: "latitude", valueDecimal: 0 };
  expect(addressGeolocation(address(latitude, { url: "longitude", valueDecimal: 9.7 }))).toEqual({
    latitude: 0,
    longitude: 9.7,
  });
  expect(addressGeolocation(address(latitude))).toBeUndefined();
});
