/** What the Escape key does where the device's back button does something else, or nothing. */
export const escapeOnly = (_close: () => void): (() => void) | undefined => undefined;
