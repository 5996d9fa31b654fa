import { useEffect, useRef, useState } from "react";
import type { HostAnswer } from "#/components/foundation/succeeds";
import type { PatientRecordData } from "#/fhir/patientRecord";
import { openResolved } from "./openResolved";
import { isRecordSection, RECORD_SECTIONS, type RecordEntry } from "./recordSections";

interface Link {
  section?: string;
  itemId?: string;
}

/** The entry of a record that is open in a dialog: the one pressed in a list, or first the one of a link. */
export function useOpenedEntry(
  data: PatientRecordData,
  onRead: ((entry: RecordEntry) => Promise<RecordEntry | undefined>) | undefined,
  { section, itemId }: Link,
) {
  const [entry, setEntry] = useState<RecordEntry>();
  const [show, setShow] = useState(false);
  const openedLink = useRef<string>(undefined);

  function open(chosen: RecordEntry) {
    setShow(true);
    openResolved(chosen, onRead, setEntry);
  }

  useEffect(() => {
    if (!isRecordSection(section) || !itemId) return;
    const link = `${section}:${itemId}`;
    const linked = RECORD_SECTIONS[section].entriesOf(data).find(({ id }) => id === itemId);
    if (!linked || link === openedLink.current) return;
    openedLink.current = link;
    open(linked);
  }, [section, itemId, data]);

  /** A save whose answer the dialog shows, if it still shows the same entry. */
  const following =
    <Saved extends RecordEntry>(save: (changed: Saved) => HostAnswer<Saved>) =>
    async (changed: Saved) => {
      const saved = await save(changed);
      if (saved) setEntry((shown) => (shown?.id === saved.id ? saved : shown));
      return saved;
    };

  return { open, following, dialog: { entry, show, setShow } };
}
