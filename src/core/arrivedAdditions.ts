import type { Appointment, Attachment, Claim, Coverage } from "fhir/r4";
import { compareObjects } from "#/fhir/compare";
import { getExtension } from "#/fhir/extensions";
import { type Intake, isSameIntake } from "#/fhir/intakes";
import { storage } from "#/platform/storage";
import { isRefusal } from "./answers";
import { serverTime } from "./serverClock";
import { open, type QueuedMutation, waitingFor } from "./storedWrites";
import { readCachedGet, signedInUser } from "./stores";

const MINUTE = 60_000;
const DAY = 86_400_000;

/** So long after it was sent an addition has been stored, if at all. */
const ARRIVAL = 10 * MINUTE;

interface Stored {
  id?: string;
  created?: string;
  meta?: { lastUpdated?: string };
}

/** How the additions to one address are told from each other. */
interface Kind {
  /** What stays as it was sent, and comes back from every server. */
  marks: (record: never) => unknown;
  /** What stays too, but doesn't come back from every server. */
  details?: (record: never) => unknown[];
  /** What can be changed soon after. */
  time?: (record: never) => number;
  /** Whether there is no room for another one with the same marks and time. */
  isOnlyOne?: (record: never) => boolean;
}

const filesOf = ({ supportingInfo = [] }: Claim) =>
  supportingInfo.flatMap(({ valueAttachment }) => valueAttachment ?? []);

const sizeOf = ({ size, data }: Attachment) =>
  size ?? (data && Math.floor(data.split("=", 1)[0].length * 0.75));

const isOver = (status: string) => ["cancelled", "noshow", "entered-in-error"].includes(status);

const KINDS: Partial<Record<string, Kind>> = {
  "patient/reimbursements": {
    marks: (claim: Claim) => [
      claim.patient?.reference,
      claim.provider?.reference,
      claim.insurance?.[0]?.coverage?.reference,
      claim.item?.map(({ net }) => net?.value),
      filesOf(claim).map(({ title }) => title),
    ],
    details: (claim: Claim) => [getExtension(claim, "comments")?.valueString, ...filesOf(claim).map(sizeOf)],
  },
  "patient/appointments": {
    marks: ({ participant = [] }: Appointment) => participant.map(({ actor }) => actor?.reference).sort(),
    time: ({ start = "" }: Appointment) => Date.parse(start),
    isOnlyOne: ({ status }: Appointment) => !isOver(status),
  },
  "patient/coverages": {
    marks: ({ subscriberId, beneficiary, payor }: Coverage) => [
      subscriberId,
      beneficiary?.reference,
      payor?.[0]?.reference,
    ],
    isOnlyOne: ({ status, subscriberId }: Coverage) => !isOver(status) && Boolean(subscriberId),
  },
};

const INTAKES = /^patient\/treatments\/[^/]+\/intakes$/;

type Addition = Pick<QueuedMutation, "url" | "body" | "others" | "sentAt">;

const isAlike = ({ marks }: Kind, record: unknown, sent: unknown) =>
  compareObjects(marks(record as never), marks(sent as never));

const isOfSameTime = ({ time }: Kind, record: unknown, sent: unknown) =>
  !time || time(record as never) === time(sent as never);

const stampOf = ({ created, meta }: Stored) => created ?? meta?.lastUpdated ?? "";

/** Ids of the records like this addition that were there before it, as far as the device knows. */
export function knownBefore({ method, url, body }: QueuedMutation): string[] | undefined {
  const kind = method === "POST" ? KINDS[url] : undefined;
  const listed = kind && readCachedGet(url);
  if (!Array.isArray(listed)) return undefined;
  return listed.filter((record) => isAlike(kind as Kind, record, body)).flatMap(({ id }: Stored) => id ?? []);
}

const ANSWERED = "answered-addition/";
const MOST_ANSWERED = 200;

const answeredOnes = () => storage.entries(ANSWERED);
const answeredKey = (url: string, id = "") => `${ANSWERED}${url}/${id}`;

