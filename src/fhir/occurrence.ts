import type { Immunization } from "fhir/r4";

/** The immunization at the time that the text tells. Without a text a stored date stays. */
export function withOccurrence<I extends Partial<Immunization>>(immunization: I, text: string): I {
  const { occurrenceDateTime, occurrenceString: _replaced, ...rest } = immunization;
  const occurrenceString = text.trim();
  if (occurrenceString) return { ...rest, occurrenceString } as I;
  return (occurrenceDateTime ? { ...rest, occurrenceDateTime } : rest) as I;
}
