import { useState } from "react";
import { useKeptEntries } from "#/core/hooks/useKeptEntries";
import { compareObjects, isStoredAlike } from "#/fhir/compare";

interface Edit<Source, Draft> {
  /** What it was made over. The first is there again where a save was refused. */
  sources: readonly Source[];
  draft: Draft;
  /** What it was before and on the way: one of these may have been saved. */
  earlier: readonly Draft[];
}

/** An edited copy of a form's fields. A field that somebody else changes meanwhile shows what it then holds. */
export function useDraftOf<Source, Draft extends object>(
  source: Source,
  read: (source: Source) => Draft,
  /** Tells it from the page's others, where it is kept until it is saved. */
  name?: string,
) {
  const [edit, setEdit] = useState<Edit<Source, Draft>>();
  const stored = read(source);
  const isSource = (other: Source) => compareObjects(other, source);
  const draft = !edit ? stored : edit.sources.some(isSource) ? edit.draft : withEdit(stored, edit);
  const isEdited = !compareObjects(draft, stored);

  const change = (changes: Partial<Draft>) => {
    const { sources = [], earlier = [] } = isEdited && edit ? edit : {};
    setEdit({
      sources: sources.some(isSource) ? sources : [...sources, source],
      draft: { ...draft, ...changes },
      earlier: [...earlier, draft],
    });
  };

  // Each field by itself: another one may have been saved before the page was left.
  const forget = useKeptEntries(name, isEdited ? { draft, stored } : undefined, (kept) => {
    const isAsBefore = (field: string) =>
      isStoredAlike(kept.stored[field as keyof Draft], stored[field as keyof Draft]);
    const typed = Object.entries(changesOf(kept.draft, kept.stored)).filter(([field]) => isAsBefore(field));
    change(Object.fromEntries(typed) as Partial<Draft>);
  });

  return {
    draft,
    isEdited,
    change,
    reset: () => {
      setEdit(undefined);
      forget();
    },
  };
}

const withEdit = <Draft extends object>(stored: Draft, { draft, earlier }: Edit<unknown, Draft>): Draft =>
  Object.fromEntries(
    Object.entries(stored).map(([field, value]) => {
      const name = field as keyof Draft;
      return [name, earlier.some((before) => compareObjects(before[name], value)) ? draft[name] : value];
    }),
  ) as Draft;

/** What others write in the remaining fields stays theirs. */
export const changesOf = <Draft extends object>(draft: Draft, stored: Draft) =>
  Object.fromEntries(
    Object.entries(draft).filter(([field, value]) => !compareObjects(value, stored[field as keyof Draft])),
  ) as Partial<Draft>;
