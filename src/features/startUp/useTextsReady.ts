import { useSyncExternalStore } from "react";
import { i18n } from "#/i18n/i18n";

function subscribe(listener: () => void) {
  i18n.on("languageChanged", listener);
  return () => i18n.off("languageChanged", listener);
}

/** Whether the texts of any language have arrived; before that screens would show bare keys. */
export const useTextsReady = (): boolean => useSyncExternalStore(subscribe, () => Boolean(i18n.language));
