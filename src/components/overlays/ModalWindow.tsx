import type { ReactNode } from "react";
import { Modal } from "react-native";
import { useWindowShown } from "./concealment";
import { ToastOverDialog } from "./ToastOverDialog";

export interface ModalWindowProps {
  show?: boolean;
  /** The system's back request, in a browser the Escape key. It reaches only the window on top. */
  onRequestClose?: () => void;
  /** The accessible name. */
  label?: string;
  children?: ReactNode;
}

/** A transparent window over everything else. */
export function ModalWindow({ show = false, onRequestClose, label, children }: ModalWindowProps): ReactNode {
  const isShown = useWindowShown(show);
  return (
    <Modal
      visible={isShown}
      transparent
      animationType="fade"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={onRequestClose}
      aria-label={label}
    >
      {children}
      <ToastOverDialog />
    </Modal>
  );
}
