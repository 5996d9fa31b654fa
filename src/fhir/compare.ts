/** Deep equality of plain data. An absent value equals a missing key as long as the key counts agree. */
export function compareObjects(a: unknown, b: unknown): boolean {
  if (a === b) return true;
  if (typeof a !== "object" || typeof b !== "object" || !a || !b) return false;
  if (Array.isArray(a) || Array.isArray(b)) {
    return Array.isArray(a) && Array.isArray(b) && compareArrays(a, b);
  }
  const other = b as Record<string, unknown>;
  const keys = Object.keys(a);
  return (
    keys.length === Object.keys(other).length &&
    keys.every((key) => compareObjects((a as Record<string, unknown>)[key], other[key]))
  );
}

export const compareArrays = (a: readonly unknown[], b: readonly unknown[]): boolean =>
  a.length === b.length && a.every((element, position) => compareObjects(element, b[position]));
