/*
 * Fills the shared password dialog with the ids and translated texts for a member of staff. It has
 * no state of its own: visibility and saving pass straight through to the dialog, which checks the
 * entries, calls onSave and reports the result.
 */
import { useTranslation } from "react-i18next";
import { type PasswordChange, PasswordDialog } from "./PasswordDialog";

interface ChangePasswordProps {
  /**
   * Held by the caller; the dialog only asks for a change through setShow.
   */
  show: boolean;
  setShow: (show: boolean) => void;
  /**
   * True makes the dialog report success and close. False leaves it open with its entries.
   */
  onSave: (change: PasswordChange) => Promise<boolean>;
}

/** Changes the password of a member of staff. */
export function ChangePassword(props: ChangePasswordProps) {
  const { t } = useTranslation();
  // The props are spread first, so the fixed values below win over any of the same name.
  return (
    <PasswordDialog
      {...props}
      fullScreen
      formId="featureuser-facilityuserdetail-changepassword-form"
      actionsId="featureuser-facilityuserdetail-changepassword-cancelsavedelete"
      mismatch={t("feature_user.facility_user_detail.change_password.confirm_password.error")}
      success={t("feature_user.facility_user_detail.change_password.success")}
      fields={{
        oldPassword: {
          id: "featureuser-facilityuserdetail-changepassword-oldpassword",
          label: t("feature_user.facility_user_detail.change_password.old_password.label"),
          placeholder: t("feature_user.facility_user_detail.change_password.old_password.placeholder"),
        },
        password: {
          id: "featureuser-facilityuserdetail-changepassword-password",
          label: t("feature_user.facility_user_detail.change_password.password.label"),
          placeholder: t("feature_user.facility_user_detail.change_password.password.placeholder"),
        },
        confirmPassword: {
          id: "featureuser-facilityuserdetail-changepassword-confirmpassword",
          label: t("feature_user.facility_user_detail.change_password.confirm_password.label"),
          placeholder: t("feature_user.facility_user_detail.change_password.confirm_password.placeholder"),
        },
      }}
    />
  );
}
