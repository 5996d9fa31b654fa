import type { Extension } from "fhir/r4";
import { getExtension, withExtension } from "./extensions";
import { generateId } from "./identifiers";

const URL = "addition-name";

const extensionsOf = (record: object) => (record as { extension?: Extension[] }).extension ?? [];

/** By it a record is found again whose addition went unanswered. It says nothing to people. */
export const additionName = (record: object): string | undefined => getExtension(record, URL)?.valueString;

export const nameExtension = (name: string): Extension => ({ url: URL, valueString: name });

/** However alike two additions are, their names differ. */
export const withAdditionName = <T extends object>(record: T, name = generateId()): T => ({
  ...record,
  extension: withExtension(extensionsOf(record), nameExtension(name)),
});

export function withoutAdditionName<T extends object>(record: T): T {
  const others = extensionsOf(record).filter(({ url }) => url !== URL);
  return { ...record, extension: others.length > 0 ? others : undefined };
}
