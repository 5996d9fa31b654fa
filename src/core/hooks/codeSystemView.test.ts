/*
 * Checks how codeSystemView merges a catalogue, a value set, the facility's own codes and local
 * terms into what a picker offers and what merely labels stored codes. The sources are plain
 * objects made by small helpers, so nothing is loaded. The last test covers the reuse of a view.
 */
import type { Coding, ValueSet } from "fhir/r4";
import { FR_CM_CATALOGUES } from "#/catalogues/registry";
import { FHIR_SYSTEM } from "#/fhir/constants";
import { fhirContext } from "#/fhir/context";
import { type CodeSystemSources, codeSystemView } from "./codeSystemView";

const valueSet = (contains: Coding[]): ValueSet => ({
  resourceType: "ValueSet",
  status: "active",
  url: "https://example.org/set",
  expansion: { timestamp: "2030-01-01T00:00:00Z", contains },
});

const sourcesWith = (sources: Partial<CodeSystemSources>): CodeSystemSources => ({
  language: fhirContext.language,
  areCataloguesLoaded: true,
  seeded: undefined,
  added: undefined,
  terms: [],
  ...sources,
});

const SNOMED = FHIR_SYSTEM.SNOMED_CT;
const LOCAL = FHIR_SYSTEM.TALVO_LOCAL;

const KNEE = {
  id: "genou",
  fr: "Genou",
  display: "Knee",
  system: SNOMED,
  code: "72696002",
  group: "membre-inferieur",
};

// One entry stands for the whole catalogue, so any other body site counts as outside it.
beforeAll(() => {
  fhirContext.language = "en";
  FR_CM_CATALOGUES.bodySites = [KNEE];
});

test("without a catalogue every code is offered, except erroneous ones", () => {
  const seeded = valueSet([
    { code: "draft", display: "Draft" },
    { code: "entered-in-error", display: "Entered in Error" },
  ]);
  const view = codeSystemView("request-status", undefined, sourcesWith({ seeded }));
  expect(Object.entries(view.options)).toEqual([["draft", "Draft"]]);
  expect(view.values).toEqual({ draft: "Draft" });
  // The erroneous code is left out of options and values, yet stays among the candidates.
  expect(view.contains).toHaveLength(2);
  expect(view.url).toBe("https://example.org/set");
});

test("with a catalogue other codes only label what is stored; the facility's own are offered", () => {
  const seeded = valueSet([
    { system: SNOMED, code: KNEE.code, display: "Another wording" },
    { system: SNOMED, code: "999", display: "Rare site" },
  ]);
  const added = valueSet([{ system: LOCAL, code: "Left knee scar", display: "Left knee scar" }]);
  // The value set already brought code 999, and the first source wins, so this label must not
  // appear.
  const terms = [{ system: LOCAL, code: "999", display: "Too late" }];
  const { options, values, groups } = codeSystemView(
    "body-site",
    undefined,
    sourcesWith({ seeded, added, terms }),
  );

  expect(options[KNEE.code]).toBe("Knee");
  expect(groups[KNEE.code]).toBe("Lower limbs");
  expect(options["999"]).toBe("Rare site");
  expect(values["999"]).toBe("Rare site");
  // The code can be looked up in options, as above, but isn't enumerable, so a picker that lists
  // the keys doesn't show it.
  expect(Object.keys(options)).not.toContain("999");
  expect(Object.keys(options)).toContain("Left knee scar");
  expect(groups["Left knee scar"]).toBe("Added by the facility");
});

test("one view serves every field until a source changes", () => {
  const sources = sourcesWith({ seeded: valueSet([{ code: "a", display: "A" }]) });
  const view = codeSystemView("some-set", undefined, sources);
  // The copy is a new object with the same values; sources are compared field by field, so the
  // same view comes back.
  expect(codeSystemView("some-set", undefined, { ...sources })).toBe(view);
  const terms = [{ system: LOCAL, code: "b", display: "B" }];
  expect(codeSystemView("some-set", undefined, { ...sources, terms }).options).toEqual({ a: "A", b: "B" });
});
