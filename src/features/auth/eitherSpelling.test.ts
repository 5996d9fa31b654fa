/*
 * Checks which spellings of a phone number are tried and in what order, and which of them comes
 * back with the answer.
 */
import { eitherSpelling } from "./eitherSpelling";

test.each([
  ["33 0612345671", ["33 612345671"], ["33 612345671"]],
  // An account that was opened with the zero.
  ["33 0612345671", ["33 0612345671"], ["33 612345671", "33 0612345671"]],
  ["33 0612345671", [], ["33 612345671", "33 0612345671"]],
  ["237 612345678", [], ["237 612345678"]],
])("%s, where %j is known, is tried as %j", async (typed, known, tried) => {
  // Answers whether the number is known, so a plain false is the refusal that leads to a second
  // try.
  const signIn = jest.fn(async (phone: string) => known.includes(phone));
  const { phoneNumber, answer } = await eitherSpelling(typed, signIn, (isKnown) => !isKnown);
  expect(signIn.mock.calls.flat()).toEqual(tried);
  expect({ phoneNumber, answer }).toEqual({ phoneNumber: tried.at(-1), answer: known.length > 0 });
});
