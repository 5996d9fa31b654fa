import { normalizeSearch } from "#/fhir/normalizeSearch";

/** The texts that a record's card shows, which are those that a search looks through. */
export type SearchedTexts<Row = object> = { of(row: Row): readonly (string | undefined)[] }["of"];

/** Whoever lets the user search says in what. */
export type Searchable<Row> =
  | { searchable?: boolean; searchedTexts: SearchedTexts<Row> }
  | { searchable: false; searchedTexts?: undefined };

// Records never change in place, so each is written out once for all the keys typed in a search.
const known = new WeakMap<SearchedTexts, WeakMap<object, string>>();

export function searchText(record: object, searchedTexts: SearchedTexts): string {
  const texts = known.get(searchedTexts) ?? new WeakMap<object, string>();
  known.set(searchedTexts, texts);
  const text = texts.get(record) ?? normalizeSearch(searchedTexts(record).filter(Boolean).join("\n"));
  texts.set(record, text);
  return text;
}

/** A test for many records, which ignores case and accents. */
export function searchMatcher(
  search: string | undefined,
  searchedTexts: SearchedTexts,
): (record: object) => boolean {
  const wanted = normalizeSearch(search ?? "");
  return (record) => !wanted || searchText(record, searchedTexts).includes(wanted);
}

const UNSEARCHED = new Set(["resource", "extension", "meta", "photo"]);

/** Whether a record that no list shows holds a text anywhere. */
export const matchesSearch = (record: object, search?: string) => searchMatcher(search, wholeRecord)(record);

const wholeRecord: SearchedTexts = (record) => [
  JSON.stringify(record, (name, value) => (UNSEARCHED.has(name) ? undefined : value)),
];
