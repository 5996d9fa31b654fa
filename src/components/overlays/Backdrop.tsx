import { Pressable, StyleSheet } from "react-native";

export interface BackdropProps {
  id?: string;
  onPress?: () => void;
}

/** Fills its parent behind a dialog's card and takes the presses beside it. Keyboard and screen reader close by other means. */
export function Backdrop({ id, onPress }: BackdropProps) {
  return (
    <Pressable
      id={id}
      testID={id}
      accessible={false}
      focusable={false}
      importantForAccessibility="no"
      onPress={onPress}
      style={StyleSheet.absoluteFill}
    />
  );
}
