import { fhirContext } from "#/fhir/context";

const DECIMAL = /^[+-]?\d*[.,]?\d*$/;

export const isDecimalText = (text: string) => DECIMAL.test(text);

/** The next digit is the first decimal: "3." and "3," are on their way to a number. */
export const endsInPoint = (text: string) => /[.,]$/.test(text);

/** Absent for a text without a digit. */
export const readDecimal = (text: string) => (/\d/.test(text) ? Number(text.replace(",", ".")) : undefined);

/** With all its digits, and the decimal sign of the interface language. */
export function writeDecimal(value: number | undefined): string {
  if (value === undefined) return "";
  const [, sign] = (1.1).toLocaleString(fhirContext.language);
  return String(value).replace(".", sign === "," ? "," : ".");
}
