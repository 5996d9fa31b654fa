/*
 * A text field with the email keyboard, and the schema with which a form checks what was entered.
 */
import type { TFunction } from "i18next";
import { z } from "zod";
import { FieldIcon } from "#/components/foundation/FieldIcon";
import { FormInput } from "#/components/foundation/FormInput";
import type { InputProps } from "#/components/foundation/inputProps";

export type EmailInputProps = InputProps & {
  /** Shows a letter in front. */
  icon?: boolean;
};

/**
 * The caller's props are spread last, so a prepend or inputProps of their own takes the place of
 * the one given here.
 */
export const EmailInput = ({ icon = false, ...rest }: EmailInputProps) => (
  <FormInput prepend={icon && <FieldIcon name="sms" />} inputProps={{ inputMode: "email" }} {...rest} />
);

/** Blanks around the address don't count. */
export const emailInputSchema = (t: TFunction) =>
  z.string().refine((text) => z.email().safeParse(text.trim()).success, { error: t("ui.email_input.error") });
