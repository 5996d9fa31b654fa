import { type ReactNode, useState } from "react";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { Form } from "#/components/foundation/Form";
import { Modal } from "#/components/overlays/Modal";

export interface DialogProps {
  show: boolean;
  setShow: (show: boolean) => void;
}

interface ChoiceFormProps<Choice> {
  /** Root of the ids of form and buttons. */
  id: string;
  /** Nothing chosen yet. */
  none: Choice;
  /** Draws the picker. */
  children: (picker: { value: Choice; onChange: (choice: Choice) => void }) => ReactNode;
  /** Tells whether all was stored; what isn't, stays chosen, and `keep` narrows that on the way. */
  onSave: (choice: Choice, keep: (rest: Choice) => void) => Promise<boolean>;
  successMessage: string;
}

/** Chooses what a department gets, and closes once that is stored. */
export function ChoiceDialog<Choice extends string | string[]>({
  show,
  setShow,
  title,
  ...form
}: ChoiceFormProps<Choice> & DialogProps & { title: string }) {
  return (
    <Modal fullScreen show={show} setShow={setShow} title={title}>
      <ChoiceForm {...form} onClose={() => setShow(false)} />
    </Modal>
  );
}

function ChoiceForm<Choice extends string | string[]>({
  id,
  none,
  children,
  onSave,
  successMessage,
  onClose,
}: ChoiceFormProps<Choice> & { onClose: () => void }) {
  const [choice, setChoice] = useState(none);

  async function save() {
    const isSaved = await onSave(choice, setChoice);
    if (isSaved) onClose();
    return isSaved;
  }

  return (
    <Form id={`${id}-form`}>
      {children({ value: choice, onChange: setChoice })}
      <CancelSaveDelete
        feedback
        id={`${id}-cancelsavedelete`}
        successMessage={successMessage}
        onCancel={onClose}
        onSave={choice.length > 0 ? save : undefined}
      />
    </Form>
  );
}
