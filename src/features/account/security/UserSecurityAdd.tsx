/*
 * Asks for a new PIN and passes it to `onSave`, closing only when that succeeds. The component
 * knows nothing of how the PIN is stored. Each way of closing empties the field, while a failed
 * save keeps the digits for another try.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { Form } from "#/components/foundation/Form";
import { succeeds } from "#/components/foundation/succeeds";
import { PinCodeInput } from "#/components/inputs/PinCodeInput";
import { Modal } from "#/components/overlays/Modal";
import { usePinCodeLength } from "#/core/hooks/usePinCodeLength";
import { showFailed } from "#/core/showOutcome";

interface UserSecurityAddProps {
  show: boolean;
  setShow: (show: boolean) => void;
  /** A false answer or a rejection keeps the dialog open; no answer at all counts as a success. */
  onSave: (pin: string) => unknown;
}

export function UserSecurityAdd({ show, setShow, onSave }: UserSecurityAddProps) {
  const { t } = useTranslation();
  const pinLength = usePinCodeLength();
  const [code, setCode] = useState("");

  // The state would outlive a dialog that is merely hidden, so the PIN is cleared here and isn't
  // waiting in the field at the next opening.
  function close() {
    setCode("");
    setShow(false);
  }

  // Returns whether the PIN was saved, so that the button row can tell a success from a failure.
  async function save() {
    // With a required length of 6, "1234" is refused here and `onSave` isn't called.
    if (code.length < pinLength) {
      // The lock would never take it, whoever set it.
      showFailed(t("ui.pin_code_input", { count: pinLength }));
      return false;
    }
    const isSaved = await succeeds(() => onSave(code));
    if (isSaved) close();
    return isSaved;
  }

  return (
    <Modal
      show={show}
      setShow={close}
      size="sm"
      title={t("feature_user.user_security_add.title")}
      subtitle={t("feature_user.user_security_add.subtitle")}
    >
      <Form id="user-usersecurityadd-form">
        <PinCodeInput id="user-usersecurityadd-code" name="code" value={code} onChange={setCode} />
        <CancelSaveDelete
          id="featureuser-usersecurityadd-cancelsavedelete"
          onCancel={close}
          onSave={save}
          feedback
          successMessage={t("feature_user.user_security_add.success")}
        />
      </Form>
    </Modal>
  );
}
