/** What the filter of a column offers: each text that occurs in it once. */
export const columnChoices = (texts: readonly (string | undefined)[]) =>
  [...new Set(texts)].flatMap((text) => (text ? { value: text, label: text } : []));
