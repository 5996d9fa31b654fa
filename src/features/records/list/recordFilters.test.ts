/*
 * Checks how a list's query becomes search filters: naming all four genders restricts nothing,
 * naming some of them does, and fields left blank carry no value.
 */
import { recordFilters } from "./recordFilters";

/**
 * Gender goes in under `filters` and birthdate under `more`, so both places that recordFilters
 * searches are covered.
 */
const asked = (genders: string[], birthdate = {}) =>
  recordFilters({
    filters: [{ key: "gender", value: genders }],
    more: [{ key: "birthdate", value: birthdate }],
  });

test.each([
  [["female", "male", "other", "unknown"], undefined],
  [["female", "male"], "female,male"],
])("asks for the genders %j as %j", (genders, gender) => expect(asked(genders).gender).toBe(gender));

// No chosen gender joins to an empty string and the other blank fields are undefined. Filtering by
// truthiness drops both sorts, so only the start date is left.
test("asks for nothing but what was entered", () => {
  const filters = Object.entries(asked([], { start: "2001-01-01" })).filter(([, value]) => value);
  expect(filters).toEqual([["birthdateStart", "2001-01-01"]]);
});
