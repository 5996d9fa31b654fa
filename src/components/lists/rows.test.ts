/*
 * Checks the plain functions behind lists and tables, without drawing anything: ordering,
 * filtering, searching, filter choices, page buttons, the place of the filter panel and the widths
 * at which the layout changes. Most cases use a few small rows and compare just the names that
 * come out, in their order. The cases with numbers sit on the limits of a calculation, where a
 * slip of one would show.
 */
import type { Patient } from "fhir/r4";
import { filterList } from "./filterList";
import {
  makeListFilterResourceOptions,
  makeListFilterResourceOptionsSync,
  makeListFilterStringOptions,
} from "./filterOptions";
import { pageWindow } from "./pageWindow";
import { panelFrame } from "./panelFrame";
import { filterRows, sortRows } from "./tableOrder";
import { tableRows } from "./tableRows";
import { sortList } from "./useListSort";
import { isWideLayout, splitsMasterDetail } from "./wideLayout";

const names = (rows: readonly { name?: unknown }[]) => rows.map(({ name }) => name);

describe("a table", () => {
  // The names mix cases, since a comparison of character codes would put "apple" last. Two counts
  // are equal, and Cherry has no tags.
  const rows = [
    { name: "Banana", count: 10, tags: ["a", "b"] },
    { name: "apple", count: 9, tags: ["b"] },
    { name: "Cherry", count: 10 },
  ];

  it.each([
    ["name", ["apple", "Banana", "Cherry"]],
    ["-name", ["Cherry", "Banana", "apple"]],
    ["count", ["apple", "Banana", "Cherry"]],
    // Equal rows keep their order both ways.
    ["-count", ["Banana", "Cherry", "apple"]],
    [undefined, ["Banana", "apple", "Cherry"]],
  ])("sorts by %s", (sort, expected) => {
    expect(names(sortRows(rows, sort))).toEqual(expected);
  });

  it.each([
    ["one of a list's elements", { tags: ["a"] }, ["Banana"]],
    ["an absent value as an empty text", { tags: [""] }, ["Cherry"]],
    ["a number by its digits", { count: ["10"] }, ["Banana", "Cherry"]],
    ["any value of one column", { name: ["apple", "Cherry"] }, ["apple", "Cherry"]],
    ["all columns", { tags: ["b"], count: ["9"] }, ["apple"]],
    ["nothing in a column without a choice", { tags: [] }, ["Banana", "apple", "Cherry"]],
  ])("matches %s", (_, chosen, expected) => {
    // Values are compared as texts: the number 10 matches "10", and absent tags match "". An empty
    // choice leaves its column out instead of refusing every row.
    expect(names(filterRows(rows, chosen))).toEqual(expected);
  });

  it("finds the record that a row was made from", () => {
    const projected = tableRows(rows, ({ name }) => ({ name: name.toUpperCase() }));
    expect(names(projected.rows)).toEqual(["BANANA", "APPLE", "CHERRY"]);
    expect(projected.sourceOf(projected.rows[1])).toBe(rows[1]);
    // The way back goes by the row object itself, so an equal copy finds nothing. Without a
    // mapping the row is the record.
    expect(projected.sourceOf({ ...projected.rows[1] })).toBeUndefined();
    expect(tableRows(rows).sourceOf(rows[0])).toBe(rows[0]);
  });
});

it("sorts a list descending as the exact reverse of ascending", () => {
  const rows = [{ name: "a" }, { name: "b" }];
  // All rows count as equal here, so ascending keeps a, b and descending gives b, a. This differs
  // from sortRows, which leaves equal rows in their order both ways.
  const sort = { compare: () => 0 };
  expect(names(sortList(rows, { sort, direction: "desc" }))).toEqual(["b", "a"]);
  expect(sortList(undefined, { sort })).toEqual([]);
});

it("keeps the rows that pass every filter and, where the list heeds it, the search", () => {
  const rows = [{ name: "Aïcha" }, { name: "Boris" }, { name: "Bella" }];
  const filters = [
    {
      label: "",
      options: {},
      value: [],
      onChange: jest.fn(),
      // By character codes "Aïcha" comes before "B", while "Boris" and "Bella" come after it. The
      // test applies although the filter's value is empty.
      fn: ({ name }: { name: string }) => name > "B",
    },
  ];
  const searchedTexts = ({ name }: { name: string }) => [name];
  expect(names(filterList(rows, { filters, search: "BEL", searchable: true, searchedTexts }))).toEqual([
    "Bella",
  ]);
  // Without searchable the search text is ignored, and the filter alone decides.
  expect(names(filterList(rows, { filters, search: "BEL", searchedTexts }))).toEqual(["Boris", "Bella"]);
  expect(filterList(undefined, {})).toEqual([]);
});

describe("filter choices", () => {
  const first: Patient = { resourceType: "Patient", id: "p1" };
  const again: Patient = { resourceType: "Patient", id: "p1", active: true };
  const nameless: Patient = { resourceType: "Patient" };
  // One getter result may be a resource, a list or nothing. The second p1 differs by its active
  // field, so it would show if it replaced the first, and the one without an id is left out.
  const found = [first, [again, nameless], undefined];

  it("are the first resource of each id", async () => {
    expect(makeListFilterResourceOptionsSync(found, (resource) => resource)).toEqual({ p1: first });
    expect(await makeListFilterResourceOptions(found, async (resource) => resource)).toEqual({ p1: first });
    // A getter that fails makes the whole call fail, and no partial choices come back.
    await expect(
      makeListFilterResourceOptions(found, () => Promise.reject(new Error("gone"))),
    ).rejects.toThrow();
  });

  it("are the codings with a code and a label", () => {
    const concepts = [
      { coding: [{ code: "x", display: "X" }] },
      { coding: [{ code: "x", display: "Y" }] },
      {},
    ];
    expect(makeListFilterStringOptions(concepts, (concept) => concept)).toEqual({ x: "X" });
  });
});

it.each([
  [
    [0, 10],
    [0, 1, 2, 3, 4],
  ],
  [
    [5, 10],
    [3, 4, 5, 6, 7],
  ],
  [
    [9, 10],
    [5, 6, 7, 8, 9],
  ],
  [
    [2, 3],
    [0, 1, 2],
  ],
  [
    [4, 10, 4],
    [2, 3, 4, 5],
  ],
  [[0, 0], []],
] as [[number, number, number?], number[]][])(
  "offers for the page, count and limit %j the pages %j",
  (given, pages) => {
    // For page 5 of 10 the window ends at min(10, 3 + 5) = 8 and so runs from 3 to 7. Near the end
    // it is shifted back to stay full: page 9 gives 5 to 9. A missing third number means five
    // buttons.
    expect(pageWindow(...given)).toEqual(pages);
  },
);

it("keeps the filter panel inside the window", () => {
  expect(
    panelFrame("whole", { left: 10, width: 380, bottom: 50 }, { width: 1400, height: 900 }),
  ).toMatchObject({
    left: 10,
    width: 380,
  });
  expect(
    panelFrame("narrow", { left: 10, width: 290, bottom: 850 }, { width: 310, height: 900 }),
  ).toMatchObject({
    top: 500,
    right: 10,
    width: 284,
  });
});

it("turns wide at 1024 unless told otherwise", () => {
  expect([isWideLayout(1023), isWideLayout(1024)]).toEqual([false, true]);
  expect([splitsMasterDetail(1400, false), splitsMasterDetail(600, true)]).toEqual([false, true]);
});
