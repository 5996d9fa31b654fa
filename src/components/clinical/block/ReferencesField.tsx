import type { Reference } from "fhir/r4";
import { memo } from "react";
import { TextArea } from "#/components/inputs/TextArea";
import { SelectMultiple } from "#/components/pickers/SelectMultiple";
import { displayCodeableConcept, type OptionsMap } from "#/fhir/display";
import type { FieldLook } from "./CodedField";
import type { RecordField } from "./useRecordCard";

type Props = Omit<FieldLook, "prepend"> &
  RecordField<Reference[] | undefined> & {
    /** Reference → label. */
    options: OptionsMap;
  };

/** Records that this one refers to, such as the diagnoses that an order is for. */
export const ReferencesField = memo(function ReferencesField({
  editable,
  stored = [],
  value = [],
  onChange,
  options,
  ...look
}: Props) {
  const keys = value.flatMap(({ reference }) => (reference ? [reference] : []));
  if (!editable) {
    const { placeholder: _placeholder, error: _error, ...labelled } = look;
    const labels = keys.map((key) => displayCodeableConcept(key, options)).filter(Boolean);
    return <TextArea bordered {...labelled} value={labels.join(", ")} />;
  }
  const referenceOf = (key: string) =>
    stored.find(({ reference }) => reference === key) ?? { reference: key };
  return (
    <SelectMultiple
      bordered
      {...look}
      value={keys}
      options={options}
      onChange={(chosen) => onChange(chosen.map(referenceOf))}
    />
  );
});
