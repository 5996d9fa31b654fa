import type { FhirResource } from "fhir/r4";
import { useState } from "react";
import type { HostCallbacks } from "#/components/clinical/block/useClinicalList";
import { useLatest } from "#/components/foundation/useLatest";
import { changedSince } from "#/fhir/changedSince";
import type { ConsultationEncounter } from "#/fhir/consultation";
import { writingOrderOf } from "./writingOrder";

/** Where a consultation and what is recorded in it are stored. */
export interface ConsultationHost {
  /** Takes the whole consultation. */
  onSave?: (consultation: ConsultationEncounter) => unknown;
  /** Answers the new record's id; none when nothing was stored. */
  onAddItem?: (item: FhirResource) => Promise<string | undefined | null> | undefined;
  onUpdateItem?: (item: FhirResource) => unknown;
  onDeleteItem?: (item: FhirResource) => unknown;
}

/**
 * Passes on to the host what the sections report. The records lie inside the open consultation, so a consultation
 * sent beside them would undo them: it waits for them and they for it, and each change is made on what the host has
 * stored by then.
 */
export function useConsultationHost(consultation: ConsultationEncounter | undefined, host: ConsultationHost) {
  const latest = useLatest({ consultation, host });
  const order = writingOrderOf(consultation?.id);
  const [lastSave] = useState<{ on?: ConsultationEncounter; sent?: ConsultationEncounter }>({});

  function save(changed: ConsultationEncounter) {
    const known = latest.current.consultation ?? changed;
    return order.alone(async () => {
      const { host: receiver, consultation: shown = known } = latest.current;
      // The host may take its time to show what it has stored.
      const stored = lastSave.on === shown && lastSave.sent ? lastSave.sent : shown;
      const sent = changedSince(known, changed, stored);
      const result = await receiver.onSave?.(sent);
      Object.assign(lastSave, { on: shown, sent });
      return result;
    });
  }

  const { onSave, onAddItem, onUpdateItem, onDeleteItem } = host;
  const items: HostCallbacks<FhirResource> = {
    onAdd: onAddItem && ((item) => order.together(() => latest.current.host.onAddItem?.(item), Boolean)),
    onUpdate: onUpdateItem && ((item) => order.together(() => latest.current.host.onUpdateItem?.(item))),
    onDelete: onDeleteItem && ((item) => order.together(() => latest.current.host.onDeleteItem?.(item))),
  };
  return { onSave: onSave && save, items };
}
