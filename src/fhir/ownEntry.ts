/** What a table holds under a key from outside; "constructor" and its like hold nothing. */
export const ownEntry = <T>(table: Readonly<Record<string, T>> | undefined, key: string): T | undefined =>
  table && Object.hasOwn(table, key) ? table[key] : undefined;
