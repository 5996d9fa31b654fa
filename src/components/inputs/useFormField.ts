import { type Control, type FieldPath, type FieldValues, useController } from "react-hook-form";

/** What an input of the kit takes from a form's field. */
export function useFormField<Values extends FieldValues, Name extends FieldPath<Values>, Valid>(
  control: Control<Values, unknown, Valid>,
  name: Name,
) {
  const { field, fieldState } = useController({ control, name });
  return { value: field.value, onChange: field.onChange, error: fieldState.error?.message };
}
