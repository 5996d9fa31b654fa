/** Giga and tera, as French analysers print them → UCUM code. In small letters "g/l" are grams. */
export const CAPITAL_UNITS: Record<string, string> = {
  "G/L": "10*9/L",
  "G/l": "10*9/L",
  "T/L": "10*12/L",
  "T/l": "10*12/L",
};
