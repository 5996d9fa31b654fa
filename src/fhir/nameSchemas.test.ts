/*
 * Checks which names the schemas take, how they rewrite them, and that a refusal carries the given
 * message.
 */
import { firstNameSchema, lastNameSchema } from "./nameSchemas";

const message = "Invalid name";

test.each(["Jean-Paul", "N'Diaye", "Ana Sofia", "Élodie", "Νίκος", "محمد", "小明", "  Awa  "])(
  "%s is a name",
  (name) => {
    expect(lastNameSchema(message).parse(name)).toBe(name.trim());
  },
);

test.each([
  ["N\u2019Diaye", "N'Diaye"],
  ["N`Diaye", "N'Diaye"],
  ["Marie  Claire", "Marie Claire"],
  ["Anne\u2013Marie", "Anne-Marie"],
  ["Jose\u0301", "Jos\u00e9"],
  ["प्रिया", "प्रिया"],
])("%s is kept as %s", (typed, kept) => {
  // Spelling is unified before the pattern is tried, so a curled apostrophe passes and comes out
  // straight.
  expect(lastNameSchema(message).parse(typed)).toBe(kept);
});

// A separator must stand alone between letters: "Awa-" ends with one, and "J. Paul" has two in a
// row.
test.each(["", " ", "Awa.", "J. Paul", "R2D2", "Awa\nDiop", "Awa-", "Awa!"])("%j is none", (name) => {
  expect(lastNameSchema(message).safeParse(name).error?.issues[0].message).toBe(message);
  expect(firstNameSchema(message).safeParse(name).success).toBe(false);
});

test("only a first name can be left out", () => {
  expect(firstNameSchema(message).safeParse(undefined).success).toBe(true);
  // A missing value fails as not being a string, before the pattern is tried, yet with the same
  // message.
  expect(lastNameSchema(message).safeParse(undefined).error?.issues[0].message).toBe(message);
});
