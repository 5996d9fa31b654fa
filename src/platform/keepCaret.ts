/** Changes the text of a field in which the user may be typing. */
export function keepCaret(change: () => void) {
  change();
}
