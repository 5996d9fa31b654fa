import type { Appointment, DomainResource } from "fhir/r4";
import { getExtension } from "#/fhir/extensions";
import { isRefusal, statusOf } from "./answers";
import { findArrived } from "./arrivedAdditions";
import { ACCESS_REQUEST } from "./currentBody";
import { pathTo } from "./pathTo";
import type { QueuedMutation } from "./storedWrites";

type Read = (path: string) => Promise<unknown>;

interface Sharing {
  facilities: { name?: string; authorized: boolean; excluded: boolean }[];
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

/** An answered request is gone; what came of it shows in what its facility may do. */
async function isDecided({ before, body }: QueuedMutation, read: Read) {
  const { patientId, name } = (before ?? {}) as { patientId?: string; name?: string };
  if (!patientId || !name) return false;
  const { facilities } = (await read(pathTo`patient/sharing?patientId=${patientId}`)) as Sharing;
  const mayRead = facilities.some((row) => row.name === name && row.authorized && !row.excluded);
  return mayRead === ((body as { decision: string }).decision === "approve");
}

async function isStoredSo(entry: QueuedMutation, read: Read): Promise<boolean> {
  const { method, url, body, sentAt } = entry;
  if (method === "POST") {
    // Nobody can review a consultation twice.
    return url === "patient/reviews" ? sentAt !== undefined : (await findArrived(entry, read)) !== undefined;
  }
  if (ACCESS_REQUEST.test(url)) return isDecided(entry, read);
  const isSo = DECISIONS[url];
  if (!isSo) return false;
  return isSo((await read(url + pathTo`/${(body as { id: string }).id}`)) as never, body as never);
}

/**
 * Whether what was refused is as the user wanted it all the same: an earlier attempt may have arrived without an
 * answer, and then there is nothing left to change.
 */
export async function isAsWished(entry: QueuedMutation, refusal: unknown, read: Read): Promise<boolean> {
  const status = statusOf(refusal) ?? 0;
  if (entry.method === "DELETE") return [404, 410].includes(status);
  if (![404, 409, 410].includes(status)) return false;
  try {
    return await isStoredSo(entry, read);
  } catch (error) {
    if (isRefusal(error)) return false;
    throw error;
  }
}
