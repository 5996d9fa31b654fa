/*
 * Fits PasswordDialog to a user who enters the old password too: it supplies ids, labels and
 * messages and sends the old and the new password to changePassword.
 */
import { useTranslation } from "react-i18next";
import { useClient } from "#/core/ClientProvider";
import { PasswordDialog } from "../PasswordDialog";

interface OwnPasswordProps {
  /**
   * The parent owns the open state; both props go on to the dialog unchanged.
   */
  show: boolean;
  setShow: (show: boolean) => void;
}

/** Changes the signed-in user's own password, which needs a connection. */
export function OwnPassword(props: OwnPasswordProps) {
  const { t } = useTranslation();
  // Its awaited result is reduced to true or false for the dialog, so a falsy one counts as not
  // saved.
  const { changePassword } = useClient();
  return (
    <PasswordDialog
      {...props}
      formId="user-credential-changepassword-form"
      actionsId="user-credential-changepassword-cancelsave"
      mismatch={t("auth.reset_password.error")}
      success={t("auth.reset_password.success")}
      fields={{
        oldPassword: { id: "user-credential-currentpassword", label: t("current_password") },
        password: { id: "user-credential-newpassword", label: t("new_password") },
        confirmPassword: { id: "user-credential-confirmpassword", label: t("confirm_password") },
      }}
      onSave={async ({ oldPassword, password }) => Boolean(await changePassword({ oldPassword, password }))}
    />
  );
}
