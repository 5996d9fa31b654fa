import type { PropsWithChildren } from "react";
import { SubmissionContext } from "./submission";
import { succeeds } from "./succeeds";
import { useLatest } from "./useLatest";
import { useRunning } from "./useRunning";

interface EnterSavesProps {
  /** What the save button beside the fields does; nothing while it can't be pressed. */
  onSave?: () => unknown;
}

/** Fields that have a small save button of their own in place of a form's: Enter in one of them does the same. */
export function EnterSaves({ onSave, children }: PropsWithChildren<EnterSavesProps>) {
  const { run } = useRunning();
  const submission = useLatest(onSave && (() => succeeds(() => run(onSave))));
  return <SubmissionContext value={submission}>{children}</SubmissionContext>;
}
