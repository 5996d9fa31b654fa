import type { Appointment } from "fhir/r4";
import { type Change, madeAnew } from "#/fhir/changedSince";
import { isRefusal } from "./answers";
import { pathTo } from "./pathTo";
import type { QueuedMutation } from "./storedWrites";

type Read = (path: string) => Promise<unknown>;

/** Where the user's own profile is written; it is read elsewhere. */
export const PROFILE = "me/user";

/** Who may read a record. It takes the fields that are to change, and gives all of them. */
export const SHARING = "patient/sharing";

/** What a facility asks of a patient. It is gone once it is answered. */
export const ACCESS_REQUEST = /^patient\/sharing\/requests\//;

/** Where patients decide on their appointments. */
const APPOINTMENTS = "patient/appointments";

const timeOf = ({ start = "" }: Appointment) => Date.parse(start);

/** How the server calls what is refused here already. */
const CHANGED = "appointment_changed";

/** Nobody agrees to a time unseen, or brings back an appointment that the facility has cancelled meanwhile. */
export function isOutdatedDecision({ url, before, body }: QueuedMutation, current: unknown): boolean {
  const [seen, wanted, now] = [before, body, current] as Appointment[];
  if (url !== APPOINTMENTS || !seen || wanted.status === "cancelled") return false;
  const isUnseen = wanted.status === "booked" && timeOf(now) !== timeOf(wanted);
  return isUnseen || ![seen.status, wanted.status].includes(now.status);
}

async function currentState({ url, before, body }: QueuedMutation, read: Read): Promise<unknown> {
  if (url === PROFILE) return ((await read("auth/me")) as { user?: object } | undefined)?.user;
  if (url === SHARING) {
    const { patientId } = body as { patientId?: string };
    const state = (await read(url + (patientId ? pathTo`?patientId=${patientId}` : ""))) as object;
    return Object.fromEntries(Object.entries(state).filter(([field]) => field in (before as object)));
  }
  const { resourceType, id } = before as { resourceType: string; id: string };
  if (url === APPOINTMENTS) return read(pathTo`patient/appointments/${id}`);
  return read(pathTo`${resourceType}/${id}`);
}

/** A record as it stands now, with what the user has changed of it as it was seen. */
export function withChanges<T extends object>({ before, body, earlier = [] }: QueuedMutation, current: T): T {
  const changes = [...earlier, { before, body }].map((change) => ({ from: change.before, to: change.body }));
  return madeAnew(changes as Change<T>[], current);
}

/** What is sent: the user's changes, made to the record as the server has it now. */
export async function currentBody(entry: QueuedMutation, read: Read): Promise<unknown> {
  const { url, body, before } = entry;
  if (!before || ACCESS_REQUEST.test(url)) return body;
  let current: unknown;
  try {
    current = await currentState(entry, read);
  } catch (error) {
    // Not everybody who may write a record may read it by this address.
    if (isRefusal(error) && url !== SHARING) return body;
    throw error;
  }
  if (!current) return body;
  if (isOutdatedDecision(entry, current))
    throw Object.assign(new Error(CHANGED), { status: 409, code: CHANGED });
  return withChanges(entry, current as object);
}
