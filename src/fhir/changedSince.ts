import type { ContactPoint, Reference } from "fhir/r4";
import { isStoredAlike } from "./compare";
import { earlierPlaces } from "./earlierPlaces";

type Fields = Record<string, unknown>;

/** Lists that say one thing together, such as how a medicine is taken: whoever changes them means all of it. */
const WHOLE = new Set([
  ...["component", "dosageInstruction", "lensSpecification"],
  ...["coding", "given", "line", "priceComponent", "relationship"],
]);

/** Lists whose entries are changed each for itself: both may have changed the same one. All others are sets. */
const EDITED = new Set([
  "address",
  "communication",
  "contact",
  "name",
  "note",
  "qualification",
  "reaction",
  "reasonCode",
  "telecom",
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
    if ([before, result].some((known) => isStoredAlike(known[name], after[name]))) continue;
    result[name] = Array.isArray(after[name])
      ? mergedLists(name, asList(before[name]), after[name], asList(result[name]))
      : after[name];
  }
  return result as T;
}

export interface Change<T> {
  /** What the user saw; nothing if all of it is meant. */
  from?: T;
  to: T;
}

/**
 * The same for several changes, oldest first. Made again on what has arrived without an answer, an addition to a list
 * would be there beside what has become of it: so only the changes after that are made.
 */
export function madeAnew<T extends object>(changes: readonly Change<T>[], latest: T): T {
  const [{ from: first }] = changes;
  const isIn = (from: T | undefined, to: T) =>
    !!from && isStoredAlike(changedSince(from, to, latest), latest);
  // One that takes back all before it has left nothing to know it by.
  const arrived = changes.findLastIndex(
    ({ from, to }) => isIn(from, to) && isIn(first, to) && !isStoredAlike(first, to),
  );
  return changes
    .slice(arrived + 1)
    .reduce((before, { from, to }) => (from ? changedSince(from, to, before) : to), latest);
}

const asList = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);

function mergedLists(name: string, before: unknown[], after: unknown[], latest: unknown[]) {
  if (WHOLE.has(name)) return after;
  if (!EDITED.has(name)) return mergedSets(before, after, latest);
  // However much of it others have changed, a person's own name is the same one.
  const isOwnName = name === "name" && before.length === latest.length;
  return mergedEdits(before, after, latest, isOwnName ? [...before.keys()] : earlierPlaces(before, latest));
}

function mergedEdits(before: unknown[], after: unknown[], latest: unknown[], others: (number | undefined)[]) {
  // Nobody changes the order: as many entries as before stand where they did.
  const own = before.length === after.length ? [...before.keys()] : earlierPlaces(before, after);
  const kept = latest.flatMap((entry, place) => {
    const earlier = others[place];
    if (earlier === undefined) return [entry];
    const changed = own.indexOf(earlier);
    if (changed >= 0) return [mergedEntry(before[earlier], after[changed], entry)];
    // A number that somebody else has corrected isn't the one that was deleted.
    return numberOf(before[earlier]) === numberOf(entry) ? [] : [entry];
  });
  const arrived = latest.filter((_, place) => others[place] === undefined);
  const added = after.filter((entry, place) => {
    const earlier = own[place];
    if (earlier === undefined) return !arrived.some((other) => isStoredAlike(entry, other));
    // What somebody else has taken away comes back only if it was changed here.
    return !others.includes(earlier) && !isStoredAlike(before[earlier], entry);
  });
  return [...kept, ...added];
}

const numberOf = (entry: unknown) => (entry as ContactPoint | null | undefined)?.value;

const isRecord = (value: unknown): value is object => typeof value === "object" && value !== null;

function mergedEntry(before: unknown, after: unknown, latest: unknown) {
  if (isStoredAlike(before, after)) return latest;
  return isRecord(before) && isRecord(after) && isRecord(latest)
    ? changedSince(before, after, latest)
    : after;
}

function mergedSets(before: unknown[], after: unknown[], latest: unknown[]) {
  if (isStoredAlike(before, latest)) return after;
  const isIn = (list: unknown[]) => (entry: unknown) => list.some((other) => isStoredAlike(entry, other));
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
