import { type SyntheticEvent, useContext, useEffect, useRef, useState } from "react";
import { Modal, StyleSheet, View, type ViewStyle } from "react-native";
import { ArePagesConcealed, useWindowShown } from "./concealment";
import type { ModalWindowProps } from "./ModalWindow";
import { useRestOfPress } from "./restOfPress";
import { ToastOverDialog } from "./ToastOverDialog";
import { useBrowserBack } from "./useBrowserBack";

/**
 * Mounted when it opens and not before: windows lie over each other in the order in which they were mounted,
 * and the element that had the focus has to be known before the content takes it.
 */
export function ModalWindow({ show: isWanted = false, onRequestClose, label, children }: ModalWindowProps) {
  const show = useWindowShown(isWanted);
  const isConcealed = useContext(ArePagesConcealed);
  const [isMounted, setIsMounted] = useState(false);
  const [isActive, setIsActive] = useState(false);
  /** The element that had the focus, followed by those around it. */
  const openers = useRef<HTMLElement[]>([]);
  const [opening] = useState(createOpening);
  useBrowserBack(show, onRequestClose);
  useRestOfPress(show);

  function returnFocus() {
    const [opener] = openers.current;
    const kept = openers.current.find((element) => element.isConnected);
    openers.current = [];
    // Of several windows that close at once the first has done it, and the page may have led on from there.
    if (document.activeElement !== document.body) return;
    if (kept && kept !== opener && kept.tabIndex < 0) focusPlace(kept);
    else kept?.focus();
  }

  useEffect(() => {
    if (!show) return;
    if (openers.current.length === 0) openers.current = withSurroundings(document.activeElement);
    opening.begin();
    setIsMounted(true);
    return () => {
      opening.end();
      setIsActive(false);
    };
  }, [show]);

  // The window below lets go of the focus in the same drawing as this one becomes active, and not before.
  useEffect(() => {
    if (isActive) opening.end();
  }, [isActive]);

  useEffect(() => returnFocus, []);

  if (!isMounted) return null;
  return (
    <Modal
      visible={show}
      transparent
      // The modal's own fading would leave the keyboard to the window below until it has ended.
      animationType="none"
      onRequestClose={onRequestClose}
      onShow={() => setIsActive(true)}
      onDismiss={() => {
        setIsMounted(false);
        returnFocus();
      }}
      aria-label={label}
    >
      {/* biome-ignore lint/a11y/noStaticElementInteractions: It only ends the way of events. */}
      <div
        ref={(content) => {
          if (content) openersOf.set(content, openers.current);
        }}
        role="presentation"
        style={{ display: "contents", visibility: isConcealed ? "hidden" : undefined }}
        onClick={keepInside}
        onKeyDown={keepInside}
      >
        <View style={styles.appearing}>{children}</View>
        <ToastOverDialog />
      </div>
    </Modal>
  );
}

/** By the content of each window. */
const openersOf = new WeakMap<Element, HTMLElement[]>();

/** Around a window stands what opened it: a menu is gone once the dialog closes that was chosen in it. */
function withSurroundings(element: Element | null): HTMLElement[] {
  if (!(element instanceof HTMLElement)) return [];
  return [element, ...(openersOf.get(element) ?? withSurroundings(element.parentElement))];
}

/** A step that was taken in a dialog often leaves no button for it. The keyboard goes on from where it stood. */
function focusPlace(place: HTMLElement) {
  place.tabIndex = -1;
  place.style.outline = "none";
  place.focus({ preventScroll: true });
}

/**
 * Until this window is active, the one below it keeps the focus in itself, away from an entry that asks for it here.
 */
function createOpening() {
  const hideFromTraps = (event: FocusEvent) => event.stopPropagation();
  return {
    begin: () => window.addEventListener("focus", hideFromTraps, true),
    end: () => window.removeEventListener("focus", hideFromTraps, true),
  };
}

/** React hands events on to the component that opened the window, which may be a card that can be pressed. */
const keepInside = (event: SyntheticEvent) => event.stopPropagation();

const styles = StyleSheet.create({
  appearing: {
    flex: 1,
    animationKeyframes: { from: { opacity: 0 }, to: { opacity: 1 } },
    animationDuration: "150ms",
  } as ViewStyle,
});
