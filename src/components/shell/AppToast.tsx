/*
 * Draws success, error and info messages through the toast library and mirrors the one on show in
 * shownToast$, where other code can follow it.
 */
import { useEffect } from "react";
import Toast, { type ToastConfig } from "react-native-toast-message";
import { shownToast$ } from "#/components/overlays/shownToast";
import { ToastCard, type ToastCardProps, type ToastType } from "#/components/overlays/ToastCard";

const show =
  (type: ToastType): ToastConfig[string] =>
  ({ isVisible, text1, text2, onPress }) => (
    <AnnouncedToast isVisible={isVisible} type={type} text1={text1} text2={text2} onPress={onPress} />
  );

const CONFIG: ToastConfig = { success: show("success"), error: show("error"), info: show("info") };

/** Shows the messages of the toast service. */
export function AppToast() {
  return <Toast config={CONFIG} topOffset={50} visibilityTime={4000} />;
}

function AnnouncedToast({ isVisible, type, text1, text2, onPress }: ToastCardProps & { isVisible: boolean }) {
  useEffect(() => {
    if (!isVisible) return;
    shownToast$.message.set({ type, text1, text2, onPress });
    // React runs this before the effect's next run, so a changed text is first deleted and then
    // recorded anew; on hiding or unmounting, the record stays empty.
    return () => shownToast$.message.delete();
  }, [isVisible, type, text1, text2, onPress]);

  return <ToastCard isAway={!isVisible} type={type} text1={text1} text2={text2} onPress={onPress} />;
}
