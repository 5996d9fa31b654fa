import { type PropsWithChildren, useEffect } from "react";
import Toast from "react-native-toast-message";
import { enterForm, leaveForm } from "#/core/dictationQueue";
import { i18n } from "#/i18n/i18n";
import { ScopeContext, useDictationScope } from "./useDictationScope";

interface DictationScopeProps extends PropsWithChildren {
  /** Reference of the record or patient that the fields below are about; none while that isn't known. */
  of: string | undefined;
}

/**
 * Leads a dictation that is transcribed later back to the record that it was spoken for: the fields of another
 * patient's record bear the same names. A field that stands in no scope keeps no note for later.
 */
export function DictationScope({ of: record, children }: DictationScopeProps) {
  const outer = useDictationScope();
  // Records that lie in another one may have ids that are theirs only there.
  const scope = record && [outer, record].filter(Boolean).join("/");
  return <ScopeContext value={scope}>{children}</ScopeContext>;
}

/**
 * For a form whose record has no id, or none yet, under a reference that each opening has for itself. What still waits when
 * the form closes, or comes to be about another patient, would find no field any more: it is dropped, and the user told.
 */
export function NewRecordScope({ of: record, children }: DictationScopeProps) {
  useEffect(() => {
    if (!record) return;
    enterForm(record);
    return () => {
      leaveForm(record).then((hasDropped) => {
        if (hasDropped) Toast.show({ type: "error", text1: i18n.t("ui.transcript.form_left") });
      });
    };
  }, [record]);
  return <DictationScope of={record}>{children}</DictationScope>;
}
