/*
 * Checks the deep comparison, the record filters, the tree of places and the text search. Filters
 * and search share the same rows, of which "c" has nothing but an id and so shows how each type of
 * filter treats an absent field.
 */
import { compareObjects } from "./compare";
import { applyFilters, type FilterDefinition, makeOptionAddress, searchInObject } from "./filters";

test.each([
  [{ a: 1, b: [2, { c: 3 }] }, { b: [2, { c: 3 }], a: 1 }, true],
  [{ a: 1 }, { a: 1, b: 2 }, false],
  [{ a: undefined, b: 1 }, { b: 1, c: undefined }, true],
  [[1, 2], [2, 1], false],
  [{}, [], false],
  [null, null, true],
  [null, undefined, false],
  [null, {}, false],
  ["1", 1, false],
])("compares %j with %j", (a, b, equal) => {
  expect(compareObjects(a, b)).toBe(equal);
  // Compared both ways round, as a key that only one side has must be noticed from either.
  expect(compareObjects(b, a)).toBe(equal);
});

/**
 * The date of "b" lies far ahead, so a filter that ends now leaves it out.
 */
const rows = [
  {
    id: "a",
    open: true,
    price: 10,
    town: "Douala",
    tags: ["Lab"],
    on: "2024-05-01",
    at: { country: "CM", state: "Littoral", city: "Douala" },
  },
  {
    id: "b",
    open: false,
    price: 11,
    town: "BUEA",
    tags: ["Imaging"],
    on: "2999-01-01",
    at: { country: "CM", state: "Sud-Ouest", city: "Buea" },
  },
  { id: "c" },
];

const chosen = (...values: string[]) => values.map((value) => ({ value, checked: true }));

// The last column joins the ids of the rows kept. Row "c" passes a number filter without bounds,
// and its absent date counts as now, hence "ac" from 2024-05-01. The value "false" doesn't keep
// it, as undefined isn't false.
test.each<[string, Omit<FilterDefinition, "checked">, string]>([
  ["true", { key: "open", type: "boolean", value: "true" }, "a"],
  ["false, not absent", { key: "open", type: "boolean", value: "false" }, "b"],
  ["up to 10", { key: "price", type: "number", max: 10 }, "a"],
  ["any number without bounds", { key: "price", type: "number" }, "abc"],
  ["a text in any case", { key: "town", type: "string", options: chosen("buea") }, "b"],
  ["nothing when nothing is chosen", { key: "town", type: "string", options: [{ value: "Buea" }] }, ""],
  ["a text of a list", { key: "tags", type: "stringList", options: chosen("lab", "") }, "a"],
  ["from a date until now", { key: "on", type: "date", min: "2024-05-01" }, "ac"],
  ["a region", { key: "at", type: "address", country: "CM", state: "Littoral" }, "a"],
  ["a country whatever the city", { key: "at", type: "address", country: "CM", city: "Buea" }, "ab"],
  ["everything without a country", { key: "at", type: "address", state: "Littoral" }, "abc"],
])("keeps %s", (_, filter, kept) => {
  const ids = applyFilters(rows, [{ ...filter, checked: true }]).map((row) => row.id);
  expect(ids.join("")).toBe(kept);
  // Without `checked` the same filter lets every row through.
  expect(applyFilters(rows, [filter])).toEqual(rows);
});

test("gives the very same list without filters", () => {
  // Tests identity, not just equal content: the input array itself comes back.
  expect(applyFilters(rows)).toBe(rows);
});

test("offers each place once", () => {
  const yaounde = { country: "CM", state: "Centre", city: "Yaoundé" };
  // Gabon stays as an empty branch, and Oyem is dropped because it has no state to stand under.
  expect(
    makeOptionAddress([yaounde, yaounde, { country: "CM" }, { country: "GA", city: "Oyem" }, {}]),
  ).toEqual({
    CM: { Centre: ["Yaoundé"] },
    GA: {},
  });
});

// Only row "a" is searched: "littoral" is found inside its nested address, while "11" isn't, as
// its price is 10.
test.each([
  ["DOUALA", true],
  ["littoral", true],
  ["11", false],
  ["", true],
])("finds %j in a record", (text, found) => {
  expect(searchInObject(text, rows[0] as object)).toBe(found);
});
