import { type ListPlace, useRecordList } from "#/components/foundation/useRecordList";
import { useClient } from "#/core/ClientProvider";
import { getUserAssistants, setUserAssistants } from "#/fhir/profileExtensions";
import { fetch } from "#/services/fetch";
import type { UserRecord } from "../userRecord";

const ASSISTANTS: ListPlace<UserRecord, string> = {
  name: "assistants",
  read: (user) => getUserAssistants(user)?.filter((reference) => reference !== undefined),
  write: setUserAssistants,
};

/** The references of the signed-in doctor's assistants, which the doctor's profile holds. */
export function useAssistants(user: UserRecord) {
  const { updateProfile } = useClient();
  async function save(edit: (user: UserRecord) => UserRecord | undefined): Promise<UserRecord | false> {
    const saved = await fetch(() =>
      updateProfile((profile) => ({ extension: edit({ ...profile, resourceType: "User" })?.extension })),
    );
    return saved ? { ...saved, resourceType: "User" } : false;
  }
  const assistants = useRecordList(user, save, ASSISTANTS);
  return { assigned: assistants.list, assign: assistants.save };
}
