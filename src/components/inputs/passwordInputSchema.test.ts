/*
 * Checks which messages a password gets, in the order of the rules.
 */
import { i18n } from "#/i18n/i18n";
import { passwordInputSchema } from "./passwordInputSchema";

beforeAll(() => i18n.changeLanguage("en"));

/**
 * A password that passes has no error, which gives an empty list.
 */
const messages = (text: string) =>
  passwordInputSchema(i18n.t)
    .safeParse(text)
    .error?.issues.map(({ message }) => message) ?? [];

// Nine characters and 42 more make 51, one too many. Accented letters count as neither case.
it.each([
  ["Bamenda#1", []],
  ["Bamenda #1", ["No spaces"]],
  [`Bamenda#1${"x".repeat(42)}`, ["At most 50 characters"]],
  ["ÉÉÉÉÉé#1", ["At least one lowercase letter", "At least one uppercase letter"]],
])("judges %j", (text, expected) => {
  expect(messages(text)).toEqual(expected);
});

// Only the upper limit of length holds for an empty text.
it("names every rule that an empty password breaks", () => {
  expect(messages("")).toHaveLength(6);
});
