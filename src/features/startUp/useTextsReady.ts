import { useEffect, useSyncExternalStore } from "react";
import { useValue } from "#/core/hooks/useValue";
import { general$ } from "#/core/stores";
import { bridgeWith, i18n, textsInUse } from "#/i18n/i18n";

const RETRY_PAUSE = 30_000;
/** Texts that the device has are here long before. */
const BRIDGE_DELAY = 3_000;

function subscribe(listener: () => void) {
  i18n.on("languageChanged", listener);
  return () => i18n.off("languageChanged", listener);
}

const languageInUse = () => i18n.language;

/**
 * Which texts there are. Goes on asking for those of the user's language, which a bad connection can keep away:
 * who is signed in then reads the language last used.
 */
export function useTextsReady(isAuthenticated: boolean) {
  const ready = useSyncExternalStore(subscribe, textsInUse);
  const language = useSyncExternalStore(subscribe, languageInUse);
  const wanted = useValue(general$.userSettings.language);
  const isWaiting = ready !== "all" || (wanted !== undefined && wanted !== language);

  useEffect(() => {
    if (!isWaiting) return;
    const load = () => i18n.changeLanguage(wanted).catch(() => {});
    const retry = setInterval(load, RETRY_PAUSE);
    return () => clearInterval(retry);
  }, [isWaiting, wanted]);

  useEffect(() => {
    if (ready === "all") {
      general$.userSettings.readableLanguage.set(language);
      return;
    }
    const readable = general$.userSettings.readableLanguage.get();
    if (!isAuthenticated || !readable || readable === wanted) return;
    const bridge = setTimeout(() => bridgeWith(readable).catch(() => {}), BRIDGE_DELAY);
    return () => clearTimeout(bridge);
  }, [ready, language, isAuthenticated, wanted]);

  return ready;
}
