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

/** Whether both are the same once they are stored: what a server gives back has no fields that hold nothing. */
export function isStoredAlike(one: unknown, other: unknown): boolean {
  if (one === other) return true;
  if (typeof one !== "object" || typeof other !== "object" || !one || !other) return false;
  if (Array.isArray(one) !== Array.isArray(other)) return false;
  const [fields, others] = [one, other] as Record<string, unknown>[];
  return Object.keys({ ...fields, ...others }).every((name) => isStoredAlike(fields[name], others[name]));
}

export const compareArrays = (a: readonly unknown[], b: readonly unknown[]): boolean =>
  a.length === b.length && a.every((element, position) => compareObjects(element, b[position]));
