import { type Control, type FieldValues, useWatch } from "react-hook-form";

/**
 * The names of a form's values that are of one type. The form library's own type for names also lists every
 * path inside the values, which has no end in a FHIR resource.
 */
export type ValueName<Values, Value = unknown> = {
  [Name in keyof Values & string]: Values[Name] extends Value ? Name : never;
}[keyof Values & string];

/** One value of a form as it stands; only its own changes redraw the caller. */
export function useFormValue<Values extends FieldValues, Valid, Name extends ValueName<Values>>(
  control: Control<Values, unknown, Valid>,
  name: Name,
): Values[Name] {
  return useWatch({ control: control as unknown as Control, name });
}
