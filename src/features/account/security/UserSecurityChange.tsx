/*
 * Draws a dialog with two PIN fields, one for the code and one for its confirmation. Both values
 * are held here and are cleared together when the dialog closes. Whether it is visible is up to
 * the parent, through `show` and `setShow`.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { Form } from "#/components/foundation/Form";
import { space } from "#/components/foundation/spacing";
import { PinCodeInput } from "#/components/inputs/PinCodeInput";
import { Modal } from "#/components/overlays/Modal";

interface UserSecurityChangeProps {
  show: boolean;
  setShow: (show: boolean) => void;
}

export function UserSecurityChange({ show, setShow }: UserSecurityChangeProps) {
  const { t } = useTranslation();
  const [code, setCode] = useState("");
  // Separate from `code`, so typing in one field leaves the other untouched.
  const [confirmCode, setConfirmCode] = useState("");

  // Empties both fields before hiding. A parent that keeps this component mounted and only
  // switches `show` would otherwise find the old digits at the next opening.
  function close() {
    setCode("");
    setConfirmCode("");
    setShow(false);
  }

  // The modal gets `close` in place of `setShow`, so dismissing it clears the fields as well.
  return (
    <Modal
      show={show}
      setShow={close}
      title={t("feature_user.user_security_change.title")}
      subtitle={t("feature_user.user_security_change.subtitle")}
    >
      <Form id="user-usersecuritychange-form">
        <PinCodeInput id="user-usersecuritychange-form-code" name="code" value={code} onChange={setCode} />
        <PinCodeInput
          id="user-usersecuritychange-form-confirmcode"
          name="confirmCode"
          value={confirmCode}
          onChange={setConfirmCode}
        />
        <View style={styles.buttons}>
          <Button
            id="user-usersecuritychange-cancel"
            type="outline"
            color="warning"
            title={t("feature_user.user_security_change.cancel")}
            onPress={close}
            containerStyle={styles.button}
          />
          <Button
            id="user-usersecuritychange-save"
            type="outline"
            color="secondary"
            title={t("feature_user.user_security_change.save")}
            onPress={close}
            containerStyle={styles.button}
          />
        </View>
      </Form>
    </Modal>
  );
}

/**
 * The equal `flex` gives both buttons the same width, however long their translated titles are.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: "row", gap: space.md, marginTop: space.md },
  button: { flex: 1 },
});