/** Notes which record stands for an addition: it must not be taken for another one of the same. Never rejects. */
export async function noteAnswer({ method, url }: QueuedMutation, answer: unknown): Promise<void> {
  const { id } = (answer ?? {}) as Stored;
  if (method !== "POST" || !KINDS[url] || !id) return;
  try {
    const known = (await answeredOnes()).sort(([, one], [, other]) => Number(one) - Number(other));
    await storage.write([
      ...known.slice(0, -MOST_ANSWERED).map(([key]): [string, undefined] => [key, undefined]),
      [answeredKey(url, id), String(Date.now())],
    ]);
  } catch (error) {
    console.warn("Answer not noted:", error);
  }
}

/** Whether the record can have come into being with this addition. Some servers stamp it with the day alone. */
function isSince(record: Stored, { body, sentAt = 0 }: Addition) {
  const stamp = stampOf(record);
  const earliest = Math.min(sentAt, Date.parse(stampOf(body as Stored)) || sentAt);
  const isExact = stamp.includes("T") && serverTime() !== undefined;
  return !(Date.parse(stamp) < earliest - (isExact ? MINUTE : 2 * DAY));
}

/** How much of the addition is found again in the record; nothing if that is another one. */
function likeness(kind: Kind, record: Stored, { body, sentAt = 0 }: Addition): number | undefined {
  const isMoved = !isOfSameTime(kind, record, body);
  const isOfThatMoment = Math.abs(Date.parse(stampOf(record)) - sentAt) < ARRIVAL;
  if (!isAlike(kind, record, body) || (isMoved && !isOfThatMoment)) return undefined;
  const { details = () => [] } = kind;
  const sent = details(body as never);
  const stored = details(record as never);
  if (stored.some((detail, place) => detail !== undefined && detail !== sent[place])) return undefined;
  return stored.filter((detail, place) => detail === sent[place]).length + (isMoved ? 0 : 1);
}

/** The user's additions to the same address that can have arrived as well. */
async function sentBeside({ url }: Addition): Promise<Addition[]> {
  const waiting = await waitingFor(signedInUser() ?? null);
  const sent = waiting.filter(
    ([, ticket]) => ticket.method === "POST" && ticket.url === url && ticket.sentAt,
  );
  const opened = sent.map(([id, ticket]) => open(id, ticket).catch(() => undefined));
  return (await Promise.all(opened)).flatMap((entry) => entry ?? []);
}

/** The record that stands for this addition and for no other. */
async function recordOf(kind: Kind, addition: Addition, listed: Stored[]): Promise<Stored | undefined> {
  const candidates = listed.filter((record) => likeness(kind, record, addition) !== undefined);
  if (candidates.length === 0) return undefined;
  const answered = new Set((await answeredOnes()).map(([key]) => key));
  const rivals = await sentBeside(addition);
  return candidates.find((record) => {
    if (isSameAddition(addition.url, record, addition.body)) return true;
    const { id = "" } = record;
    const like = likeness(kind, record, addition) ?? 0;
    return (
      !answered.has(answeredKey(addition.url, id)) &&
      !addition.others?.includes(id) &&
      isSince(record, addition) &&
      !rivals.some((rival) => (likeness(kind, record, rival) ?? 0) > like)
    );
  });
}

/** Whether a record is what was to be added at this address, where there can't be another one like it. */
export function isSameAddition(url: string, record: unknown, sent: unknown): boolean {
  const kind = KINDS[url];
  if (!kind?.isOnlyOne?.(record as never)) return false;
  return isAlike(kind, record, sent) && isOfSameTime(kind, record, sent);
}

/**
 * The record of an addition whose answer was lost, also if that was cancelled or moved since. Not every server can
 * tell a repeat, and nobody wants to claim or book twice.
 */
export async function findArrived(
  entry: QueuedMutation,
  read: (path: string) => Promise<unknown>,
): Promise<object | undefined> {
  const { method, url, body, sentAt } = entry;
  const kind = KINDS[url];
  if (!sentAt || method !== "POST" || !(kind || INTAKES.test(url))) return undefined;
  try {
    const answer = await read(url);
    if (!kind) {
      const { intakes } = answer as { intakes: Intake[] };
      return intakes.find((intake) => isSameIntake(intake, body as Intake));
    }
    const record = Array.isArray(answer) ? await recordOf(kind, entry, answer) : undefined;
    await noteAnswer(entry, record);
    return record;
  } catch (error) {
    if (isRefusal(error)) return undefined;
    throw error;
  }
}
