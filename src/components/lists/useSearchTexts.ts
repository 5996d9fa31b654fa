import { useEffect } from "react";
import { type SearchedTexts, searchText } from "./matchesSearch";

/** Short enough to go unnoticed between two keys. */
const SLICE_MS = 6;

/** Writes out the searched texts of a long list ahead of the first key typed. */
export function useSearchTexts(records: readonly object[], searchedTexts: SearchedTexts | undefined) {
  useEffect(() => prepareTexts(records, searchedTexts), [records, searchedTexts]);
}

function prepareTexts(records: readonly object[], searchedTexts: SearchedTexts | undefined) {
  if (!searchedTexts) return;
  const textsOf = searchedTexts;
  let next = 0;
  let timer = setTimeout(prepareSome, 0);

  function prepareSome() {
    const end = Date.now() + SLICE_MS;
    while (next < records.length && Date.now() < end) searchText(records[next++], textsOf);
    if (next < records.length) timer = setTimeout(prepareSome, 0);
  }
  return () => clearTimeout(timer);
}
