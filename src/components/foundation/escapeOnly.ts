/** The answer to a wish to leave, in a window that the Escape key closes and the device's back button doesn't. */
export const escapeOnly = (_close: () => void): (() => void) | undefined => undefined;
