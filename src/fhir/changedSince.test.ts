import { changedSince } from "./changedSince";

const text = (...texts: string[]) => texts.map((each) => ({ text: each }));
const extension = (url: string, valueString: string) => ({ url, valueString });

test.each([
  ["another field", { a: 1 }, { a: 2 }, { a: 1, b: 1 }, { a: 2, b: 1 }],
  ["a field that was taken away", { a: 1, b: 1 }, { b: 1 }, { a: 1, b: 2 }, { b: 2 }],
  [
    "entries of the same list",
    { type: text("a", "b") },
    { type: text("b", "d") },
    { type: text("a", "b", "c") },
    { type: text("b", "c", "d") },
  ],
  [
    "the other place",
    { reasonCode: text("visit", "old") },
    { reasonCode: text("walk-in", "old") },
    { reasonCode: text("visit", "new") },
    { reasonCode: text("walk-in", "new") },
  ],
  [
    "what has arrived already",
    { contact: text("a") },
    { contact: text("a", "b") },
    { contact: text("a", "b") },
    { contact: text("a", "b") },
  ],
  [
    "the order of what has arrived already",
    { type: text("a", "b") },
    { type: text("c", "b") },
    { type: text("c", "b") },
    { type: text("c", "b") },
  ],
  [
    "one value changed by both",
    { extension: [extension("religion", "a"), extension("photo", "a")] },
    { extension: [extension("religion", "b"), extension("photo", "a")] },
    { extension: [extension("religion", "c"), extension("photo", "c")] },
    { extension: [extension("photo", "c"), extension("religion", "b")] },
  ],
  [
    "values that may be there several times",
    { extension: [extension("slot", "a")] },
    { extension: [extension("slot", "a"), extension("slot", "b")] },
    { extension: [extension("slot", "a"), extension("slot", "c")] },
    { extension: [extension("slot", "a"), extension("slot", "c"), extension("slot", "b")] },
  ],
  [
    "values of one name that belong to other sections",
    {},
    { extension: [{ ...extension("slot", "a"), id: "symptoms" }] },
    { extension: [{ ...extension("slot", "b"), id: "illness" }] },
    {
      extension: [
        { ...extension("slot", "b"), id: "illness" },
        { ...extension("slot", "a"), id: "symptoms" },
      ],
    },
  ],
])("a change made again on a newer state respects %s", (_name, earlier, changed, latest, expected) => {
  expect(changedSince<object>(earlier, changed, latest)).toEqual(expected);
});
