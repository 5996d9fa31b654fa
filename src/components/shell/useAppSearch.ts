import { useHeader } from "./headerContext";

/** The search text that the header and the lists of a page share. */
export function useAppSearch() {
  const { search, setSearch } = useHeader();
  return { search, setSearch };
}
