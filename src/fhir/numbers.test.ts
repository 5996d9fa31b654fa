/*
 * Checks how amounts, quantities and ranges are written in the default language and in French, and
 * that a zero is shown instead of being taken for missing.
 */
import { fhirContext } from "./context";
import { formatMoney } from "./money";
import { formatQuantity, formatRange } from "./numbers";

afterEach(() => {
  // The context is shared by the tests: French left in it would change the decimal sign in later
  // ones.
  fhirContext.language = undefined;
});

// These calls run while the table is built, before any test or hook, so the language is still
// unset.
test.each([
  [formatMoney({ value: 15000 }), "15,000 XAF"],
  [formatMoney({ value: 0, currency: "EUR" }), "0 EUR"],
  [formatMoney({ value: 12.34567, currency: "EUR" }), "12.346 EUR"],
  [formatMoney({ currency: "EUR" }), "EUR"],
  [formatMoney(undefined), ""],
  [formatQuantity({ comparator: "<", value: 0, unit: "g/L" }), "< 0 g/L"],
  [formatQuantity({ value: 37.5, unit: "°C" }), "37.5 °C"],
  [formatQuantity(undefined), ""],
  [formatRange({ low: { value: 0, unit: "mmol/L" } }), ">= 0 mmol/L"],
  [formatRange({ low: { value: 3.5 }, high: { value: 5, unit: "mmol/L" } }), "3.5 - 5 mmol/L"],
  [formatRange({ high: { value: 5 } }), "<= 5"],
  [formatRange({}), ""],
])("writes %j", (shown, expected) => {
  expect(shown).toBe(expected);
});

test("writes measured values with the reader's decimal sign", () => {
  fhirContext.language = "fr";
  expect(formatQuantity({ value: 4.2, unit: "mmol/L" })).toBe("4,2 mmol/L");
  expect(formatRange({ low: { value: 3.5 }, high: { value: 5, unit: "mmol/L" } })).toBe("3,5 - 5 mmol/L");
});

test.each([
  [500, "500"],
  [0.1, "0.1"],
  [0.00000015, "0.00000015"],
])("writes %p whole, also where the device would add what the computer makes of it", (value, text) => {
  // Plays a device that fills up all the decimals it is allowed: 0.1 with 20 of them would show
  // the tail of its binary value.
  const older = jest.spyOn(Number.prototype, "toLocaleString");
  older.mockImplementation(function (this: number, _language, options) {
    return this.toFixed(options?.maximumFractionDigits);
  });
  // As a string, 0.00000015 is "1.5e-7": one decimal and seven from the exponent make the eight
  // that are asked for.
  expect(formatQuantity({ value })).toBe(text);
  older.mockRestore();
});
