/*
 * Builds the FHIR codes and references of the demo's records, either from the application's
 * catalogues or from a code and a label given on the spot.
 */
import type { CodeableConcept, Reference } from "fhir/r4";
import { FR_CM_CATALOGUES } from "#/catalogues/registry";
import { catalogueCoding } from "#/fhir/catalogueLookup";
import { FHIR_SYSTEM } from "#/fhir/constants";

/** What a catalogue entry becomes when it is picked; the id is the entry's. */
export function coded(id: string): CodeableConcept {
  const entry = Object.values(FR_CM_CATALOGUES)
    .flat()
    .find((candidate) => candidate.id === id);
  // A mistyped id stops here with an error instead of leaving a record without a code.
  if (!entry) throw new Error(`No catalogue entry ${id}`);
  return { coding: [catalogueCoding(entry), ...(entry.codings ?? [])], text: entry.fr };
}

/**
 * Without a system the key is left out, not set to undefined.
 */
export const concept = (code: string, display: string, system?: string): CodeableConcept => ({
  coding: [{ ...(system && { system }), code, display }],
  text: display,
});

export const snomed = (code: string, display: string) => concept(code, display, FHIR_SYSTEM.SNOMED_CT);

export const reference = (text: string): Reference => ({ reference: text });
