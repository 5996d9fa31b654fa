import { useEffect } from "react";
import { loadLocalTerms, localTerms, subscribeLocalTerms } from "#/fhir/localTerms";
import { useOutside } from "./useOutside";

/** The current terms of one local list; the same list until it changes. */
export function useLocalTerms(list?: string) {
  useEffect(() => loadLocalTerms(list), [list]);
  const currentTerms = () => localTerms(list);
  return useOutside(subscribeLocalTerms, currentTerms);
}
