/*
 * Runs the French labels against the real value sets, so that a code without a label in the listed
 * sets fails here. Each test first awaits loadValueSets, which hands labels, value sets and
 * vaccine names to fillFrenchLabels, and only then asks for a display text. The language is shared
 * state in fhirContext, and some tests switch it to English midway to read the same coding twice.
 */
import { fhirContext } from "../context";
import { codeableConceptDisplay } from "../display";
import { localizedCodeDisplay } from "../localizedCodes";
import { loadValueSets } from "./index";

// Some tests leave the language at "en", so it has to be set back before each one.
beforeEach(() => {
  fhirContext.language = "fr-CM";
});

test.each([
  "v2-0063",
  "v3-FamilyMember",
  "c80-practice-codes",
  "observation-category",
  "condition-category",
  "servicerequest-category",
  "event-status",
  "history-status",
  "request-status",
  "medicationrequest-status",
  "network-member-type",
  "subscriber-type",
  "vision-product",
])("French patients read every choice of %s in French", async (id) => {
  const { ValueSet } = await loadValueSets();
  const choices = ValueSet[id]?.expansion?.contains ?? [];
  // An unknown id falls back to an empty list, which would pass the next check without testing a
  // single label.
  expect(choices.length).toBeGreaterThan(0);
  expect(choices.filter(({ system, code }) => !localizedCodeDisplay(system, code))).toEqual([]);
});

test("every vaccine of the international list has a French label, a brand keeps its name", async () => {
  const { ValueSet } = await loadValueSets();
  const unlabelled = (ValueSet["vaccine-code"]?.expansion?.contains ?? []).filter(
    ({ system, code }) => !localizedCodeDisplay(system, code),
  );
  // The match is exact: a CVX code without a label would add its own system, and labels for all
  // the brands would leave the set empty.
  expect(new Set(unlabelled.map(({ system }) => system))).toEqual(new Set(["urn:oid:1.2.36.1.2001.1005.17"]));
});

test("a code reads in the interface language, also when stored without its system", async () => {
  await loadValueSets();
  expect(codeableConceptDisplay({ coding: [{ code: "394587001", display: "Psychiatry" }] })).toBe(
    "Psychiatrie",
  );
  const father = { coding: [{ code: "FTH", display: "father" }], text: "father" };
  expect(codeableConceptDisplay(father)).toBe("Père");
  // PRN is left out of the labels for codings without a system, so the recorded text stands.
  expect(codeableConceptDisplay({ coding: [{ code: "PRN" }], text: "as needed" })).toBe("as needed");
  fhirContext.language = "en";
  expect(codeableConceptDisplay(father)).toBe("father");
});

test("what was chosen in French reads in English", async () => {
  await loadValueSets();
  const husband = { coding: [{ code: "HUSB", display: "Mari" }], text: "Mari" };
  const married = { coding: [{ code: "M", display: "Marié(e)" }], text: "Marié(e)" };
  expect([husband, married].map(codeableConceptDisplay)).toEqual(["Mari", "Marié(e)"]);
  fhirContext.language = "en";
  expect([husband, married].map(codeableConceptDisplay)).toEqual(["Husband", "Married"]);
});

// The columns are code, recorded display, English and French. Code 112 recorded as "Tetanus" is
// translated, but with "second dose" added the recorded words stay in both languages.
test.each([
  ["43", "Hepatitis B, adult", "Hepatitis B, adult", "Hépatite B, adulte"],
  ["112", "Tetanus", "Tetanus", "Tétanos"],
  [
    "03",
    "measles, mumps and rubella virus vaccine",
    "Measles, mumps and rubella",
    "Rougeole, oreillons et rubéole",
  ],
  ["112", "Tetanus, second dose", "Tetanus, second dose", "Tetanus, second dose"],
])("vaccine %s, recorded as %j, reads as people call it", async (code, display, english, french) => {
  await loadValueSets();
  const vaccine = { coding: [{ system: "http://hl7.org/fhir/sid/cvx", code, display }] };
  expect(codeableConceptDisplay(vaccine)).toBe(french);
  fhirContext.language = "en";
  expect(codeableConceptDisplay(vaccine)).toBe(english);
});
