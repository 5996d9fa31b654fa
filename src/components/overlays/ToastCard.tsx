import { StyleSheet } from "react-native";
import { BaseToast, type BaseToastProps } from "react-native-toast-message";
import { space } from "#/components/foundation/spacing";

const EDGES = {
  success: "#69C779",
  error: "#FE6301",
  info: "#87CEFA",
} as const;

export type ToastType = keyof typeof EDGES;

export type ToastCardProps = Pick<BaseToastProps, "text1" | "text2" | "onPress"> & {
  type: ToastType;
  /** Waits outside the screen, where keyboard and screen reader must not find it either. */
  isAway?: boolean;
};

/** One short message, as high as its text needs. */
export function ToastCard({ type, isAway = false, ...message }: ToastCardProps) {
  return (
    <BaseToast
      {...message}
      text1NumberOfLines={0}
      text2NumberOfLines={0}
      text1Style={styles.firstLine}
      text2Style={styles.secondLine}
      style={[styles.card, { borderLeftColor: EDGES[type] }]}
      contentContainerStyle={styles.content}
      touchableContainerProps={{ role: "alert", focusable: !isAway, "aria-hidden": isAway }}
    />
  );
}

const styles = StyleSheet.create({
  card: {
    height: "auto",
    minHeight: 60,
    maxWidth: "92%",
    // White on a white page.
    boxShadow: "0 2px 12px rgba(0, 0, 0, 0.25)",
  },
  content: { paddingVertical: space.md },
  firstLine: { fontFamily: "REGULAR", fontSize: 16, fontWeight: "normal" },
  secondLine: { fontFamily: "REGULAR", fontSize: 14 },
});
