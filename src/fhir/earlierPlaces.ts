import { isStoredAlike } from "./compare";

type List = readonly unknown[];

/**
 * Where each entry of a list stood in an earlier state of it; nothing for the new ones. Equal entries are the same.
 * A changed one is what stood between the same neighbours, of several the one that it is most like.
 */
export function earlierPlaces(earlier: List, list: List): (number | undefined)[] {
  const places: (number | undefined)[] = list.map(() => undefined);
  const free = new Set(earlier.keys());
  const claim = (place: number, before?: number) => {
    if (before !== undefined && places[place] === undefined && free.delete(before)) places[place] = before;
  };

  list.forEach((entry, place) => {
    claim(
      place,
      [...free].find((before) => isStoredAlike(earlier[before], entry)),
    );
  });
  const equal = [...places];
  const alike = list.flatMap((entry, place) => {
    if (equal[place] !== undefined) return [];
    const after = equal.slice(0, place).findLast((before) => before !== undefined) ?? -1;
    const until = equal.slice(place).find((before) => before !== undefined) ?? earlier.length;
    return [...free]
      .filter((before) => before > after && before < until)
      .map((before) => ({ place, before, likeness: likeness(earlier[before], entry) }));
  });
  for (const { place, before, likeness } of alike.sort((one, other) => other.likeness - one.likeness))
    if (likeness > 0) claim(place, before);
  return places;
}

const fieldsOf = (entry: unknown): Record<string, unknown> => (typeof entry === "object" ? { ...entry } : {});

/**
 * The share of its fields that are as before. With more than one of them gone, another entry has taken its place: what is
 * meant for the one mustn't reach the other. What has a single field can only differ in it.
 */
function likeness(earlier: unknown, entry: unknown): number {
  const share = shareOf(earlier, entry);
  if (Object.keys({ ...fieldsOf(earlier), ...fieldsOf(entry) }).length < 2) return share || Number.MIN_VALUE;
  return lostFields(earlier, entry) > 1 ? 0 : share;
}

/** Of a field that holds others a part, to any depth. */
function lostFields(earlier: unknown, entry: unknown): number {
  const [fields, others] = [fieldsOf(earlier), fieldsOf(entry)];
  return Object.keys(fields).reduce((sum, name) => sum + 1 - shareOf(fields[name], others[name]), 0);
}

function shareOf(earlier: unknown, entry: unknown): number {
  if (isStoredAlike(earlier, entry)) return 1;
  const count = Array.isArray(earlier) ? 0 : Object.keys(fieldsOf(earlier)).length;
  return count && 1 - lostFields(earlier, entry) / count;
}
