import type { ReactNode } from "react";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { Form } from "#/components/foundation/Form";
import { Modal } from "#/components/overlays/Modal";
import { RuleError } from "./RuleError";

interface DecisionModalProps {
  /** Root of the ids of the dialog's parts. */
  id: string;
  show: boolean;
  title?: string;
  subtitle?: string;
  /** What `useDecisionForm` gives. */
  form: { error?: string; close: () => void; save: () => Promise<void> };
  children: ReactNode;
}

/** A dialog for one decision about a claim. */
export const DecisionModal = ({ id, form, children, ...dialog }: DecisionModalProps) => (
  <Modal {...dialog} setShow={form.close}>
    <Form id={`${id}-form`}>
      {children}
      <RuleError id={`${id}-error`} error={form.error} />
      <CancelSaveDelete id={`${id}-cancelsavedelete`} onCancel={form.close} onSave={form.save} />
    </Form>
  </Modal>
);
