import type { Reference } from "fhir/r4";
import type { PatientRecord, PatientRecordData } from "./patientRecord";

/**
 * For whom and by whom a visit or an order was. Over a lifetime the same few people would make up half of a record, so
 * a server may embed each of them in one of these entries alone.
 */
export const PARTY_FIELDS = ["participant", "patient", "prescriber", "requester", "subject"] as const;

export const LISTS_WITH_PARTIES = [
  "consultations",
  "medicationRequests",
  "visionPrescriptions",
  "labRequests",
  "imaging",
  "hospitalizationRequests",
  "specialistReferrals",
] as const satisfies (keyof PatientRecordData)[];

type PartyField = (typeof PARTY_FIELDS)[number];
type Party = Reference & { resource?: object };
type Entry = Partial<Record<Exclude<PartyField, "participant">, Party>> & {
  participant?: { individual?: Party }[];
};

export const partiesIn = (entry: Entry, field: PartyField): Party[] =>
  field === "participant"
    ? (entry.participant ?? []).flatMap(({ individual }) => individual ?? [])
    : [entry[field] ?? []].flat();

/** An answer stays the same object for as long as it is unchanged, and so does what is made of it. */
const completed = new WeakMap<PatientRecord, PatientRecord>();

/** The record with its people in every entry that names them, which can then be read without a connection. */
export function withAllParties(record: PatientRecord): PatientRecord {
  if (!record?.data) return record;
  const whole = completed.get(record) ?? { ...record, data: shareParties(record.data) };
  completed.set(record, whole);
  return whole;
}

function shareParties(data: PatientRecordData): PatientRecordData {
  const lists = LISTS_WITH_PARTIES.filter((name) => data[name]).map(
    (name) => [name, data[name] as Entry[]] as const,
  );
  const known = new Map<string | undefined, object>();
  for (const entry of lists.flatMap(([, entries]) => entries))
    for (const { reference, resource } of PARTY_FIELDS.flatMap((field) => partiesIn(entry, field)))
      if (reference && resource && !reference.startsWith("#")) known.set(reference, resource);

  const filled = (party: Party): Party =>
    party.resource || !known.has(party.reference)
      ? party
      : { ...party, resource: known.get(party.reference) };

  function whole(entry: Entry): Entry {
    const copy = { ...entry };
    for (const field of PARTY_FIELDS)
      if (field !== "participant" && entry[field]) copy[field] = filled(entry[field]);
    if (entry.participant)
      copy.participant = entry.participant.map((one) =>
        one.individual ? { ...one, individual: filled(one.individual) } : one,
      );
    return copy;
  }

  return { ...data, ...Object.fromEntries(lists.map(([name, entries]) => [name, entries.map(whole)])) };
}
