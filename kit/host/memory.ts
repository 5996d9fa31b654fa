import type { FhirResource } from "fhir/r4";
import { announcer } from "#/platform/announcer";
import { getFhirData } from "#/seed";
import { insured } from "./insured";
import { busyWeek } from "./week";

export type Kind = FhirResource["resourceType"];
export type RecordOf<Type extends Kind> = Extract<FhirResource, { resourceType: Type }>;

/** The demo records and all changes to them, until the page is reloaded. */
let records: readonly FhirResource[] = [...busyWeek(), ...insured(getFhirData())];
const { announce, subscribe } = announcer();

export const subscribeRecords = subscribe;
export const allRecords = () => records;

export const ofKind = <Type extends Kind>(list: readonly FhirResource[], type: Type) =>
  list.filter((record): record is RecordOf<Type> => record.resourceType === type);

export const recordsOf = <Type extends Kind>(type: Type) => ofKind(records, type);

export function recordOf<Type extends Kind>(type: Type, id: string): RecordOf<Type> {
  const found = recordsOf(type).find((record) => record.id === id);
  if (!found) throw new Error(`No ${type} ${id}`);
  return found;
}

const isSame = (a: FhirResource, b: Pick<FhirResource, "resourceType" | "id">) =>
  a.resourceType === b.resourceType && a.id === b.id;

/** Takes the place of the record with its id; without an id it is a new one. It is kept as a server gives it back. */
export function keepRecord<Item extends FhirResource>(item: Item): Item {
  const id = item.id ?? `${item.resourceType.toLowerCase()}-${crypto.randomUUID()}`;
  const kept: Item = JSON.parse(JSON.stringify({ ...item, id }));
  const isKnown = records.some((record) => isSame(record, kept));
  records = isKnown ? records.map((record) => (isSame(record, kept) ? kept : record)) : [kept, ...records];
  announce();
  return kept;
}

/** Changes the record as it stands now, not as a screen has last seen it. */
export const changeRecord = <Type extends Kind>(
  type: Type,
  id: string,
  change: (record: RecordOf<Type>) => RecordOf<Type>,
): RecordOf<Type> => keepRecord(change(recordOf(type, id)));

export function dropRecord(item: Pick<FhirResource, "resourceType" | "id">) {
  records = records.filter((record) => !isSame(record, item));
  announce();
}
