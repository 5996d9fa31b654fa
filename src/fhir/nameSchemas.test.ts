import { firstNameSchema, lastNameSchema } from "./nameSchemas";

const message = "Invalid name";

test.each(["Jean-Paul", "N'Diaye", "Ana Sofia", "Élodie", "Νίκος", "محمد", "小明", "  Awa  "])(
  "%s is a name",
  (name) => {
    expect(lastNameSchema(message).parse(name)).toBe(name.trim());
  },
);

test("an apostrophe typed on a phone is kept as the straight one", () => {
  expect(lastNameSchema(message).parse("N\u2019Diaye")).toBe("N'Diaye");
});

test.each(["", " ", "Awa  Diop", "Awa.", "J. Paul", "R2D2", "Awa\nDiop", "Awa-", "Awa!"])(
  "%j is none",
  (name) => {
    expect(lastNameSchema(message).safeParse(name).error?.issues[0].message).toBe(message);
    expect(firstNameSchema(message).safeParse(name).success).toBe(false);
  },
);

test("only a first name can be left out", () => {
  expect(firstNameSchema(message).safeParse(undefined).success).toBe(true);
  expect(lastNameSchema(message).safeParse(undefined).error?.issues[0].message).toBe(message);
});
