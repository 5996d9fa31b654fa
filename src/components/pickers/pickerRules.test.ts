/*
 * Checks the rules behind the pickers without drawing any component: where a drop-down opens, how
 * options are grouped and ranked, how an added text is tidied and which texts count as dates. The
 * ranking cases build rows with groupedOptions and pass them to bestFirst, as the row that lands
 * on top is the one that Enter takes.
 */
import { dropdownPlacement } from "#/components/overlays/dropdownPlacement";
import { pickerSearchMatches, pickerSearchRank } from "#/fhir/catalogueLookup";
import { unitOptions } from "#/fhir/units";
import { dateInputSchema } from "./dateInputSchema";
import { bestFirst, groupedOptions } from "./groupedOptions";
import { labelCoding } from "./labelCoding";

// Each row gives the trigger's top and bottom in a window of 800. In the first, bottom counts from
// the window's lower edge: 800 - 660 = 140. In the last, 392 is free on either side, and the tie
// goes below.
it.each([
  ["above where there is no room below", 660, 700, { bottom: 140, maxHeight: 400 }],
  ["below where it fits", 100, 140, { top: 144, maxHeight: 400 }],
  ["below between equal rooms", 392, 408, { top: 412, maxHeight: 384 }],
])("places a drop-down %s", (_, triggerTop, triggerBottom, placement) => {
  expect(dropdownPlacement({ triggerTop, triggerBottom, windowHeight: 800, preferredHeight: 400 })).toEqual(
    placement,
  );
});

// Labels are sorted within their group, and only the first row of a group carries the heading.
// "Autre" would come first by its label but has no group.
it("lists options by group and label, those without a group last", () => {
  const entries = Object.entries({ l1: "Glycémie", l2: "Numération", x: "Autre", l3: "Créatinine" });
  const groups = { l1: "Biochimie", l2: "Hématologie", l3: "Biochimie" };
  expect(groupedOptions(entries, groups).map(({ label, heading }) => [heading, label])).toEqual([
    ["Biochimie", "Créatinine"],
    [undefined, "Glycémie"],
    ["Hématologie", "Numération"],
    [undefined, "Autre"],
  ]);
});

// An exact name beats one that merely begins with the search, and a beginning beats a later word.
// The space after "Malaria " must not spoil the exact match.
it.each([
  ["prednisolone", ["Methylprednisolone", "Prednisolone", "Prednisolone acetate"], "Prednisolone"],
  ["paracetamol", ["Ibuprofen + paracetamol", "Paracetamol + codeine"], "Paracetamol + codeine"],
  ["Malaria ", ["Cerebral malaria", "Malaria in pregnancy", "Malaria"], "Malaria"],
])("Enter takes for %j of %j", (search, labels, taken) => {
  const rows = groupedOptions(labels.map((label) => [label, label]));
  expect(bestFirst(rows, ({ code, label }) => pickerSearchRank(search, code, label))[0].label).toBe(taken);
});

// Case decides between units that differ in nothing else: a capital G means 10*9/L, a small one
// g/L, however the litre is written.
it.each([
  ["G/L", "10*9/L"],
  ["G/l", "10*9/L"],
  ["g/l", "g/L"],
  ["T/L", "10*12/L"],
])("offers for the unit %s, among those that contain it, first %s", (search, code) => {
  const rows = groupedOptions(Object.entries(unitOptions())).filter((row) =>
    pickerSearchMatches(search, row.code, row.label),
  );
  expect(bestFirst(rows, (row) => pickerSearchRank(search, row.code, row.label))[0].code).toBe(code);
});

it("keeps groups together, the one with the best row first", () => {
  const entries = Object.entries({ a: "Urea, urine", b: "Creatinine", c: "Urea", d: "Bile" });
  const rows = groupedOptions(entries, { a: "Urine", b: "Blood", c: "Blood", d: "Urine" });
  // Blood holds ranks 0 and 4, Urine 2 and 4. Blood leads by its 0, so b with rank 4 stands before
  // a with rank 2.
  const ranks: Record<string, number> = { c: 0, a: 2, b: 4, d: 4 };
  expect(bestFirst(rows, ({ code }) => ranks[code]).map(({ code }) => code)).toEqual(["c", "b", "a", "d"]);
});

it("tidies the text of an added option", () => {
  expect(labelCoding("  Zone \t\n bleue ")).toEqual({ code: "Zone bleue", display: "Zone bleue" });
});

// 2024 is a leap year and 2023 isn't, so "2023-02-29" has the right shape but names no day.
// "2024-03" already fails the pattern, which wants a whole day.
it.each([
  ["2024-02-29", true],
  ["2024-03-05T23:30:00Z", true],
  ["2023-02-29", false],
  ["2024-03", false],
  ["abc", false],
  ["", false],
])("takes %p for a date: %p", (text, isDate) => {
  // The translator returns its key, so the message of a refused text is the key itself.
  const result = dateInputSchema(((key: string) => key) as never).safeParse(text);
  expect(result.success || result.error.issues[0].message).toBe(isDate || "ui.date_input.error");
});
