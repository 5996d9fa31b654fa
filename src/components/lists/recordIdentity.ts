import { recordText } from "./recordText";

/** Finds a record again in newer data; nothing for what has no id. */
export function recordKey(record: unknown): string | undefined {
  const { resourceType, id } = (record ?? {}) as { resourceType?: string; id?: unknown };
  return typeof id === "string" && id ? `${resourceType}/${id}` : undefined;
}

/** The same, where a record without an id is known by all that it holds. */
export const recordIdentity = (record: object) => recordKey(record) ?? recordText(record);
