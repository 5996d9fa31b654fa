import { type PropsWithChildren, useEffect, useRef, useState } from "react";
import { AppState } from "react-native";
import { useValue } from "#/core/hooks/useValue";
import { general$ } from "#/core/stores";
import { PageGate } from "#/features/PageGate";
import { PinScreen } from "./PinScreen";
import { usePinSet } from "./usePinSet";

/** Closes its pages behind the user's PIN on entering and on each return to the application. */
export function PinLock({ children }: PropsWithChildren) {
  const profile = useValue(general$.userProfile);
  const isPinSet = usePinSet();
  const [isLocked, setIsLocked] = useState(isPinSet);
  const [userId, setUserId] = useState(profile?.id);
  const appState = useRef(AppState.currentState);

  useEffect(() => {
    const subscription = AppState.addEventListener("change", (state) => {
      if (state === "active" && appState.current !== "active") setIsLocked(true);
      appState.current = state;
    });
    return () => subscription.remove();
  }, []);

  // On a slow device the stored session can come back after the pages were drawn.
  if (userId !== profile?.id) {
    setUserId(profile?.id);
    setIsLocked(isPinSet);
  }
  // A PIN set later locks from the next return on, not at once.
  if (isLocked && !isPinSet) setIsLocked(false);

  return (
    <PageGate isOpen={!isLocked} instead={<PinScreen onUnlock={() => setIsLocked(false)} />}>
      {children}
    </PageGate>
  );
}
