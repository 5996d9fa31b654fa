import type { Coverage } from "fhir/r4";
import { additionName } from "#/fhir/additionName";
import type { UserProfile } from "#/fhir/userProfile";
import { ACCESS_REQUEST, isOutdatedDecision, PROFILE, withChanges } from "./currentBody";
import { queuedWhere, queuedWrites } from "./offlineQueue";
import type { QueuedMutation } from "./storedWrites";
import { getCache$, signedInUser } from "./stores";

interface Write extends QueuedMutation {
  /** What the server has made of it; none while it waits. */
  answer?: unknown;
}

type Fields = { [name: string]: unknown };

const isFields = (value: unknown): value is Fields =>
  typeof value === "object" && value !== null && !Array.isArray(value);

const isRecord = (value: unknown): value is Fields =>
  isFields(value) && typeof value.resourceType === "string" && typeof value.id === "string";

const isSameRecord = (one: Fields, other: unknown): other is Fields =>
  isFields(other) && one.id === other.id && one.resourceType === other.resourceType;

/** What stays as it was stays the same object, and costs no reader or storage anything. */
function mapped(whole: Fields, change: (part: unknown) => unknown): Fields {
  const changes = Object.entries(whole).flatMap(([name, part]) => {
    const other = change(part);
    return other === part ? [] : [[name, other]];
  });
  return changes.length > 0 ? { ...whole, ...Object.fromEntries(changes) } : whole;
}

function changedRecord(record: Fields, write: Write): Fields {
  const { before, body, answer } = write;
  if (!answer && isOutdatedDecision(write, record)) return record;
  const changed = before ? withChanges(write, record) : { ...record, ...(body as Fields) };
  return isSameRecord(record, answer) ? { ...changed, ...answer } : changed;
}

/** In the record itself, a list of records, an answer of several lists, or a patient's whole record. */
function withChange(known: unknown, write: Write, depth = 3): unknown {
  if (isRecord(known)) return isSameRecord(known, write.body) ? changedRecord(known, write) : known;
  if (depth === 0) return known;
  const renewed = (part: unknown) => withChange(part, write, depth - 1);
  if (!Array.isArray(known)) return isFields(known) ? mapped(known, renewed) : known;
  const list = known.map(renewed);
  return list.some((part, place) => part !== known[place]) ? list : known;
}

/** An address answers its list alone, or beside what else there is to say. */
function withList(path: string, known: unknown, change: (list: unknown[]) => unknown[]): unknown {
  if (Array.isArray(known)) return change(known);
  if (!isFields(known)) return known;
  const name = ["data", path.slice(path.lastIndexOf("/") + 1)].find((field) => Array.isArray(known[field]));
  return name ? withField(known, name, change(known[name] as unknown[])) : known;
}

const withField = (known: Fields, name: string, value: unknown): Fields =>
  value === known[name] ? known : { ...known, [name]: value };

const COVERAGES = "patient/coverages";

/** Goes to the list that its address answers; a coverage also stands in the record of its patient. */
function withAddition(path: string, known: unknown, { url, body, answer }: Write): unknown {
  const stored = isFields(answer) && isFields(answer.record) ? answer.record : answer;
  const isNamed = isFields(stored) && stored.id !== undefined;
  // All others are opened by the id that only the server gives; while they wait, they are told of beside their lists.
  if (!isNamed && url !== COVERAGES) return known;
  const added = (isNamed ? stored : body) as Fields;
  const isAdded = (other: unknown) =>
    isNamed ? (other as Fields).id === added.id : additionName(other as Fields) === additionName(added);
  const add = (list: unknown[]) => (list.some(isAdded) ? list : [added, ...list]);
  if (path === url) return withList(path, known, add);
  if (url !== COVERAGES || !isFields(known) || !isRecord(known.patient) || !isFields(known.data))
    return known;

  const { patient, data } = known;
  if ((added as unknown as Coverage).beneficiary?.reference !== `Patient/${patient.id}`) return known;
  return withField(known, "data", withField(data, "coverages", add((data.coverages as unknown[]) ?? [])));
}

function withoutEntry(path: string, known: unknown, url: string): unknown {
  if (path === url) return undefined;
  const [place] = path.split("?");
  if (!url.startsWith(`${place}/`)) return known;
  const id = decodeURIComponent(url.slice(place.length + 1));
  return withList(place, known, (list) => {
    const others = list.filter((entry) => (entry as Fields).id !== id);
    return others.length < list.length ? others : list;
  });
}

/** Some answers bring the user's profile along. */
function withProfile(known: unknown, write: Write): unknown {
  if (!isFields(known)) return known;
  const name = ["user", "profile"].find((field) => isSameRecord(write.body as Fields, known[field]));
  return name ? withField(known, name, changedRecord(known[name] as Fields, write)) : known;
}

/** What a path has answered, with what the user has written since. Nothing where that was deleted. */
function withWrite(path: string, known: unknown, write: Write): unknown {
  const { method, url, body, answer } = write;
  if (method === "POST") return withAddition(path, known, write);
  if (method === "DELETE" || ACCESS_REQUEST.test(url)) return withoutEntry(path, known, url);
  if (url === PROFILE) return withProfile(known, write);
  if (isRecord(body)) return withChange(known, write);
  // Settings, which answer the whole of themselves. Those of several patients have one address.
  const isAnswered = path.split("?")[0] === url && isFields(known) && isFields(answer);
  return isAnswered && known.patientId === answer.patientId ? { ...known, ...answer } : known;
}

/** For each read under way the writes that were answered meanwhile: its answer may be older than they are. */
const readsUnderWay = new Set<Write[]>();

export async function readWithWrites<T>(path: string, read: () => Promise<T>): Promise<T> {
  const meanwhile: Write[] = [];
  readsUnderWay.add(meanwhile);
  try {
    const answer = await read();
    return meanwhile.reduce<unknown>((known, write) => withWrite(path, known, write), answer) as T;
  } finally {
    readsUnderWay.delete(meanwhile);
  }
}

/** Without a connection the pages show what the user has written, however it has reached the server. */
export function keepWrite(entry: QueuedMutation, answer: unknown, owner: string | undefined): void {
  if (owner !== signedInUser()) return;
  const write = { ...entry, answer: answer ?? {} };
  for (const writes of readsUnderWay) writes.push(write);
  for (const [path, kept] of Object.entries(getCache$.get())) {
    if (!kept) continue;
    const data = withWrite(path, kept.data, write);
    if (data === undefined) getCache$[path].delete();
    else if (data !== kept.data) getCache$[path].set({ ...kept, data });
  }
}

/** The user's writes that the server doesn't have yet, to be shown in what it answers. Never rejects. */
export async function waitingChanges(): Promise<(path: string, known: unknown) => unknown> {
  const isShown = ({ method, url }: Pick<Write, "method" | "url">) => method !== "POST" || url === COVERAGES;
  const writes = await queuedWhere(isShown).catch(() => []);
  return (path, answer) => writes.reduceRight((known, write) => withWrite(path, known, write), answer);
}

/** The profile as the server tells it, with the user's later changes that wait. Never rejects. */
export async function latestProfile(profile: UserProfile, since = ""): Promise<UserProfile> {
  const waiting = await queuedWrites(PROFILE, profile.id).catch(() => []);
  return waiting
    .filter(({ id = "" }) => id > since)
    .reduceRight((latest, write) => withChanges(write, latest), profile);
}
