/*
 * Shows one text as plain output, or as an input of one or several lines. A stored text goes
 * through `writtenMoment` for reading, while a changed one stands in the input just as it was
 * typed.
 */
import { memo } from "react";
import { writtenMoment } from "#/components/cards/recordTexts";
import { TextAreaInput } from "#/components/foundation/TextAreaInput";
import { TextInput } from "#/components/foundation/TextInput";
import { TextArea } from "#/components/inputs/TextArea";
import { useLocalized } from "#/core/hooks/useLocalized";
import type { FieldLook } from "./CodedField";
import type { RecordField } from "./useRecordCard";

type Props = FieldLook &
  Omit<RecordField<string | undefined>, "stored"> & {
    stored?: string;
    /** Shown at once. */
    fault?: string;
    /** Takes dictation. */
    transcript?: boolean;
    lines?: number;
  };

/** A typed text; an emptied one is no text. */
export const EntryField = memo(function EntryField({
  editable,
  stored,
  value,
  onChange,
  lines = 1,
  transcript,
  fault,
  ...look
}: Props) {
  // In the input this applies only while `value` equals `stored`; from the first change on, the
  // raw text is shown, so that formatting can't alter it under the user's hands.
  const readable = useLocalized(writtenMoment);
  if (!editable) {
    const { placeholder: _placeholder, error: _error, name: _name, ...labelled } = look;
    return <TextArea bordered {...labelled} value={readable(value)} />;
  }
  // With `lines` 3 this is a TextAreaInput that gets `numberOfLines` 3; with the default 1 it is a
  // TextInput without `inputProps`.
  const Input = lines > 1 ? TextAreaInput : TextInput;
  return (
    <Input
      bordered
      {...look}
      transcript={transcript}
      fault={fault}
      inputProps={lines > 1 ? { numberOfLines: lines } : undefined}
      value={value === stored ? readable(value) : (value ?? "")}
      onChange={(text) => onChange(text || undefined)}
    />
  );
});

/** The fields of several cards need ids of their own. */
export const placedId = (id: string, index = 0) => (index > 0 ? `${id}-${index}` : id);
