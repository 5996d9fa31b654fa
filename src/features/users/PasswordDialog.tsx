/*
 * Runs a change of password from entry to result, with ids and texts supplied by the caller. The
 * entries are checked at each change and again on saving; then onSave decides. Success shows a
 * message, empties the form and closes, while a failure shows an error and keeps the dialog open.
 */
import { zodResolver } from "@hookform/resolvers/zod";
import type { TFunction } from "i18next";
import { useForm } from "react-hook-form";
import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import { z } from "zod";
import { Form } from "#/components/foundation/Form";
import { succeeds } from "#/components/foundation/succeeds";
import { FormButtons } from "#/components/inputs/FormButtons";
import { FormField } from "#/components/inputs/FormField";
import { PasswordInput } from "#/components/inputs/PasswordInput";
import { passwordInputSchema } from "#/components/inputs/passwordInputSchema";
import { Modal } from "#/components/overlays/Modal";

export interface PasswordChange {
  oldPassword: string;
  password: string;
  confirmPassword: string;
}

interface PasswordField {
  id: string;
  label: string;
  placeholder?: string;
}

interface PasswordDialogProps {
  show: boolean;
  setShow: (show: boolean) => void;
  fullScreen?: boolean;
  formId: string;
  actionsId: string;
  /**
   * Keyed by the fields of PasswordChange, so the compiler asks for a label and an id for each of
   * the three.
   */
  fields: Record<keyof PasswordChange, PasswordField>;
  /** Under a confirmation that differs. */
  mismatch: string;
  success: string;
  /** Whether the password is changed now. */
  onSave: (change: PasswordChange) => Promise<boolean>;
}

/**
 * Both the first state of the form and what reset goes back to.
 */
const NO_CHANGE: PasswordChange = { oldPassword: "", password: "", confirmPassword: "" };

/**
 * The message for a mismatch is attached to confirmPassword, so it appears under that field and
 * not on the form as a whole.
 */
const passwordChangeSchema = (t: TFunction, mismatch: string) =>
  z
    .object({
      oldPassword: passwordInputSchema(t),
      password: passwordInputSchema(t),
      confirmPassword: passwordInputSchema(t),
    })
    .refine(({ password, confirmPassword }) => password === confirmPassword, {
      path: ["confirmPassword"],
      error: mismatch,
      // By default Zod leaves out a refinement after an issue it can't continue from. This runs
      // the comparison regardless, so "abc" against "abd" is reported together with whatever is
      // wrong elsewhere.
      when: () => true,
    });

/** Asks for the old password and, twice, for a new one. */
export function PasswordDialog({ fields, formId, actionsId, onSave, ...dialog }: PasswordDialogProps) {
  const { t } = useTranslation();
  const { show, setShow, fullScreen, mismatch, success } = dialog;
  const { control, handleSubmit, reset } = useForm({
    defaultValues: NO_CHANGE,
    resolver: zodResolver(passwordChangeSchema(t, mismatch)),
    mode: "onChange",
  });

  // Serves cancelling, the modal's own closing and a successful save. Whatever the modal passes,
  // this closes, and no password stays behind in the fields.
  function close() {
    reset();
    setShow(false);
  }

  async function save(change: PasswordChange) {
    // Turns a rejection into a plain no, so both kinds of failure end in the same error message.
    const isChanged = await succeeds(() => onSave(change));
    if (isChanged) {
      Toast.show({ type: "success", text1: success });
      close();
    } else {
      // No reset here: the user can correct the old password without typing the new one again.
      Toast.show({ type: "error", text1: t("feature_user.facility_user_detail.change_password.error") });
    }
  }

  // The modal gets close instead of setShow, so that dismissing it empties the form too.
  return (
    <Modal show={show} setShow={close} fullScreen={fullScreen} title={t("change_password")}>
      <Form id={formId}>
        <FormField control={control} name="oldPassword" input={PasswordInput} {...fields.oldPassword} />
        <FormField control={control} name="password" input={PasswordInput} {...fields.password} />
        <FormField
          control={control}
          name="confirmPassword"
          input={PasswordInput}
          {...fields.confirmPassword}
        />
        <FormButtons control={control} id={actionsId} onCancel={close} onSave={handleSubmit(save)} />
      </Form>
    </Modal>
  );
}
