/*
 * Gives a mounted field the texts that the queue holds for it, once on mounting and again whenever
 * the queue changes. The same queue subscription keeps the returned flag up to date.
 */
import { useEffect, useSyncExternalStore } from "react";
import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import { useLatest } from "#/components/foundation/useLatest";
import { consumeDictation, pendingDictationFor, pendingDictations$ } from "#/core/dictationQueue";
import type { TranscriptProps } from "./Transcript";

/** Hands the field what was transcribed since it was dictated; tells whether more is waiting. */
export function useWaitingDictation(fieldId: string | undefined, host: TranscriptProps): boolean {
  const { t } = useTranslation();
  const latest = useLatest({ host, t });

  useEffect(() => {
    if (!fieldId) return;
    let isTaking = false;

    // Empties the queue for this field before touching the host, so two waiting texts cause two
    // `onAdd` calls but a single save and a single message.
    function takeTexts(key: string) {
      // Taking a text changes the queue, which calls back here.
      if (isTaking) return;
      isTaking = true;
      const texts: string[] = [];
      for (let text = consumeDictation(key); text; text = consumeDictation(key)) texts.push(text);
      isTaking = false;
      if (texts.length === 0) return;

      const { host, t } = latest.current;
      for (const text of texts) host.onAdd(text);
      host.onSave();
      Toast.show({ type: "success", text1: t("ui.transcript.recovered") });
    }

    // Takes what arrived before the field was mounted, which no later change would announce.
    takeTexts(fieldId);
    return pendingDictations$.onChange(() => takeTexts(fieldId));
  }, [fieldId, latest]);

  const isWaiting = () => fieldId !== undefined && pendingDictationFor(fieldId);
  return useSyncExternalStore(pendingDictations$.onChange, isWaiting, isWaiting);
}
