/*
 * Adapts an extension, found by its url, to the stored, value and onChange that the coded fields
 * take: `stored` is read from the saved item, `value` from the draft.
 */
import type { CodeableConcept, Extension } from "fhir/r4";
import { getExtension, withExtension } from "#/fhir/extensions";
import type { RecordField } from "./useRecordCard";

interface Extended {
  extension?: Extension[];
}

interface Card {
  item: Extended;
  draft: Extended;
  editable: boolean;
  change: (update: Extended) => void;
}

/** A coded value that the record holds in an extension, as a field. */
export const codedExtension = (
  { item, draft, editable, change }: Card,
  url: string,
): RecordField<CodeableConcept | undefined> => ({
  editable,
  stored: getExtension(item, url)?.valueCodeableConcept,
  value: getExtension(draft, url)?.valueCodeableConcept,
  // Starts from the draft's extensions, not the item's, so that unsaved changes under other urls
  // aren't overwritten.
  onChange: (valueCodeableConcept) =>
    change({ extension: withExtension(draft.extension, { url, valueCodeableConcept }) }),
});
