/*
 * A text field that hides its content until the user presses the eye behind it. Whether it is
 * masked is kept here and starts anew with each mount.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { FieldIcon } from "#/components/foundation/FieldIcon";
import { FormInput } from "#/components/foundation/FormInput";
import type { InputProps } from "#/components/foundation/inputProps";
import { SmallPressable } from "#/components/foundation/SmallPressable";
import { iconLabel } from "#/icons/iconLabel";

type PasswordInputProps = InputProps & {
  /** Shows a lock in front. */
  icon?: boolean;
};

/**
 * The caller's inputProps are merged over the masking, whereas a prepend or append from the caller
 * replaces the one given here.
 */
export function PasswordInput({ icon = false, inputProps, ...rest }: PasswordInputProps) {
  const { t } = useTranslation();
  const [isMasked, setIsMasked] = useState(true);
  // The icon stands for what a press will do: the open eye while the text is masked.
  const eye = isMasked ? "eye" : "eye-slash";
  return (
    <FormInput
      prepend={icon && <FieldIcon name="password" />}
      append={
        <SmallPressable
          testID="toggle-button"
          role="button"
          aria-label={iconLabel(t, eye)}
          hitSlop={10}
          onPress={() => setIsMasked(!isMasked)}
        >
          <FieldIcon name={eye} />
        </SmallPressable>
      }
      {...rest}
      inputProps={{ secureTextEntry: isMasked, ...inputProps }}
    />
  );
}
