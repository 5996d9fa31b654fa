import { useUnsavedWork } from "#/components/clinical/block/unsavedWork";
import { succeeds } from "#/components/foundation/succeeds";
import { useAutoSave } from "#/core/hooks/useAutoSave";
import { useValue } from "#/core/hooks/useValue";
import { compareObjects } from "#/fhir/compare";
import type { ConsultationEncounter } from "#/fhir/consultation";

/** What each component that edits the consultation itself is given. */
export interface ConsultationEditing {
  consultation: ConsultationEncounter;
  editable?: boolean;
  /** Stores the whole consultation. */
  onSave?: (consultation: ConsultationEncounter) => unknown;
}

interface EntryRules<Value> {
  /** Tells the entry from the consultation's others. */
  name: string;
  read: (consultation: ConsultationEncounter) => Value;
  write: (value: Value) => (consultation: ConsultationEncounter) => ConsultationEncounter;
}

/**
 * One entry of the consultation, which is saved on its own. What is typed lasts until the host shows it in the
 * consultation, also while the user looks at another tab.
 */
export function useConsultationEntry<Value>(
  { consultation, editable = false, onSave }: ConsultationEditing,
  { name, read, write }: EntryRules<Value>,
) {
  const { changes } = useUnsavedWork();
  const draftId = `${consultation.id}-${name}`;
  const changes$ = changes[`Encounter/${draftId}`];
  const { typed, sent } = useValue(changes$) ?? {};

  const stored = read(consultation);
  const isAwaited = sent && compareObjects(sent.from, stored);
  // What was never saved must not read as if it were in the record.
  const edit = (editable && typed) || (isAwaited ? sent : undefined);
  const value = edit ? (edit.to as Value) : stored;
  const isEdited = !compareObjects(value, stored);

  function change(to: Value) {
    if (compareObjects(to, stored)) changes$.delete();
    else changes$.set({ typed: { from: stored, to } });
  }

  const { clear } = useAutoSave<ConsultationEncounter>({
    autoSave: editable && !!onSave,
    deps: [value],
    edited: !!typed,
    resource: consultation.id ? { ...consultation, id: draftId } : undefined,
    buildResult: () =>
      write(value)({ resourceType: "Encounter", id: draftId, class: {}, status: consultation.status }),
    setInitialValues: (draft) => !typed && change(read(draft)),
  });

  async function save() {
    if (!(await succeeds(() => onSave?.(write(value)(consultation))))) return;
    // What was typed during the wait stays.
    changes$.set((latest) => (latest?.typed === typed ? { sent: { from: stored, to: value } } : latest));
    clear();
  }

  function cancel() {
    changes$.delete();
    clear();
  }

  return {
    value,
    change,
    actions: { onCancel: isEdited ? cancel : undefined, onSave: isEdited ? save : undefined },
  };
}
