const UNSEARCHED = new Set(["resource", "extension", "meta", "photo"]);

// Records never change in place, so each is written out once for all the keys typed in a search.
const texts = new WeakMap<object, string>();

/** What a search looks through: the record's JSON text without what the user doesn't see on a card. */
export function searchText(record: object): string {
  const known = texts.get(record);
  if (known !== undefined) return known;
  const text = JSON.stringify(record, (name, value) =>
    UNSEARCHED.has(name) ? undefined : value,
  ).toLowerCase();
  texts.set(record, text);
  return text;
}

/** A test for many records, which lowers the search text only once. */
export function searchMatcher(search?: string): (record: object) => boolean {
  if (!search) return () => true;
  const wanted = search.toLowerCase();
  return (record) => searchText(record).includes(wanted);
}

/** For a single record; over a list take `searchMatcher`. */
export const matchesSearch = (record: object, search?: string) => searchMatcher(search)(record);
