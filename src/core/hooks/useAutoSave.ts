import type { FhirResource } from "fhir/r4";
import { useEffect, useRef } from "react";
import { compareObjects } from "#/fhir/compare";
import { onLeaving } from "#/platform/leaving";
import { keepDraft, saveStores, signedInUser, temp$ } from "../stores";

const SAVE_DELAY = 10_000;

/** Drafts that wait for a pause in the typing. */
const waiting = new Set<PendingDraft>();

interface PendingDraft {
  draft: FhirResource;
  keep: () => void;
  drop: () => void;
}

/** Takes the place of an earlier state of the same draft. */
export function keepAfterPause(draft: FhirResource, owner = signedInUser()): PendingDraft {
  dropWaitingDraft(draft);
  const pending = {
    draft,
    keep() {
      if (!waiting.has(pending)) return;
      pending.drop();
      keepDraft(owner, draft);
    },
    drop() {
      clearTimeout(timer);
      waiting.delete(pending);
    },
  };
  const timer = setTimeout(pending.keep, SAVE_DELAY);
  waiting.add(pending);
  return pending;
}

export function dropWaitingDraft({ resourceType, id }: FhirResource) {
  for (const { draft, drop } of waiting) if (draft.resourceType === resourceType && draft.id === id) drop();
}

onLeaving(() => {
  if (waiting.size === 0) return;
  for (const { keep } of waiting) keep();
  saveStores();
});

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
  const pendingSave = useRef<PendingDraft>(undefined);
  const wasEdited = useRef(false);
  const latest = useRef(deps);

  useEffect(() => {
    if (!autoSave || !type || !id) return;
    const draft = temp$[type][id].get();
    if (draft) setInitialValues(draft as T);
    // Not when only `setInitialValues` is another function: the draft would replace what was typed since.
  }, [autoSave, type, id]);

  useEffect(() => {
    latest.current = deps;
    // An edit that was taken back or saved elsewhere leaves no draft behind.
    if (!edited && wasEdited.current) clear();
    wasEdited.current = edited;
    if (!autoSave || !edited || !type) return;
    const draft = buildResult();
    if (!draft) return;
    pendingSave.current?.drop();
    pendingSave.current = keepAfterPause(draft);
  }, [edited, autoSave, ...deps]);

  // The form may open again before the pause is over.
  useEffect(() => () => pendingSave.current?.keep(), []);

  /** To be called once the edit was saved or given up. What was typed during the wait stays a draft. */
  const clear = () => {
    if (!compareObjects(deps, latest.current)) return;
    pendingSave.current?.drop();
    if (autoSave && type && id) temp$[type][id].delete();
  };

  return { clear };
}
