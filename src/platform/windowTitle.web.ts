/**
 * Leaves out undefined and empty parts before joining, so no separator stands alone: "A",
 * undefined and "B" give "A · B".
 */
export function setWindowTitle(parts: readonly (string | undefined)[]): void {
  document.title = parts.filter(Boolean).join(" · ");
}
