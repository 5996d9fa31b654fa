import { compareObjects } from "./compare";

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
      [...free].find((before) => compareObjects(earlier[before], entry)),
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

/** The share of equal fields, to any depth. What has a single field can only differ in it. */
function likeness(one: unknown, other: unknown): number {
  const isSingle = Object.keys({ ...fieldsOf(one), ...fieldsOf(other) }).length < 2;
  return shareOf(one, other) || (isSingle ? Number.MIN_VALUE : 0);
}

function shareOf(one: unknown, other: unknown): number {
  if (compareObjects(one, other)) return 1;
  const [fields, others] = [fieldsOf(one), fieldsOf(other)];
  const names = Object.keys({ ...fields, ...others });
  return names.reduce((sum, name) => sum + shareOf(fields[name], others[name]) / names.length, 0);
}
