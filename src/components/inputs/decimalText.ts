const DECIMAL = /^[+-]?\d*[.,]?\d*$/;

export const isDecimalText = (text: string) => DECIMAL.test(text);

/** The next digit is the first decimal: "3." and "3," are on their way to a number. */
export const endsInPoint = (text: string) => /[.,]$/.test(text);

/** Absent for a text without a digit. */
export const readDecimal = (text: string) => (/\d/.test(text) ? Number(text.replace(",", ".")) : undefined);

export const writeDecimal = (value: number | undefined) => (value === undefined ? "" : String(value));
