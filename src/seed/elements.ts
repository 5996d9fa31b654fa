import type { CodeableConcept, Coding, Money, Reference } from "fhir/r4";

/** A coded value with one coding; text and display are left out when they aren't given. */
export function concept(code: string, display?: string, text?: string): CodeableConcept {
  const coding: Coding = display === undefined ? { code } : { code, display };
  return text === undefined ? { coding: [coding] } : { coding: [coding], text };
}

export function reference(target: string, display?: string): Reference {
  return display === undefined ? { reference: target } : { reference: target, display };
}

export const xaf = (value: number): Money => ({ value, currency: "XAF" });
