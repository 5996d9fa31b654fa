/*
 * Checks which entry of a list of names is chosen for a use, and how its parts are joined for
 * display.
 */
import type { HumanName } from "fhir/r4";
import { FhirHumanName } from "./humanName";

/**
 * The empty given name must not leave a double space.
 */
const names: HumanName[] = [
  { use: "usual", given: ["Aïcha"] },
  { use: "official", prefix: ["Dr"], given: ["Aïcha", "", "Marie"], family: "Ngué", suffix: ["PhD"] },
];
/**
 * Taken off their object, so they have to work without `this`.
 */
const { fullName, firstName, lastName } = FhirHumanName;

// Without a use, fullName looks for the official entry but firstName for one that has no use, so
// the same list shows different entries.
test.each([
  ["the official name, family name in capitals", fullName(names), "Dr Aïcha Marie NGUÉ PhD"],
  ["a single part from the first entry when each has a use", firstName(names), "Aïcha"],
  ["a single part from the entry without a use", firstName([...names, { given: ["Awa"] }]), "Awa"],
  ["the first entry when the use is missing", fullName(names, "nickname"), "Aïcha"],
  ["nothing for a missing use when strict", fullName(names, "nickname", true), ""],
  ["the entry without a use when strict", fullName([...names, { family: "Ba" }], undefined, true), "BA"],
  ["nothing without a family name", lastName(names), ""],
  ["nothing for an empty list", fullName([]), ""],
  ["nothing without a list", fullName(undefined), ""],
])("shows %s", (_, shown, expected) => {
  expect(shown).toBe(expected);
});
