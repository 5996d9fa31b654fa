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
  /** Counted at once: the next press may come before anything has been drawn anew. */
  const saves = useRef(0);
  const [submissions, setSubmissions] = useState(0);
  const [isHeld, setIsHeld] = useState(false);
  const [isLate, setIsLate] = useState(false);
  const openedAt = useRef(0);
  const isSaving = show && isHeld;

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

  const hold = useCallback((isWhole: boolean) => {
    const count = (change: number) => {
      saves.current += change;
      setIsHeld(saves.current > 0);
      if (isWhole) setSubmissions((others) => others + change);
    };
    count(1);
    return () => count(-1);
  }, []);

  useEffect(() => (isSavingOutside ? hold(true) : undefined), [isSavingOutside]);

  /** The way out, where there is one. */
  function unlessHeld(leave: () => void) {
    if (!isSaving) return () => saves.current === 0 && leave();
    if (!isLate) return undefined;
    return () => {
      stopWaiting(openedAt.current);
      leave();
      // In place of what the content says of its failed save.
      setTimeout(() => Toast.show({ type: "info", text1: t("ui.modal.unanswered") }));
    };
  }

  return { hold, isSubmitted: submissions > 0, isLate, unlessHeld };
}
