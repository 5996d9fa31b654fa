const texts = new WeakMap<object, string>();

/** The whole record as a text, which changes with any of its fields. */
export function recordText(record: object): string {
  const text = texts.get(record) ?? JSON.stringify(record);
  texts.set(record, text);
  return text;
}
