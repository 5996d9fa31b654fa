/*
 * Checks form entries against a set of rules and turns the failures into translation keys.
 * `checkValidity` gives one result per field, which `validationCheck` reduces to a yes or no and
 * `validationErrors` to lists of keys. Both rest on the `RULES` table, which holds each rule's
 * test and its key, and whose order sets the order of the messages.
 */
import { isValidPhoneNumber } from "libphonenumber-js";
import { readDate } from "./dates";

/** A rule applies when it is set to anything but false, 0 or "". */
export interface ValidityRules {
  required?: boolean;
  /** What a repeated entry must equal. */
  confirm?: string;
  minLength?: number;
  maxLength?: number;
  isPassword?: boolean;
  isEmail?: boolean;
  isDate?: boolean;
  isPhoneNumber?: boolean;
  isNumeric?: boolean;
}

type Rule = keyof ValidityRules;

/** Whether each applied rule passed. */
export type ValidityResult = Partial<Record<Rule, boolean>>;

export interface FormMessage {
  type: string;
  /** Already in the user's language. */
  content: string;
}

/**
 * Each lookahead demands one kind of character anywhere on the first line; the last part wants
 * eight or more characters without a line break.
 */
const PASSWORD = /^(?=.*[0-9])(?=.*[!@#$%^&*])(?=.*[a-z])(?=.*[A-Z]).{8,}$/;
const LOCAL_PART = "[a-z0-9!#$%&'*+/=?^_`{|}~-]+";
const DOMAIN_LABEL = "[a-z0-9](?:[a-z0-9-]*[a-z0-9])?";
/**
 * Without anchors, an address inside a longer text is enough. Capitals right after the "@" don't
 * match.
 */
const EMAIL = new RegExp(`${LOCAL_PART}@(?:${DOMAIN_LABEL}\\.)+${DOMAIN_LABEL}`);

interface RuleCheck {
  passes: (value: string | number, rules: ValidityRules) => boolean;
  errorKey: string;
}

/** In the order in which results and messages are given. */
const RULES: Record<Rule, RuleCheck> = {
  required: {
    // Any number counts as filled in, 0 included; a string of blanks doesn't.
    passes: (value) => typeof value === "number" || value.trim() !== "",
    errorKey: "field_required",
  },
  confirm: {
    // Compares strictly, so case matters and 5 differs from "5".
    passes: (value, { confirm }) => value === confirm,
    errorKey: "field_invalid_field_confirm",
  },
  minLength: {
    passes: (value, { minLength = 0 }) => typeof value === "string" && value.length >= minLength,
    errorKey: "field_too_short",
  },
  maxLength: {
    passes: (value, { maxLength = 0 }) => typeof value === "string" && value.length <= maxLength,
    errorKey: "field_too_long",
  },
  isPassword: {
    passes: (value) => PASSWORD.test(String(value)),
    errorKey: "field_invalid_password",
  },
  isEmail: {
    passes: (value) => EMAIL.test(String(value)),
    errorKey: "field_invalid_email",
  },
  isDate: {
    passes: (value) => !!readDate(String(value)),
    errorKey: "field_invalid_date",
  },
  isPhoneNumber: {
    // No default country is given, so the number needs its international prefix: "+237 671 23 45
    // 67" passes, "671234567" doesn't.
    passes: (value) => isValidPhoneNumber(String(value)),
    errorKey: "field_invalid_phone_number",
  },
  isNumeric: {
    passes: (value) => /^[0-9]+$/.test(String(value)),
    errorKey: "field_invalid_numeric_value",
  },
};

const ruleNames = Object.keys(RULES) as Rule[];

/**
 * A missing value is checked as "", and every applied rule runs on it, so an empty entry also
 * fails `isEmail` or a `minLength` of 8 where `required` isn't set.
 */
export function checkValidity(value: string | number | undefined, rules: ValidityRules): ValidityResult {
  const applied = ruleNames.filter((rule) => rules[rule]);
  return Object.fromEntries(applied.map((rule) => [rule, RULES[rule].passes(value ?? "", rules)]));
}

export const validationCheck = (...results: ValidityResult[]) =>
  results.every((result) => Object.values(result).every(Boolean));

/** Field → translation keys of the rules that failed. */
export const validationErrors = <Field extends string>(results: Record<Field, ValidityResult>) =>
  Object.fromEntries(
    Object.entries<ValidityResult>(results).map(([field, result]) => [
      field,
      ruleNames.filter((rule) => result[rule] === false).map((rule) => RULES[rule].errorKey),
    ]),
  ) as Record<Field, string[]>;

export const message = (content: string, type = "info"): FormMessage => ({ type, content });
