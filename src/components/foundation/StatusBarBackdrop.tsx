import { View } from "react-native";
import { useInsetsOrZero } from "./useInsetsOrZero";

/** Colours the area behind the system's status bar. */
export function StatusBarBackdrop({ color }: { color: string }) {
  const { top } = useInsetsOrZero();
  return <View style={{ height: top, backgroundColor: color }} />;
}
