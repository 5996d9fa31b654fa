/*
 * Pins down which numbers a typed text can mean, which amounts it can mean in francs, and how a
 * text without a clear number is kept. The language in the shared `fhirContext` decides between
 * decimal and grouping signs, so the first table reads each text in English and then in French.
 */
import { fhirContext } from "./context";
import { readAmount, readNumber } from "./typedNumbers";
import { holdsUnclear, unclearNumber, unclearText } from "./unclearNumbers";

const { language: usual } = fhirContext;
afterEach(() => {
  // The context object outlives a test, so a language left behind would change how later ones read
  // "18,500".
  fhirContext.language = usual;
});

/**
 * The decimal reading comes first, and `toEqual` compares the order too.
 */
const BOTH = [18.5, 18500];

// The third column is left out where French reads the text as English does.
test.each<[typed: string, english: number[], french?: number[]]>([
  ["", []],
  ["5", [5]],
  ["+2.25", [2.25]],
  ["\u22122,25", [-2.25]],
  ["- 2.25", [-2.25]],
  ["0,5", [0.5]],
  ["39,4", [39.4]],
  [",5", [0.5]],
  ["12.", [12]],
  // Two readings, and what has one alone.
  ["18,500", BOTH, [18.5]],
  ["18.500", [18.5], BOTH],
  ["-18,500", [-18.5, -18500], [-18.5]],
  ["0,125", [0.125]],
  ["0.125", [0.125]],
  ["18,5000", [18.5]],
  ["1234,125", [1234.125]],
  ["1,250,000", [1250000]],
  ["1.250.000", [1250000]],
  // Blanks.
  ["45 000", [45000]],
  ["45\u202f000", [45000]],
  ["1\u00a0234\u2009567,5", [1234567.5]],
  ["45 000,125", [45000.125]],
  ["\u200e45\u00a0000 ", [45000]],
  ["45 00", []],
  ["4 5", []],
  ["1234 567", []],
  // None.
  ["1/2", []],
  ["½", []],
  ["37°5", []],
  ["1,2,3", []],
  ["1,250.50", []],
  ["≥ 200", []],
  ["1e5", []],
  ["5-6", []],
  ["-", []],
  [".", []],
  ["5 mg", []],
])("%j means %j in English", (typed, english, french = english) => {
  fhirContext.language = "en";
  expect(readNumber(typed)).toEqual(english);
  fhirContext.language = "fr";
  expect(readNumber(typed)).toEqual(french);
});

// No text here has a comma or point, so the language needn't be set.
test.each<[string, number[]]>([
  ["25 000 XAF", [25000]],
  ["25 000 F", [25000]],
  ["25000FCFA", [25000]],
  ["1/2", []],
  ["12x5", []],
  ["25 000 EUR", []],
  ["-", []],
])("%j in francs is %j", (typed, amounts) => {
  expect(readAmount(typed, "XAF")).toEqual(amounts);
});

test("an unclear number stands out from all else, and is there again after a reload", () => {
  const dosage = { text: "1/2", doseAndRate: [{ doseQuantity: { value: 1 } }] };
  expect(holdsUnclear(dosage)).toBe(false);
  // The marked text is a string at run time, so it survives JSON, where NaN would become null.
  const unclear = { ...dosage, doseAndRate: [{ doseQuantity: { value: unclearNumber("1/2") } }] };
  const kept = JSON.parse(JSON.stringify(unclear));
  expect(holdsUnclear(kept)).toBe(true);
  expect(unclearText(kept.doseAndRate[0].doseQuantity.value)).toBe("1/2");
});
