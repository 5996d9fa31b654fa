import { useEffect, useSyncExternalStore } from "react";
import { loadLocalTerms, localTerms, subscribeLocalTerms } from "#/fhir/localTerms";

/** The current terms of one local list; the same list until it changes. */
export function useLocalTerms(list?: string) {
  useEffect(() => loadLocalTerms(list), [list]);
  const currentTerms = () => localTerms(list);
  return useSyncExternalStore(subscribeLocalTerms, currentTerms, currentTerms);
}
