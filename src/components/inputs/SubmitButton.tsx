/*
 * Ties a button to a form's state: it is enabled while the form is valid and differs from its
 * default values. The Enter key follows the same condition.
 */
import { type Control, type FieldValues, useFormState } from "react-hook-form";
import { Button, type ButtonProps } from "#/components/foundation/Button";
import { useSubmitOnEnter } from "#/components/foundation/submission";

type SubmitButtonProps<Values extends FieldValues, Valid> = Pick<
  ButtonProps,
  "id" | "title" | "loading" | "size"
> & {
  onPress: () => void;
  control: Control<Values, unknown, Valid>;
};

/** Can be pressed once the form is filled in without a fault. */
export function SubmitButton<Values extends FieldValues, Valid>({
  control,
  ...button
}: SubmitButtonProps<Values, Valid>) {
  const { isValid, isDirty } = useFormState({ control });
  const isReady = isValid && isDirty;
  // While loading, Enter gets no handler, so it can't send the form a second time.
  useSubmitOnEnter(isReady && !button.loading ? button.onPress : undefined);
  return <Button size="lg" color="secondary" disabled={!isReady} {...button} />;
}
