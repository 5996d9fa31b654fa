import type { Encounter } from "fhir/r4";
import { useUnsavedWork } from "#/components/clinical/block/unsavedWork";
import { useEntry } from "#/components/clinical/block/useEntry";
import { settledAnswer } from "#/components/foundation/succeeds";
import { useLatest } from "#/components/foundation/useLatest";
import { editsOf, type Fields, fieldsOf, shownOf } from "#/core/entry";
import type { ConsultationEncounter } from "#/fhir/consultation";
import { CONSULTATION_FIELDS, type ConsultationFieldName } from "./consultationFields";
import type { SaveConsultation } from "./useConsultationHost";

/** What each component that edits the consultation itself is given. */
export interface ConsultationEditing {
  consultation: ConsultationEncounter;
  editable?: boolean;
  onSave?: SaveConsultation;
}

interface Held extends Fields {
  value: string;
}

/** One entry of the consultation, which is saved on its own. */
export function useConsultationEntry(
  { consultation, editable = false, onSave }: ConsultationEditing,
  name: ConsultationFieldName,
  write: (value: string) => (consultation: ConsultationEncounter) => ConsultationEncounter,
) {
  const work = useUnsavedWork();
  const host = useLatest({ consultation, onSave });
  const { id, status } = consultation;
  const nothingElse: Encounter = { resourceType: "Encounter", class: {}, status };
  const { entry, tell, store } = useEntry<Held>(
    work,
    `Encounter/${id}-${name}`,
    { value: CONSULTATION_FIELDS[name].read(consultation) },
    {
      build: (latest) => write((shownOf(latest) as Held).value)(nothingElse),
      autoSave: editable && !!onSave,
    },
  );

  const isEdited = editable && Object.keys(editsOf(entry)).length > 0;
  const isSaving = entry.saves.length > 0;
  // What was never saved must not read as if it were in the record.
  const { value } = (editable ? shownOf(entry) : fieldsOf(entry)) as Held;

  const save = () =>
    store({ value }, (latest, stored) => {
      const { consultation: shown, onSave: send } = host.current;
      // A page that was left doesn't learn what its saves have stored.
      const isOutdated = CONSULTATION_FIELDS[name].read(shown) !== stored.value;
      const from = isOutdated ? write(stored.value)(shown) : shown;
      return settledAnswer(() => send?.(write(latest.value)(shown), from));
    });

  return {
    value,
    change: (changed: string) => tell({ type: "typed", fields: { value: changed } }),
    actions: {
      onCancel: isEdited && !isSaving ? () => tell({ type: "taken back" }) : undefined,
      onSave: isEdited ? save : undefined,
    },
  };
}
