import { useEffect, useSyncExternalStore } from "react";
import { general$ } from "#/core/stores";
import { defaultNS, i18n } from "#/i18n/i18n";

const RETRY_PAUSE = 30_000;

/** The engine names a language from its start on, long before a slow connection has brought its texts. */
const hasTexts = () => i18n.hasResourceBundle(i18n.language, defaultNS);

function subscribe(listener: () => void) {
  i18n.on("languageChanged", listener);
  return () => i18n.off("languageChanged", listener);
}

/** Whether the texts of any language have arrived; before that screens would show bare keys. */
export function useTextsReady(): boolean {
  const areReady = useSyncExternalStore(subscribe, hasTexts);

  useEffect(() => {
    if (areReady) return;
    const load = () => i18n.changeLanguage(general$.userSettings.language.get()).catch(() => {});
    const retry = setInterval(load, RETRY_PAUSE);
    return () => clearInterval(retry);
  }, [areReady]);

  return areReady;
}
