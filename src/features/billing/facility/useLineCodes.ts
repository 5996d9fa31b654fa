/*
 * Chooses the codes that an invoice line can bill: medication codes for type "2", the type's value
 * set for other types, and none while no type is set.
 */
import type { Medication } from "fhir/r4";
import { type InvoiceLineTypeCode, invoiceLineTypes } from "#/components/billing/invoiceLineTypes";
import { useMedicationCodes } from "#/components/clinical/medications/useMedicationCodes";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";

const NONE = { options: {}, contains: [] };

/** What a line of this type can bill. */
export function useLineCodes(type?: InvoiceLineTypeCode, medications?: readonly Medication[]) {
  const medicationCodes = useMedicationCodes(medications);
  // Hooks can't be called conditionally, so both sources are asked each time. Without a type, "1"
  // merely supplies a valid key, and its codes are dropped in favour of NONE.
  const codes = useCodeSystem(invoiceLineTypes[type ?? "1"].valueSet);
  const { options, contains } = type === "2" ? medicationCodes : type ? codes : NONE;
  return { options, contains };
}
