/*
 * Checks that an exact url wins over one that merely contains the word, whatever their order.
 */
import type { Extension } from "fhir/r4";
import { extensionAbout } from "./extensions";

const OWN = { url: "specialty", valueString: "Cardiology" };
const LONGER = { url: "http://other.example/specialty-code", valueString: "Surgery" };
/**
 * The cast permits a missing url, which the search has to step over without throwing.
 */
const NAMELESS = { valueString: "?" } as Extension;

test.each([
  ["the own one, wherever it stands", [LONGER, OWN], OWN],
  ["another system's, behind one without an address", [NAMELESS, LONGER], LONGER],
  ["none", [NAMELESS], undefined],
])("finds %s", (_name, extension, found) => {
  expect(extensionAbout({ extension }, "specialty")).toBe(found);
});
