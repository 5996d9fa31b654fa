import { useContext } from "react";
import { type EdgeInsets, SafeAreaInsetsContext } from "react-native-safe-area-context";

const NO_INSETS: EdgeInsets = { top: 0, right: 0, bottom: 0, left: 0 };

/** The room that the system's bars take at the screen's edges. */
export const useInsetsOrZero = () => useContext(SafeAreaInsetsContext) ?? NO_INSETS;
