/**
 * A path whose inserted values are one segment each, whatever they hold: ids reach it from links, scans
 * and typed text, and must not lead elsewhere.
 */
export const pathTo = (texts: TemplateStringsArray, ...values: (string | number)[]): string =>
  texts.reduce((path, text, index) => path + encodeURIComponent(values[index - 1]) + text);
