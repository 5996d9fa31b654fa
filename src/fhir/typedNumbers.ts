import { hasDecimals } from "./money";
import { decimalSign } from "./numbers";

/** Whatever phones and copied texts put between digits; some of it takes no room. */
const BLANKS = /[\s\u200b-\u200f\u202a-\u202e\u2060-\u2064]+/g;
const MINUS = /^([+-]?) ?/;
const tidied = (text: string) =>
  text
    .replace(BLANKS, " ")
    .trim()
    .replace(/^[\u2010-\u2015\u2212\uff0d]/, "-")
    .replace(MINUS, "$1");

const NUMBER = /^[+-]?(\d{1,3}(?: \d{3})+|\d*)(?:([.,])(\d*))?$/;
/** Nobody has two decimal signs. */
const GROUPED_TWICE = /^[+-]?\d{1,3}([.,])\d{3}(?:\1\d{3})+$/;
const BEGINNING = /^[+-]?(?:\d{1,3}(?: \d{3})* \d{1,2}|0*[.,]?0*)$/;

/** A "-0" on its way to "-0.50" is the 0 that stood there, not another number. */
const toNumber = (digits: string) => Number(digits) + 0;

/**
 * All numbers that a typed text can mean: one where it is plain, none for "1/2", and two for "18,500" in English. Both
 * signs are decimal signs, blanks group digits.
 */
export function readNumber(typed: string): number[] {
  const text = tidied(typed);
  if (GROUPED_TWICE.test(text)) return [toNumber(text.replace(/[.,]/g, ""))];
  const [, digits, sign, decimals = ""] = NUMBER.exec(text) ?? [];
  if (!/\d/.test(text) || digits === undefined) return [];
  const number = (plain: string) => toNumber(plain.replaceAll(" ", "").replace(",", "."));
  const groupsElsewhere = !!sign && sign !== decimalSign() && decimals.length === 3;
  return groupsElsewhere && /^\d{1,3}$/.test(digits) && digits !== "0"
    ? [number(text), number(text.replace(sign, ""))]
    : [number(text)];
}

/** "-", "0," and "45 0" are on their way to a number. */
export const isBeginning = (typed: string) => BEGINNING.test(tidied(typed));

const GROUPED = /^[+-]?\d*([.,]\d*)*$/;

/** Few write the code of their francs. */
const FRANC = /(?:XAF|XOF|F\.?\s?CFA|CFA|F)\s*$/i;

/** The same for an amount as people and this application write it, "25,000", "25 000 XAF" or "25 000 F". */
export function readAmount(typed: string, currency: string): number[] {
  const name = ["XAF", "XOF"].includes(currency) ? FRANC : currency;
  const amount = tidied(typed.replace(name, "")).replaceAll(" ", "");
  if (!GROUPED.test(amount) || !/\d/.test(amount)) return [];
  const last = Math.max(amount.lastIndexOf(","), amount.lastIndexOf("."));
  if (last < 0) return [toNumber(amount)];
  const whole = amount.slice(0, last);
  const decimals = amount.slice(last + 1);
  const ungrouped = whole.replace(/[.,]/g, "");
  const groups = groupsDigits(amount[last], whole, decimals, currency);
  return [toNumber(groups ? ungrouped + decimals : `${ungrouped}.${decimals}`)];
}

/** Whether the last sign of an amount groups its digits and isn't a decimal sign. */
function groupsDigits(sign: string, whole: string, decimals: string, currency: string) {
  if (whole.includes(sign)) return true;
  return decimals.length >= 3 && (sign !== decimalSign() || !hasDecimals(currency));
}
