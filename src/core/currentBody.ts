import { changedSince } from "#/fhir/changedSince";
import { isRefusal } from "./answers";
import type { QueuedMutation } from "./offlineQueue";
import { pathTo } from "./pathTo";

/** What is sent: the user's changes, made to the record as the server has it now. */
export async function currentBody(
  { body, before }: QueuedMutation,
  read: (path: string) => Promise<unknown>,
): Promise<unknown> {
  if (!before) return body;
  const { resourceType, id } = before as { resourceType: string; id: string };
  try {
    const current = await read(pathTo`${resourceType}/${id}`);
    return changedSince(before, body as object, current as object);
  } catch (error) {
    // Not everybody who may write a record may read it by this address.
    if (isRefusal(error)) return body;
    throw error;
  }
}
