import { useEffect, useState } from "react";
import { useTranslation } from "react-i18next";
import { CancelConfirmation } from "./CancelConfirmation";
import { Dialog, type DialogProps } from "./Dialog";
import { escapeOnly } from "./escapeOnly";
import { UnclosableModal } from "./UnclosableModal";

export type ModalProps = DialogProps & {
  /** Called with false when the dialog closes itself. */
  setShow: (show: boolean) => void;
  /** Asks before the close button or the backdrop closes the dialog, with a question of its own if one is given. */
  cancelConfirmation?: boolean | string;
};

export function Modal({ setShow, cancelConfirmation = false, children, ...dialog }: ModalProps) {
  const { t } = useTranslation();
  const [isAsking, setIsAsking] = useState(false);
  const close = () => setShow(false);
  const dismiss = cancelConfirmation ? () => setIsAsking(true) : close;

  // The caller may close the dialog under an open question, which must not be waiting at the next opening.
  useEffect(() => {
    if (!dialog.show) setIsAsking(false);
  }, [dialog.show]);

  return (
    // The device's back button closes without a question; the Escape key is hit too easily for that.
    <Dialog {...dialog} onBack={escapeOnly(dismiss) ?? close} onDismiss={dismiss}>
      {children}
      {cancelConfirmation && (
        <CancelConfirmation
          show={isAsking}
          setShow={setIsAsking}
          title={cancelConfirmation === true ? t("ui.modal.cancel_confirmation") : cancelConfirmation}
          onConfirm={close}
        />
      )}
    </Dialog>
  );
}

Modal.Unclosable = UnclosableModal;
