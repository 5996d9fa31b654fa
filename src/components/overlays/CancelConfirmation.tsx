import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { Form } from "#/components/foundation/Form";
import { succeeds } from "#/components/foundation/succeeds";
import { Dialog, type DialogProps } from "./Dialog";

interface CancelConfirmationProps {
  show?: boolean;
  setShow: (show: boolean) => void;
  /** The question. */
  title: string;
  onConfirm: () => unknown;
  /** Where the question itself is about cancelling, "cancel" would say both yes and no. */
  closeTitle?: string;
  /** What is confirmed, where the question doesn't say it. */
  confirmTitle?: string;
  size?: DialogProps["size"];
  children?: ReactNode;
}

/** Asks yes or no; closes once the confirmed action has succeeded. */
export function CancelConfirmation({
  show,
  setShow,
  title,
  onConfirm,
  closeTitle,
  confirmTitle,
  size = "sm",
  children,
}: CancelConfirmationProps) {
  const { t } = useTranslation();
  const close = () => setShow(false);

  async function confirm() {
    if (await succeeds(onConfirm)) close();
  }

  return (
    <Dialog show={show} title={title} size={size} onDismiss={close} onBack={close}>
      <Form id="ui-cancelconfirmation-form">
        {children}
        <CancelSaveDelete
          id="ui-cancelconfirmation-cancelsavedelete"
          cancelTitle={closeTitle}
          saveTitle={confirmTitle ?? t("confirm")}
          onCancel={close}
          onSave={confirm}
        />
      </Form>
    </Dialog>
  );
}
