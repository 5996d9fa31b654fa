import { type Control, type FieldValues, useFormState } from "react-hook-form";
import { Button, type ButtonProps } from "#/components/foundation/Button";

type SubmitButtonProps<Values extends FieldValues, Valid> = Pick<
  ButtonProps,
  "id" | "title" | "loading" | "onPress"
> & {
  control: Control<Values, unknown, Valid>;
};

/** Can be pressed once the form is filled in without a fault. */
export function SubmitButton<Values extends FieldValues, Valid>({
  control,
  ...button
}: SubmitButtonProps<Values, Valid>) {
  const { isValid, isDirty } = useFormState({ control });
  return <Button size="lg" color="secondary" disabled={!isValid || !isDirty} {...button} />;
}
