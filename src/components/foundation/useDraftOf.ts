import { useState } from "react";
import { compareObjects } from "#/fhir/compare";

/** An edited copy that lasts until what it was made from changes. */
export function useDraftOf<Source, Draft>(source: Source, read: (source: Source) => Draft) {
  const [edit, setEdit] = useState<{ source: Source; draft: Draft }>();
  const stored = read(source);
  const draft = edit && compareObjects(edit.source, source) ? edit.draft : stored;

  return {
    draft,
    isEdited: !compareObjects(draft, stored),
    change: (changes: Partial<Draft>) => setEdit({ source, draft: { ...draft, ...changes } }),
    reset: () => setEdit(undefined),
  };
}
