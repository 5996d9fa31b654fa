/** Only browsers have a focus that could get lost. */
export function keepFocusOfDisabled() {}

export function showFocusWhole() {}
