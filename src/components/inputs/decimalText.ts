import { hasDecimals } from "#/fhir/money";
import { decimalSign } from "#/fhir/numbers";

const DECIMAL = /^[+-]?\d*[.,]?\d*$/;
const GROUPED = /^[+-]?\d*([.,]\d*)*$/;

/** "3." and "-" are on their way to a number. */
export const isDecimalText = (text: string) => DECIMAL.test(text);

/** Absent for a text without a digit. */
export const readDecimal = (text: string) => (/\d/.test(text) ? Number(text.replace(",", ".")) : undefined);

/**
 * An amount as people and this application write it, "25,000" or "25 000 XAF", as a text with a decimal sign at
 * most; nothing if it is none.
 */
export function plainAmount(text: string, currency: string): string | undefined {
  const amount = text.replace(currency, "").replace(/\s/g, "");
  if (!GROUPED.test(amount)) return undefined;
  const last = Math.max(amount.lastIndexOf(","), amount.lastIndexOf("."));
  if (last < 0) return amount;
  const whole = amount.slice(0, last);
  const decimals = amount.slice(last + 1);
  const ungrouped = whole.replace(/[.,]/g, "");
  return groupsDigits(amount[last], whole, decimals, currency)
    ? ungrouped + decimals
    : `${ungrouped}.${decimals}`;
}

/** Whether the last sign of an amount groups its digits and isn't a decimal sign. */
function groupsDigits(sign: string, whole: string, decimals: string, currency: string) {
  if (whole.includes(sign)) return true;
  return decimals.length >= 3 && (sign !== decimalSign() || !hasDecimals(currency));
}
