import type { FhirResource } from "fhir/r4";
import { useLayoutEffect } from "react";
import type { HostCallbacks } from "#/components/clinical/block/useClinicalList";
import { useLatest } from "#/components/foundation/useLatest";
import { additionName } from "#/fhir/additionName";
import { changedSince } from "#/fhir/changedSince";
import type { ConsultationEncounter } from "#/fhir/consultation";
import {
  withChangedRecord,
  withoutRecord,
  withRecord,
  withUnheardRecord,
  writesOf,
} from "./consultationWrites";

/** Stores the whole consultation. A section that isn't on the screen may have made it from an older one. */
export type SaveConsultation = (changed: ConsultationEncounter, from: ConsultationEncounter) => unknown;

/** Where a consultation and what is recorded in it are stored. */
export interface ConsultationHost {
  /** Takes the whole consultation. */
  onSave?: (consultation: ConsultationEncounter) => unknown;
  /** Answers the new record's id; none when nothing was stored. */
  onAddItem?: (item: FhirResource) => Promise<string | undefined | null> | undefined;
  /** Adds what is stored nowhere yet, under its id: a required vital sign comes here from its first value on. */
  onUpdateItem?: (item: FhirResource) => unknown;
  onDeleteItem?: (item: FhirResource) => unknown;
}

/** Passes on to the host what the sections report. What they change is made to what is stored by then. */
export function useConsultationHost(consultation: ConsultationEncounter, host: ConsultationHost) {
  const latest = useLatest(host);
  const writes = writesOf(consultation.id);
  useLayoutEffect(() => writes.show(consultation), [writes, consultation]);

  const save: SaveConsultation = (changed, from) =>
    writes.whole(
      (stored) => changedSince(from, changed, stored),
      (sent) => latest.current.onSave?.(sent),
    );

  /** What was stored unheard lies in the consultation under its name, and takes what has changed since. */
  async function add(item: FhirResource, contained: readonly FhirResource[]) {
    const { onAddItem, onUpdateItem } = latest.current;
    const name = additionName(item);
    const id = name && contained.find((other) => additionName(other) === name)?.id;
    if (!id) return onAddItem?.(item);
    return (await onUpdateItem?.({ ...item, id })) === false ? undefined : id;
  }

  const { onSave, onAddItem } = host;
  const passOn = (name: "onUpdateItem" | "onDeleteItem", changeOf: typeof withChangedRecord) =>
    host[name] &&
    ((item: FhirResource) =>
      writes.record(
        () => latest.current[name]?.(item),
        (answer) => (answer === false ? undefined : changeOf(item)),
        name === "onUpdateItem" ? changeOf(item) : undefined,
      ));
  const items: HostCallbacks<FhirResource> = {
    onAdd:
      onAddItem &&
      ((item) =>
        writes.record(
          (contained) => add(item, contained),
          (id) => (id ? withRecord({ ...item, id }) : undefined),
          withUnheardRecord(item),
        )),
    onUpdate: passOn("onUpdateItem", withChangedRecord),
    onDelete: passOn("onDeleteItem", withoutRecord),
  };
  return { onSave: onSave && save, items };
}
