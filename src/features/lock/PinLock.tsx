import { type PropsWithChildren, useEffect, useRef, useState } from "react";
import { useTranslation } from "react-i18next";
import { AppState } from "react-native";
import { Covered } from "#/components/overlays/Covered";
import { useValue } from "#/core/hooks/useValue";
import { general$ } from "#/core/stores";
import { PageGate } from "#/features/PageGate";
import { isBackFromErrand } from "#/platform/errands";
import { PinScreen } from "./PinScreen";
import { usePinSet } from "./usePinSet";

/**
 * "closed" until the first PIN: no page is drawn yet. On each return to the application the pages are "covered", with
 * all that was typed in them and in their dialogs.
 */
type Lock = "closed" | "covered" | "open";

/** Keeps its pages behind the user's PIN on entering and on each return to the application. */
export function PinLock({ children }: PropsWithChildren) {
  const { t } = useTranslation();
  const profile = useValue(general$.userProfile);
  const isPinSet = usePinSet();
  const [lock, setLock] = useState<Lock>(isPinSet ? "closed" : "open");
  const [userId, setUserId] = useState(profile?.id);
  const appState = useRef(AppState.currentState);

  useEffect(() => {
    const subscription = AppState.addEventListener("change", (state) => {
      const isReturn = state === "active" && appState.current !== "active";
      appState.current = state;
      if (isReturn && !isBackFromErrand()) setLock((before) => (before === "closed" ? before : "covered"));
    });
    return () => subscription.remove();
  }, []);

  // On a slow device the stored session can come back after the pages were drawn.
  if (userId !== profile?.id) {
    setUserId(profile?.id);
    setLock(isPinSet ? "closed" : "open");
  }
  // A PIN set later locks from the next return on, not at once.
  if (lock !== "open" && !isPinSet) setLock("open");

  const pinScreen = <PinScreen onUnlock={() => setLock("open")} />;
  return (
    <PageGate isOpen={lock !== "closed"} instead={pinScreen}>
      <Covered isCovered={lock === "covered"} cover={pinScreen} label={t("feature_user.pin_lock.title")}>
        {children}
      </Covered>
    </PageGate>
  );
}
