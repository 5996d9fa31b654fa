const DECIMAL = /^[+-]?\d*\.?\d*$/;

export const isDecimalText = (text: string) => DECIMAL.test(text);

/** Absent for a text without a digit. */
export const readDecimal = (text: string) => (/\d/.test(text) ? Number(text) : undefined);

export const writeDecimal = (value: number | undefined) => (value === undefined ? "" : String(value));
