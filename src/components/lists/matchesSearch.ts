import { normalizeSearch } from "#/fhir/normalizeSearch";

/** The texts of a record that a search looks through, where it shows others than it holds. */
export type SearchedTexts<Row = object> = { of(row: Row): readonly (string | undefined)[] }["of"];

const UNSEARCHED = new Set(["resource", "extension", "meta", "photo"]);

/** The record as a whole, without what the user doesn't see on a card. */
const wholeRecord: SearchedTexts = (record) => [
  JSON.stringify(record, (name, value) => (UNSEARCHED.has(name) ? undefined : value)),
];

// Records never change in place, so each is written out once for all the keys typed in a search.
const known = new WeakMap<SearchedTexts, WeakMap<object, string>>();

export function searchText(record: object, searchedTexts = wholeRecord): string {
  const texts = known.get(searchedTexts) ?? new WeakMap<object, string>();
  known.set(searchedTexts, texts);
  const text = texts.get(record) ?? normalizeSearch(searchedTexts(record).filter(Boolean).join("\n"));
  texts.set(record, text);
  return text;
}

/** A test for many records, which ignores case and accents. */
export function searchMatcher(search?: string, searchedTexts?: SearchedTexts): (record: object) => boolean {
  const wanted = normalizeSearch(search ?? "");
  return (record) => !wanted || searchText(record, searchedTexts).includes(wanted);
}

/** For a single record; over a list take `searchMatcher`. */
export const matchesSearch = (record: object, search?: string) => searchMatcher(search)(record);
