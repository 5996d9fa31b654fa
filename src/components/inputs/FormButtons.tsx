import { type Control, type FieldValues, useFormState } from "react-hook-form";
import { CancelSaveDelete, type CancelSaveDeleteProps } from "#/components/foundation/CancelSaveDelete";

type FormButtonsProps<Values extends FieldValues, Valid> = Pick<CancelSaveDeleteProps, "id" | "onCancel"> & {
  control: Control<Values, unknown, Valid>;
  /** Left out while something else stands against it. */
  onSave?: () => unknown;
};

/** Cancel, and save once the form was changed and is filled in without a fault. */
export function FormButtons<Values extends FieldValues, Valid>({
  control,
  onSave,
  ...buttons
}: FormButtonsProps<Values, Valid>) {
  const { isValid, isDirty } = useFormState({ control });
  return <CancelSaveDelete {...buttons} onSave={isValid && isDirty ? onSave : undefined} />;
}
