const NO_PADDING = { onLayout: undefined, paddingBottom: 0 };

/** Browsers keep the focused field in view by themselves. */
export const useKeyboardPadding = (_isActive = true) => NO_PADDING;
