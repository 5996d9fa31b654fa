import type { CodeableConcept } from "fhir/r4";
import { conceptKey } from "./pickedCodings";

/** The record without what was said of the code that another one has replaced, and that its editor doesn't show. */
export function withoutOldParts<R extends object>(
  record: R,
  stored: R,
  code: keyof R,
  parts: readonly (keyof R)[],
): R {
  const keyOf = (source: R) => conceptKey(source[code] as CodeableConcept | undefined);
  if (keyOf(record) === keyOf(stored)) return record;
  return Object.fromEntries(Object.entries(record).filter(([name]) => !parts.includes(name as keyof R))) as R;
}
