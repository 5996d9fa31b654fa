import { useState } from "react";
import { useKeptEntries } from "#/core/hooks/useKeptEntries";
import { compareObjects } from "#/fhir/compare";

interface Edit<Source, Draft> {
  /** What it was made over. The first is there again where a save was refused. */
  sources: readonly Source[];
  draft: Draft;
  /** What it was on the way, one of which may have been saved. */
  earlier: readonly Draft[];
}

/** An edited copy that lasts until what it was made from changes, unless by a save while the user went on. */
export function useDraftOf<Source, Draft extends object>(
  source: Source,
  read: (source: Source) => Draft,
  /** Tells it from the page's others, where it is kept until it is saved. */
  name?: string,
) {
  const [edit, setEdit] = useState<Edit<Source, Draft>>();
  const stored = read(source);
  const isSaved = (draft: Draft) => compareObjects(draft, stored);
  const isSource = (other: Source) => compareObjects(other, source);
  const current = edit && (edit.sources.some(isSource) || edit.earlier.some(isSaved)) ? edit : undefined;
  const draft = current ? current.draft : stored;

  const isEdited = !isSaved(draft);

  const change = (changes: Partial<Draft>) =>
    setEdit({
      sources: current?.sources.some(isSource) ? current.sources : [...(current?.sources ?? []), source],
      draft: { ...draft, ...changes },
      earlier: current ? [...current.earlier, current.draft] : [],
    });

  const forget = useKeptEntries(name, isEdited ? changesOf(draft, stored) : undefined, change, source);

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

/** What others write in the remaining fields stays theirs. */
const changesOf = <Draft extends object>(draft: Draft, stored: Draft) =>
  Object.fromEntries(
    Object.entries(draft).filter(([field, value]) => !compareObjects(value, stored[field as keyof Draft])),
  ) as Partial<Draft>;
