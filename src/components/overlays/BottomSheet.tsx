/*
 * Shows its children in a container over a dimmed overlay in a separate window. A press beside the
 * container goes to onDismiss and the system's back request to onBack; neither hides the sheet by
 * itself, so the owner has to change show.
 */
import type { ReactNode } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { useInputStyles } from "#/components/foundation/inputStyles";
import { space } from "#/components/foundation/spacing";
import { useInsetsOrZero } from "#/components/foundation/useInsetsOrZero";
import { useKeyboardPadding } from "#/components/foundation/useKeyboardPadding";
import { Backdrop } from "./Backdrop";
import { ModalWindow } from "./ModalWindow";

interface BottomSheetProps {
  show: boolean;
  /** The dimmed page above the sheet was pressed. */
  onDismiss: () => void;
  /** The system asks to go back. */
  onBack?: () => void;
  label?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Where a field opens its choices on a small window. */
export function BottomSheet({ show, onDismiss, onBack, label, style, children }: BottomSheetProps) {
  const styles = useInputStyles();
  const insets = useInsetsOrZero();
  // The hook gets the overlay's layout through onLayout, and its padding goes on that same
  // overlay, which lifts the container. The lower inset is added inside the container instead.
  const { onLayout, paddingBottom } = useKeyboardPadding(show);
  return (
    <ModalWindow show={show} label={label} onRequestClose={onBack}>
      <View style={[styles.modalOverlay, { paddingTop: insets.top, paddingBottom }]} onLayout={onLayout}>
        <Backdrop onPress={onDismiss} />
        <View style={[styles.modalContainer, { paddingBottom: space.xl + insets.bottom }, style]}>
          {children}
        </View>
      </View>
    </ModalWindow>
  );
}
