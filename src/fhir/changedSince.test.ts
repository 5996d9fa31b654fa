/*
 * Checks that an edit, given as the state before and after it, is made again on a newer state
 * without undoing what changed there meanwhile. Each case holds the earlier, changed and latest
 * state and the expected result. Most turn on how list entries are matched when their places have
 * shifted.
 */
import { changedSince } from "./changedSince";

/**
 * These entries carry no id, so they can be told apart only by content or place.
 */
const text = (...texts: string[]) => texts.map((each) => ({ text: each }));
const extension = (url: string, valueString: string) => ({ url, valueString });

const reachedAt = (value: string, given: string, text: string) => ({
  relationship: [{ text }],
  name: { given: [given], family: "Abe" },
  telecom: [{ system: "phone", value }],
});
/**
 * Both contacts share a family name but differ in number, given name and relationship, so an edit
 * of one must not land on the other.
 */
const HUSBAND = reachedAt("1", "Paul", "husband");
const SISTER = reachedAt("3", "Aline", "sister");

// In the first list case the edit removes a and adds d while c arrives, which gives b, c, d. A
// deletion spares an entry that has changed since: number 2 was deleted here but had become 3, so
// 3 stays. Where both sides changed one value, the edit wins, as religion b does over c, while
// photo keeps the newer c because the edit left it alone. Slot may repeat, so b is added beside c
// instead of replacing it.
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
    "who has taken somebody's place",
    { contact: [HUSBAND] },
    { contact: [reachedAt("2", "Paul", "husband")] },
    { contact: [SISTER] },
    { contact: [SISTER, reachedAt("2", "Paul", "husband")] },
  ],
  [
    "who has taken the place of somebody deleted",
    { contact: [HUSBAND] },
    { contact: [] },
    { contact: [SISTER] },
    { contact: [SISTER] },
  ],
  [
    "a number that was corrected since it was deleted here",
    { telecom: [{ value: "1" }, { value: "2" }] },
    { telecom: [{ value: "1" }] },
    { telecom: [{ value: "1" }, { value: "3" }] },
    { telecom: [{ value: "1" }, { value: "3" }] },
  ],
  [
    "the place of a reason that nobody gave",
    { reasonCode: [null, { text: "fever" }] },
    { reasonCode: [] },
    { reasonCode: [null, { text: "fever" }], priority: 1 },
    { reasonCode: [], priority: 1 },
  ],
  [
    "a note beside another one",
    { note: text("slept") },
    { note: text("slept well") },
    { note: text("slept", "ate") },
    { note: text("slept well", "ate") },
  ],
  [
    "a name of which all has changed",
    { name: [{ given: ["Ada"], family: "Abe" }] },
    { name: [{ given: ["Ida"], family: "Abe" }] },
    { name: [{ given: ["Eda"], family: "Ngo" }] },
    { name: [{ given: ["Ida"], family: "Ngo" }] },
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
  // The order of arguments matters: swapping the last two would let the newer state override the
  // edit. The object type argument lets cases of different shapes share one call.
  expect(changedSince<object>(earlier, changed, latest)).toEqual(expected);
});
