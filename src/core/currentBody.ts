import { changedSince } from "#/fhir/changedSince";
import { isRefusal } from "./answers";
import { pathTo } from "./pathTo";
import type { QueuedMutation } from "./storedWrites";

type Read = (path: string) => Promise<unknown>;

/** Where the user's own profile is written; it is read elsewhere. */
export const PROFILE = "me/user";

/** Who may read a record. It takes the fields that are to change, and gives all of them. */
const SHARING = "patient/sharing";

async function currentState({ url, before, body }: QueuedMutation, read: Read): Promise<unknown> {
  if (url === PROFILE) return ((await read("auth/me")) as { user?: object } | undefined)?.user;
  if (url === SHARING) {
    const { patientId } = body as { patientId?: string };
    const state = (await read(url + (patientId ? pathTo`?patientId=${patientId}` : ""))) as object;
    return Object.fromEntries(Object.entries(state).filter(([field]) => field in (before as object)));
  }
  const { resourceType, id } = before as { resourceType: string; id: string };
  return read(pathTo`${resourceType}/${id}`);
}

/** What is sent: the user's changes, made to the record as the server has it now. */
export async function currentBody(entry: QueuedMutation, read: Read): Promise<unknown> {
  const { url, body, before, earlier = [] } = entry;
  if (!before) return body;
  try {
    const current = await currentState(entry, read);
    if (!current) return body;
    return [...earlier, { before, body }].reduce(
      (latest, change) => changedSince(change.before as object, change.body as object, latest),
      current as object,
    );
  } catch (error) {
    // Not everybody who may write a record may read it by this address.
    if (isRefusal(error) && url !== SHARING) return body;
    throw error;
  }
}
