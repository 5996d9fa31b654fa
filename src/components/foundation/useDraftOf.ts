import { useState } from "react";
import { compareObjects } from "#/fhir/compare";

interface Edit<Source, Draft> {
  source: Source;
  draft: Draft;
  /** What it was on the way, one of which may have been saved. */
  earlier: readonly Draft[];
}

/** An edited copy that lasts until what it was made from changes, unless by a save while the user went on. */
export function useDraftOf<Source, Draft>(source: Source, read: (source: Source) => Draft) {
  const [edit, setEdit] = useState<Edit<Source, Draft>>();
  const stored = read(source);
  const isSaved = (draft: Draft) => compareObjects(draft, stored);
  const current =
    edit && (compareObjects(edit.source, source) || edit.earlier.some(isSaved)) ? edit : undefined;
  const draft = current ? current.draft : stored;

  return {
    draft,
    isEdited: !isSaved(draft),
    change: (changes: Partial<Draft>) =>
      setEdit({
        source,
        draft: { ...draft, ...changes },
        earlier: current ? [...current.earlier, current.draft] : [],
      }),
    reset: () => setEdit(undefined),
  };
}
