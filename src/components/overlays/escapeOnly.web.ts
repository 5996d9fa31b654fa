/**
 * Hands `close` back unchanged, so that on the web Escape closes.
 */
export const escapeOnly = (close: () => void): (() => void) | undefined => close;
