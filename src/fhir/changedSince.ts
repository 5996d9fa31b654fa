import type { Reference } from "fhir/r4";
import { compareObjects } from "./compare";
import { earlierPlaces } from "./earlierPlaces";

type Fields = Record<string, unknown>;

/** Lists whose entries are changed each for itself: both may have changed the same one. All others are sets. */
const EDITED = new Set([
  ...["address", "communication", "contact", "name", "qualification", "reasonCode", "telecom"],
  // What those hold in turn.
  ...["coding", "given", "line", "priceComponent", "relationship"],
]);

/**
 * Makes a change again on a newer state of the record: whoever made it knew only the earlier one, and what has been
 * stored since must stay.
 */
export function changedSince<T extends object>(earlier: T, changed: T, latest: T): T {
  if (earlier === latest) return changed;
  const result = { ...latest } as Fields;
  const [before, after] = [earlier, changed] as Fields[];
  for (const name of new Set([...Object.keys(before), ...Object.keys(after)])) {
    if ([before, result].some((known) => compareObjects(known[name], after[name]))) continue;
    const merge = EDITED.has(name) ? mergedEdits : mergedSets;
    result[name] = Array.isArray(after[name])
      ? merge(asList(before[name]), after[name], asList(result[name]))
      : after[name];
  }
  return result as T;
}

const asList = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);

function mergedEdits(before: unknown[], after: unknown[], latest: unknown[]) {
  const others = earlierPlaces(before, latest);
  // Nobody changes the order: as many entries as before stand where they did.
  const own = before.length === after.length ? [...before.keys()] : earlierPlaces(before, after);
  const kept = latest.flatMap((entry, place) => {
    const earlier = others[place];
    if (earlier === undefined) return [entry];
    const changed = own.indexOf(earlier);
    return changed < 0 ? [] : [mergedEntry(before[earlier], after[changed], entry)];
  });
  const arrived = latest.filter((_, place) => others[place] === undefined);
  const added = after.filter((entry, place) => {
    const earlier = own[place];
    if (earlier === undefined) return !arrived.some((other) => compareObjects(entry, other));
    // What somebody else has taken away comes back only if it was changed here.
    return !others.includes(earlier) && !compareObjects(before[earlier], entry);
  });
  return [...kept, ...added];
}

const isRecord = (value: unknown): value is object => typeof value === "object" && value !== null;

function mergedEntry(before: unknown, after: unknown, latest: unknown) {
  if (compareObjects(before, after)) return latest;
  return isRecord(before) && isRecord(after) && isRecord(latest)
    ? changedSince(before, after, latest)
    : after;
}

function mergedSets(before: unknown[], after: unknown[], latest: unknown[]) {
  if (compareObjects(before, latest)) return after;
  const isIn = (list: unknown[]) => (entry: unknown) => list.some((other) => compareObjects(entry, other));
  const removed = before.filter((entry) => !isIn(after)(entry));
  const added = after.filter((entry) => !isIn(before)(entry));
  const isReplaced = (entry: unknown) => {
    if (isIn([...removed, ...added])(entry)) return true;
    const [same, ...others] = after.filter(isSameAs(entry));
    return others.length === 0 && isIn(added)(same);
  };
  return [...latest.filter((entry) => !isReplaced(entry)), ...added];
}

type Entry = { url?: string; id?: string; actor?: Reference };

const keyOf = (entry: unknown) => {
  const { url, id, actor } = (entry ?? {}) as Entry;
  return url || id ? JSON.stringify([url, id]) : actor?.reference;
};

/** Another state of the same entry: an extension, a resource that lies inside the record, or a participant. */
const isSameAs = (entry: unknown) => (other: unknown) =>
  keyOf(entry) !== undefined && keyOf(entry) === keyOf(other);
