import type { ComponentType } from "react";
import { type Control, type FieldValues, useController } from "react-hook-form";
import { useInputStyles } from "#/components/foundation/inputStyles";
import { useConfig } from "#/core/hooks/useConfig";
import { holdsUnclear } from "#/fhir/unclearNumbers";
import type { ValueName } from "./formValues";

type ValueOf<Input> = Input extends { checked: infer Checked }
  ? Checked
  : Input extends { value?: infer Value }
    ? Value
    : never;

/** What the form sees to by itself. */
type Supplied = "name" | "value" | "checked" | "error" | "onChange";

type FormFieldProps<Values extends FieldValues, Valid, Input extends object> = Omit<Input, Supplied> & {
  control: Control<Values, unknown, Valid>;
  /** Of the value, which has to be one that the input can show. */
  name: ValueName<Values, ValueOf<Input> | undefined>;
  input: ComponentType<Input>;
  /** Called once the form has the new value. */
  onChange?: (value: ValueOf<Input>) => void;
};

/**
 * An input that edits one value of a form. It subscribes to that value alone, so that a key redraws one field.
 * When the form refuses a submission, the fields at fault are framed and the first one gets the focus.
 */
export function FormField<Values extends FieldValues, Valid, Input extends object>({
  control,
  name,
  input,
  onChange,
  ...rest
}: FormFieldProps<Values, Valid, Input>) {
  const { theme } = useConfig();
  const { field, fieldState, formState } = useController({
    control: control as unknown as Control,
    name,
    rules: { validate: (value) => !holdsUnclear(value) },
  });
  const { inputProps, inputContainerStyle, ...own } = rest as Record<string, object>;
  // As wide as that of the focus, for which there is room.
  const { inputFocused } = useInputStyles(own);
  const isRefused = formState.isSubmitted && fieldState.invalid;

  function change(value: ValueOf<Input>) {
    field.onChange(value);
    onChange?.(value);
  }

  const Component = input as ComponentType<Record<string, unknown>>;
  return (
    <Component
      {...own}
      {...{ [typeof field.value === "boolean" ? "checked" : "value"]: field.value }}
      name={name}
      error={fieldState.error?.message}
      onChange={change}
      inputProps={{ ...inputProps, ref: field.ref }}
      inputContainerStyle={[inputContainerStyle, isRefused && [inputFocused, { borderColor: theme.error }]]}
    />
  );
}
