import type { ServiceRequest } from "fhir/r4";
import { useSyncExternalStore } from "react";
import { getReferenceString } from "#/fhir/references";
import { isEntryUnsaved, resumeWork } from "../block/unsavedWork";

/** Whether results of the test were typed and not saved, also where no page shows them. */
export function useUnsavedResults(test: ServiceRequest): boolean {
  const work = resumeWork(getReferenceString(test));
  const isAnyUnsaved = () =>
    Object.entries(work.entries.get()).some(([key, entry]) => !!entry && isEntryUnsaved(work, key, entry));
  return useSyncExternalStore(work.entries.onChange, isAnyUnsaved, isAnyUnsaved);
}
