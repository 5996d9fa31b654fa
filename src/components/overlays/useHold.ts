import { useCallback, useEffect, useRef, useState } from "react";
import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import { stopWaiting } from "#/components/foundation/succeeds";

const PATIENCE = 60_000;

/**
 * Keeps a dialog open until what is being saved in it has been answered. After a minute the user may leave, and is
 * told that it may have been stored.
 */
export function useHold(show: boolean, isSavingOutside: boolean) {
  const { t } = useTranslation();
  const [saves, setSaves] = useState(0);
  const [isLate, setIsLate] = useState(false);
  const openedAt = useRef(0);
  const isSaving = show && (isSavingOutside || saves > 0);

  useEffect(() => {
    if (show) openedAt.current = Date.now();
  }, [show]);

  useEffect(() => {
    if (!isSaving) return;
    const timer = setTimeout(() => setIsLate(true), PATIENCE);
    return () => {
      clearTimeout(timer);
      setIsLate(false);
    };
  }, [isSaving]);

  const hold = useCallback(() => {
    setSaves((count) => count + 1);
    return () => setSaves((count) => count - 1);
  }, []);

  /** The way out, where there is one. */
  function unlessHeld(leave: () => void) {
    if (!isSaving) return leave;
    if (!isLate) return undefined;
    return () => {
      stopWaiting(openedAt.current);
      leave();
      // In place of what the content says of its failed save.
      setTimeout(() => Toast.show({ type: "info", text1: t("ui.modal.unanswered") }));
    };
  }

  return { hold, isLate, unlessHeld };
}
