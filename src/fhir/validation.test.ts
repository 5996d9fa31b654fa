/*
 * Covers the form rules, from a single check to the error keys of several fields, and the helpers
 * that format phone numbers and read the device's language. Most cases are tables of an input and
 * its expected result.
 */
import { getDeviceLanguage } from "./deviceLanguage";
import { formatPhoneNumber, formatPhoneToEmail } from "./phone";
import { checkValidity, type ValidityRules, validationCheck, validationErrors } from "./validation";

// Without a fourth column the rule is simply set to true; rules that need a limit or a text to
// compare with bring their own. The number 12345 fails `minLength` because length rules accept
// strings only. "aB3$ef\ngh" has every required kind of character, but the pattern's dot doesn't
// cross a line break.
test.each<[keyof ValidityRules, string | number, boolean, ValidityRules?]>([
  ["required", "   ", false],
  ["required", 0, true],
  ["confirm", "secret", false, { confirm: "Secret" }],
  ["minLength", "abc", true, { minLength: 3 }],
  ["minLength", 12345, false, { minLength: 3 }],
  ["maxLength", "abcd", false, { maxLength: 3 }],
  ["isPassword", "aB3$efgh", true],
  ["isPassword", "ab3$efgh", false],
  ["isPassword", "aB3 efgh", false],
  ["isPassword", "aB3$efg", false],
  ["isPassword", "aB3$ef\ngh", false],
  ["isEmail", "awa.ba@mail.example", true],
  ["isEmail", "write to awa@mail.example, please", true],
  ["isEmail", "awa@Mail.example", false],
  ["isEmail", "awa@mail", false],
  ["isDate", "2024-02-29", true],
  ["isDate", "2023-02-29", false],
  ["isPhoneNumber", "+237 671 23 45 67", true],
  ["isPhoneNumber", "671234567", false],
  ["isNumeric", "0123", true],
  ["isNumeric", "-12", false],
  ["isNumeric", 123, true],
])("%s of %j is %s", (rule, value, passes, rules = { [rule]: true }) => {
  expect(checkValidity(value, rules)).toEqual({ [rule]: passes });
});

test("names a text for every rule that failed and applies no rule that isn't set", () => {
  const password = checkValidity("short", { required: true, minLength: 8, isPassword: true });
  // A `minLength` of 0 and an empty `confirm` count as unset, so neither shows up in the result.
  const email = checkValidity("a@b.example", { required: true, isEmail: true, minLength: 0, confirm: "" });
  expect(email).toEqual({ required: true, isEmail: true });
  expect(validationErrors({ password, email })).toEqual({
    password: ["field_too_short", "field_invalid_password"],
    email: [],
  });
  // With no results at all, nothing has failed and the check is true.
  expect([validationCheck(email), validationCheck(email, password), validationCheck()]).toEqual([
    true,
    false,
    true,
  ]);
});

test.each([
  ["237671234567", "+237 6 71 23 45 67"],
  ["+33612345678", "+33 6 12 34 56 78"],
  ["12", "12"],
  ["", ""],
])("shows the phone number %j as %j", (phone, shown) => {
  expect(formatPhoneNumber(phone)).toBe(shown);
});

test.each([
  ["+237 671 234 567", "237671234567"],
  ["00237671", "237671"],
  ["+0671", "0671"],
])("sends a text for %j to the address of %s", (phone, localPart) => {
  expect(formatPhoneToEmail(phone).split("@")[0]).toBe(localPart);
});

// Only the part before the separator is kept, in its own case.
test.each([
  ["fr_FR", "fr"],
  ["en-US", "en"],
  ["FR_fr", "FR"],
  ["", ""],
])("reads the language of the locale %j", (locale, language) => {
  expect(getDeviceLanguage(locale)).toBe(language);
});
