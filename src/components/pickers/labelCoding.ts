/** An option added by hand: its text, tidied, is both its code and its label. */
export function labelCoding(text: string) {
  const label = text.trim().replace(/\s+/g, " ");
  return { code: label, display: label };
}
