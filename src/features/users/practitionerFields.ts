/*
 * Converts form texts into stored values: a birth year, with empty and invalid told apart, and a
 * SNOMED CT coding.
 */
import type { Coding } from "fhir/r4";
import { FHIR_SYSTEM } from "#/fhir/constants";
import type { OptionsMap } from "#/fhir/display";
import { ownEntry } from "#/fhir/ownEntry";

const EARLIEST_YEAR = 1900;
const YOUNGEST_AGE = 16;

/** The year that was typed; nothing where none was. */
export function parseBirthYear(text = ""): number | "invalid" | undefined {
  const entry = text.trim();
  if (!entry) return undefined;
  // Anything but four digits becomes 0, which the lower bound then rejects.
  const year = /^\d{4}$/.test(entry) ? Number(entry) : 0;
  // Both bounds count as valid: in 2030 the latest year accepted is 2014.
  return year >= EARLIEST_YEAR && year <= new Date().getFullYear() - YOUNGEST_AGE ? year : "invalid";
}

export function specialtyCoding(code: string | undefined, labels: OptionsMap): Coding | undefined {
  if (!code) return undefined;
  // A code without a label still gives a coding, only without display.
  const display = ownEntry(labels, code);
  return { system: FHIR_SYSTEM.SNOMED_CT, code, ...(display && { display }) };
}
