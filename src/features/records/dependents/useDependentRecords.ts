import type { Patient } from "fhir/r4";
import { useClient } from "#/core/ClientProvider";
import { fetch } from "#/services/fetch";
import { type RecordWriteReply, recordsService } from "#/services/recordsService";

/** Adds and removes records of the account, whose profile lists them. */
export function useDependentRecords() {
  const context = useClient();
  const { client } = context;

  const listed = (reply?: RecordWriteReply) => fetch(async () => reply && context.updateProfile(reply.user));

  /** Gives the new record's id, or nothing after a failure. */
  async function create(patient: Patient): Promise<string | undefined> {
    const reply = await fetch(() => recordsService.create(context)(patient));
    if (!reply?.record?.id) return undefined;
    await listed(reply);
    return reply.record.id;
  }

  /** Tells whether the record was removed. */
  async function remove({ id }: Patient): Promise<boolean> {
    if (!id || !client) return false;
    const reply = await fetch(() => recordsService.remove(client)(id));
    if (!reply) return false;
    await listed(reply);
    return true;
  }

  return { create, remove };
}
