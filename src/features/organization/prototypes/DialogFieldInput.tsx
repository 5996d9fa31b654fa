/*
 * Draws one field of a dialog by choosing the control that fits the field's input value. It holds
 * no state: the current entry comes in from the dialog, and each change goes back through
 * onChange. While there is no entry, the field's start value or an empty one is shown.
 */
import { useTranslation } from "react-i18next";
import { TextInput } from "#/components/foundation/TextInput";
import { RadioButton } from "#/components/inputs/RadioButton";
import { Switch } from "#/components/inputs/Switch";
import { TagInput } from "#/components/inputs/TagInput";
import { Select } from "#/components/pickers/Select";
import { SelectMultiple } from "#/components/pickers/SelectMultiple";
import type { OptionsMap } from "#/fhir/display";

/** Translation keys. */
interface Texts {
  label: string;
  placeholder: string;
}

/**
 * The input value decides which other properties a field has, so a start is required for
 * selectMultiple, switch and radio and unknown to the rest.
 */
export type DialogField = {
  /** Unique within its dialog. */
  id: string;
} & (
  | ({ input: "text" | "tags" } & Texts)
  | ({ input: "select"; options: OptionsMap } & Texts)
  | ({ input: "selectMultiple"; options: OptionsMap; start: string[] } & Texts)
  | { input: "switch"; label: string; start: boolean }
  | { input: "radio"; options: OptionsMap; start: string }
);

export type Entry = string | string[] | boolean;

interface DialogFieldInputProps {
  id: string;
  field: DialogField;
  /** Absent until the user changes the field. */
  entry?: Entry;
  onChange: (entry: Entry) => void;
}

export function DialogFieldInput({ id, field, entry, onChange }: DialogFieldInputProps) {
  const { t } = useTranslation();
  // An entry of another kind than the control expects counts as absent: a list given to a text
  // input shows "".
  const text = typeof entry === "string" ? entry : undefined;
  const list = Array.isArray(entry) ? entry : undefined;

  // Switch and radio return first because they have no placeholder, which shared reads below.
  // Testing for undefined keeps a switch turned off at false even where start is true.
  if (field.input === "switch") {
    return (
      <Switch
        id={id}
        label={t(field.label)}
        checked={entry !== undefined ? !!entry : field.start}
        onChange={onChange}
      />
    );
  }
  if (field.input === "radio") {
    return <RadioButton id={id} options={field.options} value={text ?? field.start} onChange={onChange} />;
  }
  const shared = { id, label: t(field.label), placeholder: t(field.placeholder), onChange };
  // There is no default, so an input kind added to DialogField needs a case here.
  switch (field.input) {
    case "text":
      return <TextInput {...shared} bordered value={text ?? ""} />;
    case "tags":
      return <TagInput {...shared} value={list} />;
    case "select":
      return <Select {...shared} bordered options={field.options} value={text ?? ""} />;
    case "selectMultiple":
      return <SelectMultiple {...shared} bordered options={field.options} value={list ?? field.start} />;
  }
}
