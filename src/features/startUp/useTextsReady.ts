import { useEffect, useSyncExternalStore } from "react";
import { useValue } from "#/core/hooks/useValue";
import { general$ } from "#/core/stores";
import { defaultNS, i18n } from "#/i18n/i18n";

const RETRY_PAUSE = 30_000;

function subscribe(listener: () => void) {
  i18n.on("languageChanged", listener);
  return () => i18n.off("languageChanged", listener);
}

/** The engine names a language from its start on, long before a slow connection has brought its texts. */
const languageInUse = () => (i18n.hasResourceBundle(i18n.language, defaultNS) ? i18n.language : undefined);

/**
 * Whether the texts of any language have arrived; before that screens would show bare keys. Goes on asking
 * for those of the user's language, which a bad connection can keep away.
 */
export function useTextsReady(): boolean {
  const inUse = useSyncExternalStore(subscribe, languageInUse);
  const wanted = useValue(general$.userSettings.language);
  const isWaiting = !inUse || (wanted !== undefined && wanted !== inUse);

  useEffect(() => {
    if (!isWaiting) return;
    const load = () => i18n.changeLanguage(wanted).catch(() => {});
    const retry = setInterval(load, RETRY_PAUSE);
    return () => clearInterval(retry);
  }, [isWaiting, wanted]);

  return inUse !== undefined;
}
