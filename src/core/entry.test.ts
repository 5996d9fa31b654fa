/*
 * Runs entries through next to see what becomes of saves that are refused, or whose result the
 * host shows before it answers. The record may hold such a change already, so making it again must
 * not double it.
 */
import { type Entry, type EntryEvent, latestOf, next, storedEntry, withSave } from "./entry";

const pressure = (...values: number[]) => ({
  component: values.map((value) => ({ valueQuantity: { value } })),
});
const phones = (...values: string[]) => ({ telecom: values.map((value) => ({ system: "phone", value })) });

test.each<[string, object, object, object, object]>([
  ["what was typed", {}, pressure(120, 80), pressure(130, 80), {}],
  ["that instead of what was known", pressure(180, 110), pressure(120, 80), pressure(130, 80), {}],
  ["both additions to a list", phones(), phones("1"), phones("1", "2"), {}],
  ["what has become of an addition that had arrived", phones(), phones("1"), phones("2"), phones("1")],
])("a save that goes out in place of a refused one holds %s", (_name, known, first, second, arrived) => {
  const saving = [first, second].reduce<Entry>(
    (entry, to) => next(entry, { type: "saving", from: latestOf(entry), to }),
    storedEntry(known),
  );
  const { saves } = next(saving, { type: "refused" });
  // The spread makes a new object, so withSave can't take its shortcut and makes both changes one
  // by one: where phone 1 had arrived, it becomes 2 instead of standing beside it.
  expect(withSave(saves[0], { ...known, ...arrived })).toEqual(second);
});

test.each([
  ["as JSON", {}],
  ["with a number", { sequence: 1 }],
])("a dosage that the host shows %s before it answers stands there once", (_name, added) => {
  const sent = { dosageInstruction: [{ text: "1 tablet", extension: undefined }] };
  const shown = { dosageInstruction: [{ text: "1 tablet", ...added }] };
  // The answer comes after the host has shown the result, so "stored" makes the change to an item
  // that holds the dosage already.
  const events: EntryEvent<object>[] = [
    { type: "saving", from: {}, to: sent },
    { type: "given", item: shown },
    { type: "stored" },
  ];
  const { item } = events.reduce<Entry>((entry, event) => next(entry, event), storedEntry({}));
  expect(item).toHaveProperty("dosageInstruction.length", 1);
});
