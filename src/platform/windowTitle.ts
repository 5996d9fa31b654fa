/** A device shows no title outside the application. */
export const setWindowTitle = (_parts: readonly (string | undefined)[]): void => undefined;
