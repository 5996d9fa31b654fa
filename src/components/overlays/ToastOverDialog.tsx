import { StyleSheet, View } from "react-native";
import { useValue } from "#/core/hooks/useValue";
import { shownToast$ } from "./shownToast";
import { ToastCard } from "./ToastCard";

/** Repeats the current message in a dialog's window, which covers the host. */
export function ToastOverDialog() {
  const message = useValue(shownToast$.message);
  if (!message) return null;
  return (
    <View style={styles.place}>
      <ToastCard {...message} />
    </View>
  );
}

const styles = StyleSheet.create({
  place: {
    position: "absolute",
    top: 50,
    left: 0,
    right: 0,
    alignItems: "center",
    pointerEvents: "box-none",
  },
});
