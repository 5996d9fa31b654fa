/*
 * Joins the medication code system with the medications passed in; where both have a code, the
 * listed medication's localized name wins.
 */
import type { Medication } from "fhir/r4";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { useLocalized } from "#/core/hooks/useLocalized";
import { codeableConceptCode, codeableConceptDisplay } from "#/fhir/display";
import type { Codes } from "../block/ClinicalKind";

/** The known medications, and those that the facility lists itself. */
export function useMedicationCodes(medications: readonly (Medication | undefined)[] = []): Codes {
  const codes = useCodeSystem("medication-codes");
  const conceptText = useLocalized(codeableConceptDisplay);
  // Undefined medications and those without a code are left out.
  const listed = medications.flatMap((medication) => {
    const code = codeableConceptCode(medication?.code);
    return code ? [[code, conceptText(medication?.code)] as const] : [];
  });
  if (listed.length === 0) return codes;
  // Whole property descriptors are merged, because a spread would lose the options that are not
  // enumerable, which label a code without being listed.
  return { ...codes, options: withOptions(codes.options, Object.fromEntries(listed)) };
}

/** Codes that only label stay out of the list. */
const withOptions = (options: Codes["options"], others: Codes["options"]): Codes["options"] =>
  Object.defineProperties(
    {},
    { ...Object.getOwnPropertyDescriptors(options), ...Object.getOwnPropertyDescriptors(others) },
  );
