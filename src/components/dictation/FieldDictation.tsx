import { type ComponentType, lazy, Suspense } from "react";
import type { TranscriptProps } from "./Transcript";
import { useDictationAllowed } from "./useDictationAllowed";

// The recorder is loaded with the first field that offers it. A field without it is still a field, so a failed load shows nothing.
const Transcript = lazy(
  (): Promise<{ default: ComponentType<TranscriptProps> }> =>
    import("./Transcript").then(
      (module) => ({ default: module.Transcript }),
      () => ({ default: () => null }),
    ),
);

/** The dictation controls of a text field, where the tenant allows dictation. */
export function FieldDictation(props: TranscriptProps) {
  if (!useDictationAllowed()) return null;
  return (
    <Suspense fallback={null}>
      <Transcript {...props} />
    </Suspense>
  );
}
