import type { Appointment, DomainResource } from "fhir/r4";
import { additionName, withAdditionName } from "#/fhir/additionName";
import { getExtension } from "#/fhir/extensions";
import { type Intake, isSameIntake } from "#/fhir/intakes";
import { isRefusal, statusOf } from "./answers";
import { ACCESS_REQUEST, SHARING } from "./currentBody";
import { pathTo } from "./pathTo";
import { byServerClock } from "./serverClock";
import type { QueuedMutation } from "./storedWrites";

type Read = (path: string) => Promise<unknown>;

/** Addresses that take additions, and list them with their names. */
const LISTS = /^patient\/(appointments|coverages|reimbursements)$/;
const INTAKES = /^patient\/treatments\/[^/]+\/intakes$/;

interface Taken {
  intakes: Intake[];
}

/** What is added gets the name by which it is found again. */
export const named = (entry: QueuedMutation): QueuedMutation =>
  entry.method === "POST" && LISTS.test(entry.url)
    ? { ...entry, body: withAdditionName(entry.body as object) }
    : entry;

/** Whether the time of a dose follows from when it was noted: it had none of its own, and waits. */
export const isTimedLater = ({ url, body, madeAt }: QueuedMutation): boolean =>
  madeAt !== undefined && INTAKES.test(url) && !(body as Partial<Intake>).effectiveDateTime;

/** With that time, by the server's clock where that is known. */
export const timed = (entry: QueuedMutation): QueuedMutation =>
  isTimedLater(entry)
    ? { ...entry, body: { effectiveDateTime: new Date(byServerClock(entry.madeAt ?? 0)).toISOString() } }
    : entry;

/** The record that an earlier attempt at an addition has left, whatever became of it since. */
export async function findArrived(entry: QueuedMutation, read: Read): Promise<unknown> {
  const { method, url, body } = entry;
  const isDose = INTAKES.test(url);
  const isListed = method === "POST" && (isDose || LISTS.test(url));
  // Where there is nothing to look for, it still tells that the server is there: a failure then lies with the write.
  const answer = await unlessRefused(read(isListed ? url : "auth/me"));
  if (!isListed) return undefined;
  if (isDose)
    return (answer as Taken | undefined)?.intakes.find((dose) =>
      isSameIntake(dose, timed(entry).body as Intake),
    );
  const name = additionName(body as object);
  return Array.isArray(answer) ? answer.find((record) => additionName(record) === name) : undefined;
}

/** The facility may have confirmed meanwhile what was moved. */
function isAppointmentSo(stored: Appointment, { status, start = "" }: Appointment) {
  if (status === "cancelled") return stored.status === status;
  return Date.parse(stored.start ?? "") === Date.parse(start) && [status, "booked"].includes(stored.status);
}

const providerOf = (order: DomainResource) =>
  getExtension(order, "assigned-provider", "ref")?.valueReference?.reference;

const hasProvider = (stored: DomainResource, wanted: DomainResource) =>
  providerOf(stored) === providerOf(wanted);

/** Whether the stored record already is as the patient has decided at this address. */
const DECISIONS: Partial<Record<string, (stored: never, wanted: never) => boolean>> = {
  "patient/appointments": isAppointmentSo,
  "patient/tests": hasProvider,
  "patient/medication-requests": hasProvider,
  "patient/vision-prescriptions": hasProvider,
};

interface Sharing {
  facilities: { name?: string; authorized: boolean; excluded: boolean }[];
}

/** An answered request is gone; what came of it shows in what its facility may do. */
async function isDecided({ before, body }: QueuedMutation, read: Read) {
  const { patientId, name } = (before ?? {}) as { patientId?: string; name?: string };
  if (!patientId || !name) return false;
  const { facilities } = (await read(SHARING + pathTo`?patientId=${patientId}`)) as Sharing;
  const mayRead = facilities.some((row) => row.name === name && row.authorized && !row.excluded);
  return mayRead === ((body as { decision: string }).decision === "approve");
}

/** What the record says now, if that is as the patient has decided. */
async function findDecided(entry: QueuedMutation, read: Read): Promise<unknown> {
  const { url, body } = entry;
  if (ACCESS_REQUEST.test(url)) return (await isDecided(entry, read)) ? body : undefined;
  const isSo = DECISIONS[url];
  if (!isSo) return undefined;
  const stored = await read(url + pathTo`/${(body as { id: string }).id}`);
  return isSo(stored as never, body as never) ? stored : undefined;
}

/**
 * What stands in for the answer where what was refused is as the user wanted it all the same: an earlier attempt may
 * have arrived without an answer, and then there is nothing left to change.
 */
export async function findWished(entry: QueuedMutation, refusal: unknown, read: Read): Promise<unknown> {
  const { method, url, body, mayBeDone } = entry;
  const status = statusOf(refusal) ?? 0;
  if (method === "DELETE") return [404, 410].includes(status) ? {} : undefined;
  if (![404, 409, 410].includes(status)) return undefined;
  // Nobody can review a consultation twice.
  if (method === "POST") return url === "patient/reviews" && mayBeDone && status === 409 ? body : undefined;
  return unlessRefused(findDecided(entry, read));
}

function unlessRefused<T>(reading: Promise<T>): Promise<T | undefined> {
  return reading.catch((error) => {
    if (isRefusal(error)) return undefined;
    throw error;
  });
}
