/*
 * Lets the user choose why a consultation is called off and hands the choice to the caller. One
 * state object holds both answers, and each input replaces its own field in a copy. Cancelling,
 * closing the modal and a successful confirmation all end in the same function, which hides the
 * dialog and restores the starting choice.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { Form } from "#/components/foundation/Form";
import { succeeds } from "#/components/foundation/succeeds";
import { TextAreaInput } from "#/components/foundation/TextAreaInput";
import { RadioButton } from "#/components/inputs/RadioButton";
import { Modal } from "#/components/overlays/Modal";

interface Cancellation {
  /**
   * These values are also the keys of the radio options below. The cast in `onChange` holds only
   * as long as both places list the same values.
   */
  option: "entered-in-error" | "cancelled";
  reason?: string;
}

interface Props {
  show: boolean;
  setShow: (show: boolean) => void;
  onConfirm: (cancellation: Cancellation) => unknown;
}

const PART = "ui-consultationlistitem-cancelconfirmation";
/**
 * Without a `reason`, so `onConfirm` gets it as undefined when nothing was typed.
 */
const NOTHING: Cancellation = { option: "entered-in-error" };

/** Asks why a consultation doesn't take place. */
export function ConsultationCancelDialog({ show, setShow, onConfirm }: Props) {
  const { t } = useTranslation();
  const [cancellation, setCancellation] = useState(NOTHING);

  // Takes no argument, so whatever value the modal hands to `setShow`, the dialog closes.
  function close() {
    setShow(false);
    setCancellation(NOTHING);
  }

  // If storing doesn't succeed, the dialog stays open with the option and text as entered, ready
  // to be confirmed again. The outcome is also returned to the button row that called it.
  async function confirm() {
    const isStored = await succeeds(() => onConfirm(cancellation));
    if (isStored) close();
    return isStored;
  }

  return (
    <Modal
      size="sm"
      show={show}
      setShow={close}
      title={t("ui.consultation_list_item.cancel_confirmation.title")}
    >
      <Form id={`${PART}-form`}>
        <RadioButton
          id={`${PART}-option`}
          label={t("ui.consultation_list_item.cancel_confirmation.option.label")}
          options={{
            "entered-in-error": t("ui.consultation_list_item.cancel_confirmation.option.error"),
            cancelled: t("ui.consultation_list_item.cancel_confirmation.option.other"),
          }}
          value={cancellation.option}
          onChange={(option) =>
            setCancellation({ ...cancellation, option: option as Cancellation["option"] })
          }
        />
        <TextAreaInput
          id={`${PART}-reason`}
          label={t("ui.consultation_list_item.cancel_confirmation.reason.label")}
          placeholder={t("ui.consultation_list_item.cancel_confirmation.reason.placeholder")}
          value={cancellation.reason}
          onChange={(reason) => setCancellation({ ...cancellation, reason })}
        />
        <CancelSaveDelete
          id={`${PART}-cancelsavedelete`}
          saveTitle={t("ui.consultation_list_item.cancel_confirmation.confirm")}
          onCancel={close}
          onSave={confirm}
        />
      </Form>
    </Modal>
  );
}
