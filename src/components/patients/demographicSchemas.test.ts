/*
 * Checks which values the demographic schemas accept, that fields they don't name survive parsing,
 * and which resources count as a patient.
 */
import {
  addressSchema,
  checkPatient,
  codeableConceptSchema,
  nameSchema,
  telecomSchema,
} from "./demographicSchemas";

const SCHEMAS = {
  address: addressSchema(),
  telecom: telecomSchema(),
  name: nameSchema(),
  concept: codeableConceptSchema(),
};

// No field is required, so `{}` passes, but null isn't the same as missing. Enumerations match by
// exact case, and numbers aren't read from text: rank 1 passes and "1" doesn't.
test.each<[keyof typeof SCHEMAS, object, boolean]>([
  ["address", {}, true],
  ["address", { city: "Douala" }, true],
  ["address", { line: [12] }, false],
  ["address", { city: null }, false],
  ["address", { period: { start: 2020 } }, false],
  ["telecom", { system: "sms", use: "mobile", rank: 1 }, true],
  ["telecom", { system: "SMS" }, false],
  ["telecom", { use: "office" }, false],
  ["telecom", { rank: "1" }, false],
  ["name", { use: "maiden", given: ["Aïcha"] }, true],
  ["name", { use: "first" }, false],
  ["name", { given: "Aïcha" }, false],
  ["concept", { coding: [{ code: 1 }] }, false],
])("%s %j may be saved: %s", (schema, value, passes) =>
  expect(SCHEMAS[schema].safeParse(value).success).toBe(passes),
);

test("what a schema doesn't name is kept", () => {
  // Neither `id` nor `version` nor `userSelected` is named by the schemas, so stripping at either
  // level would show.
  const concept = { id: "c1", coding: [{ code: "fr", version: "1", userSelected: true }] };
  expect(SCHEMAS.concept.parse(concept)).toEqual(concept);
});

test("only a patient is one", () => {
  const resources = [{ resourceType: "Patient" }, { resourceType: "Practitioner" }, {}, undefined];
  expect(resources.map(checkPatient)).toEqual([true, false, false, false]);
});
