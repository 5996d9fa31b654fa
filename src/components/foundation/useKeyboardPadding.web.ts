import type { KeyboardPadding } from "./useKeyboardPadding";

const NO_PADDING: KeyboardPadding = { paddingBottom: 0 };

/** Browsers keep the focused field in view by themselves. */
export const useKeyboardPadding = (_isActive = true) => NO_PADDING;
