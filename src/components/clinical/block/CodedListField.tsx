/*
 * Shows several coded values as joined text when read-only, else as a multiple picker that works
 * on plain code strings. Concepts become keys on the way in, and `choose` turns the picked keys
 * back into concepts on the way out, taking the existing concept where there is one.
 */
import type { CodeableConcept } from "fhir/r4";
import { memo } from "react";
import { TextArea } from "#/components/inputs/TextArea";
import { SelectMultiple } from "#/components/pickers/SelectMultiple";
import { useLocalized } from "#/core/hooks/useLocalized";
import { displayCodeableConcept, type OptionsMap } from "#/fhir/display";
import { conceptKey, conceptLabel, pickedCodeableConcept, withStoredOption } from "#/fhir/pickedCodings";
import type { Codes } from "./ClinicalKind";
import type { FieldLook } from "./CodedField";
import type { RecordField } from "./useRecordCard";

type Props = Omit<FieldLook, "prepend"> &
  RecordField<CodeableConcept[] | undefined> & { codes: Codes; borderless?: boolean };

/** Any number of coded values. Those that stay chosen stay as they are stored. */
export const CodedListField = memo(function CodedListField({
  editable,
  stored = [],
  value = [],
  onChange,
  codes,
  borderless,
  ...look
}: Props) {
  const labelOf = useLocalized(conceptLabel);
  if (!editable) {
    const { placeholder: _placeholder, error: _error, ...labelled } = look;
    const labels = value.map((concept) => labelOf(codes.options, concept));
    return <TextArea bordered {...labelled} value={labels.filter(Boolean).join(", ")} />;
  }

  // Starts from the offered options and adds each chosen concept in turn, so that a code the
  // picker doesn't offer still has a label.
  const options = value.reduce<OptionsMap>(
    (known, concept) => withStoredOption(known, conceptKey(concept), labelOf(codes.options, concept)),
    codes.options,
  );
  // Stored concepts come first in the search, so a code that was taken out and picked again gets
  // its stored concept back instead of a newly built one.
  const conceptOf = (code: string) =>
    [...stored, ...value].find((concept) => conceptKey(concept) === code) ??
    pickedCodeableConcept(codes.contains, code, displayCodeableConcept(code, options));

  function choose(codes: string[]) {
    // Entries that the field can't show can't have been taken out.
    const concepts = [...codes.map(conceptOf), ...value.filter((concept) => !conceptKey(concept))];
    // With A, B and a keyless entry held, picking C too gives A, B, C, then the keyless one. An
    // emptied list is passed on as undefined, not as [].
    onChange(concepts.length > 0 ? concepts : undefined);
  }

  return (
    <SelectMultiple
      bordered={!borderless}
      borderless={borderless}
      {...look}
      value={value.map(conceptKey).filter(Boolean)}
      options={options}
      onAdd={codes.onAdd}
      onChange={choose}
    />
  );
});
