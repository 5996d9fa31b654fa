import { flushSync } from "react-dom";

/** Changes the text of a field in which the user may be typing. Browsers would put the caret behind the new text. */
export function keepCaret(change: () => void) {
  // React can't draw at once while it is drawing.
  queueMicrotask(() => {
    const entry = document.activeElement;
    const isText = entry instanceof HTMLTextAreaElement || entry instanceof HTMLInputElement;
    const { selectionStart, selectionEnd } = isText ? entry : {};
    flushSync(change);
    if (isText && typeof selectionStart === "number") {
      entry.setSelectionRange(selectionStart, selectionEnd ?? selectionStart);
    }
  });
}
