import { useEffect } from "react";
import { BackHandler } from "react-native";

/** While there is something to close, the device's back button closes it in place of leaving the page. */
export function useBackRequest(close: (() => void) | undefined) {
  useEffect(() => {
    if (!close) return;
    const subscription = BackHandler.addEventListener("hardwareBackPress", () => {
      close();
      return true;
    });
    return () => subscription.remove();
  }, [close]);
}
