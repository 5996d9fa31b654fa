import type { Reference } from "fhir/r4";
import { compareObjects } from "./compare";

type Fields = Record<string, unknown>;

/** Lists whose entries have their places: a change of one replaces what stands there. */
const PLACED = new Set(["reasonCode", "name"]);

/**
 * Makes a change again on a newer state of the record: whoever made it knew only the earlier one, and what has been
 * stored since must stay.
 */
export function changedSince<T extends object>(earlier: T, changed: T, latest: T): T {
  if (earlier === latest) return changed;
  const result = { ...latest } as Fields;
  const [before, after] = [earlier, changed] as Fields[];
  for (const name of new Set([...Object.keys(before), ...Object.keys(after)])) {
    if (compareObjects(before[name], after[name])) continue;
    const merge = PLACED.has(name) ? mergedPlaces : mergedEntries;
    result[name] = Array.isArray(after[name])
      ? merge(asList(before[name]), after[name], asList(result[name]))
      : after[name];
  }
  return result as T;
}

const asList = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);

const mergedPlaces = (before: unknown[], after: unknown[], latest: unknown[]) =>
  after.map((entry, place) => (compareObjects(before[place], entry) ? latest[place] : entry));

function mergedEntries(before: unknown[], after: unknown[], latest: unknown[]) {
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
  return url ?? id ?? actor?.reference;
};

/** Another state of the same entry: an extension, a resource that lies inside the record, or a participant. */
const isSameAs = (entry: unknown) => (other: unknown) =>
  keyOf(entry) !== undefined && keyOf(entry) === keyOf(other);
