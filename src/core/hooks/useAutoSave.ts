import type { FhirResource } from "fhir/r4";
import { useEffect, useRef } from "react";
import { keepDraft, signedInUser, temp$ } from "../stores";

const SAVE_DELAY = 10_000;

interface AutoSaveOptions<T extends FhirResource> {
  /** Whether this form keeps drafts at all. */
  autoSave: boolean;
  /** The form's current field values. */
  deps: readonly unknown[];
  /** Whether they differ from the record that the form was opened with. */
  edited: boolean;
  resource?: T;
  /** Nothing while the fields don't make a valid resource. */
  buildResult: () => T | undefined;
  setInitialValues: (draft: T) => void;
}

/** Keeps an unfinished edit as a draft and gives it back when the record's form opens again. */
export function useAutoSave<T extends FhirResource>(options: AutoSaveOptions<T>) {
  // The list of watched fields is the caller's, which the compiler can't follow.
  "use no memo";
  const { autoSave, deps, edited, resource, buildResult, setInitialValues } = options;
  const type = resource?.resourceType;
  const id = resource?.id;
  const pendingSave = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    if (!autoSave || !type || !id) return;
    const draft = temp$[type][id].get();
    if (draft) setInitialValues(draft as T);
    // Not when only `setInitialValues` is another function: the draft would replace what was typed since.
  }, [autoSave, type, id]);

  // Without a cleanup on purpose: a pending save still lands after the form has closed.
  useEffect(() => {
    // An edit that was taken back or saved elsewhere leaves no draft behind.
    if (!edited) clearTimeout(pendingSave.current);
    if (!autoSave || !edited || !type) return;
    const draft = buildResult();
    if (!draft) return;
    const owner = signedInUser();
    clearTimeout(pendingSave.current);
    pendingSave.current = setTimeout(() => keepDraft(owner, draft), SAVE_DELAY);
  }, [edited, autoSave, ...deps]);

  /** To be called once the edit was saved or given up. */
  const clear = () => {
    clearTimeout(pendingSave.current);
    if (autoSave && type && id) temp$[type][id].delete();
  };

  return { clear };
}
