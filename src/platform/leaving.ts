import { AppState } from "react-native";

/** Calls back while there is still time to store something: the application may be ended in the background. */
export function onLeaving(callback: () => void) {
  AppState.addEventListener("change", (state) => {
    if (state !== "active") callback();
  });
}
