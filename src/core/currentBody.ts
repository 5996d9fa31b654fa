import { changedSince } from "#/fhir/changedSince";
import { isRefusal } from "./answers";
import { pathTo } from "./pathTo";
import type { QueuedMutation } from "./storedWrites";

type Read = (path: string) => Promise<unknown>;

/** Where the user's own profile is written; it is read elsewhere. */
export const PROFILE = "me/user";

async function currentState({ url, before }: QueuedMutation, read: Read): Promise<unknown> {
  if (url === PROFILE) return ((await read("auth/me")) as { user?: object } | undefined)?.user;
  const { resourceType, id } = before as { resourceType: string; id: string };
  return read(pathTo`${resourceType}/${id}`);
}

/** What is sent: the user's changes, made to the record as the server has it now. */
export async function currentBody(entry: QueuedMutation, read: Read): Promise<unknown> {
  const { body, before } = entry;
  if (!before) return body;
  try {
    const current = await currentState(entry, read);
    return current ? changedSince(before, body as object, current as object) : body;
  } catch (error) {
    // Not everybody who may write a record may read it by this address.
    if (isRefusal(error)) return body;
    throw error;
  }
}
