/*
 * Asks in a dialog whether to finish without the entries it lists. Going back closes the dialog
 * and then leads to the entries; finishing is left entirely to the caller's callback.
 */
import { useTranslation } from "react-i18next";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { Form } from "#/components/foundation/Form";
import { Typography } from "#/components/foundation/Typography";
import { Modal } from "#/components/overlays/Modal";

interface Props {
  show: boolean;
  onClose: () => void;
  /** How the user knows what wasn't saved. */
  names: readonly string[];
  /** Leads to where they can be saved. */
  onGoBack: () => void;
  /**
   * Called without onClose, unlike going back, so whoever passes it also sees to closing the
   * dialog.
   */
  onFinish: () => unknown;
}

/** Tells what would be missing from a consultation that is finished now. */
export function UnsavedQuestion({ show, onClose, names, onGoBack, onFinish }: Props) {
  const { t } = useTranslation();

  // Closes first, so the dialog is already told to go when onGoBack opens something else.
  function goBack() {
    onClose();
    onGoBack();
  }

  // The names serve as React keys below, so the caller has to pass each name once.
  return (
    <Modal
      size="sm"
      show={show}
      setShow={onClose}
      title={t("ui.consultation_list_item.unsaved.title")}
      subtitle={t("ui.consultation_list_item.unsaved.explanation")}
    >
      <Form id="ui-consultationlistitem-unsaved">
        {names.map((name) => (
          <Typography key={name}>{`• ${name}`}</Typography>
        ))}
        <CancelSaveDelete
          id="ui-consultationlistitem-unsaved-cancelsavedelete"
          cancelTitle={t("ui.consultation_list_item.unsaved.go_back")}
          cancelColor="secondary"
          saveTitle={t("ui.consultation_list_item.unsaved.finish")}
          saveColor="warning"
          onCancel={goBack}
          onSave={onFinish}
        />
      </Form>
    </Modal>
  );
}
