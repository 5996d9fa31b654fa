import type { Element, Extension } from "fhir/r4";
import { getExtension, withExtension } from "./extensions";
import { generateId } from "./identifiers";

const URL = "addition-name";

type Named = Pick<Element, "extension">;

/** By it a record is found again whose addition went unanswered. It says nothing to people. */
export const additionName = (record: Named | undefined): string | undefined =>
  getExtension(record, URL)?.valueString;

export const nameExtension = (name: string): Extension => ({ url: URL, valueString: name });

/** However alike two additions are, their names differ. */
export const withAdditionName = <T extends Named>(record: T): T => ({
  ...record,
  extension: withExtension(record.extension, nameExtension(generateId())),
});

export function withoutAdditionName<T extends Named>(record: T): T {
  if (additionName(record) === undefined) return record;
  const { extension = [], ...others } = record;
  const rest = extension.filter(({ url }) => url !== URL);
  return { ...others, ...(rest.length > 0 && { extension: rest }) } as T;
}
