/*
 * Reads and changes the list of assistant references kept in the user's extensions. A choice goes
 * from useRecordChoice to save, which passes the edit to saveRecord with its own way of storing
 * it: updateProfile runs the edit on the profile it hands over and takes back only the extension.
 */
import { type ChoicePlace, useRecordChoice } from "#/components/foundation/useRecordChoice";
import { type SaveRecord, useRecordSaves } from "#/components/foundation/useRecordSaves";
import { useClient } from "#/core/ClientProvider";
import { getUserAssistants, setUserAssistants } from "#/fhir/profileExtensions";
import { fetch } from "#/services/fetch";
import type { UserRecord } from "../userRecord";

const ASSISTANTS: ChoicePlace<UserRecord> = {
  name: "assistants",
  // Undefined entries are dropped, while a missing list stays undefined instead of becoming empty.
  read: (user) => getUserAssistants(user)?.filter((reference) => reference !== undefined),
  write: setUserAssistants,
};

/** The references of the signed-in doctor's assistants, which the doctor's profile holds. */
export function useAssistants(user: UserRecord) {
  const { updateProfile } = useClient();
  const saveRecord = useRecordSaves(user, () => false);
  const save: SaveRecord<UserRecord> = (edit, options) =>
    saveRecord(edit, {
      ...options,
      by: async () => {
        const saved = await fetch(() =>
          updateProfile((profile) => ({ extension: edit({ ...profile, resourceType: "User" })?.extension })),
        );
        // The resourceType is set again because the edit and the choice work on a UserRecord; a
        // falsy result becomes false.
        return saved ? { ...saved, resourceType: "User" } : false;
      },
    });
  const assistants = useRecordChoice(user, save, ASSISTANTS);
  return { assigned: assistants.chosen, assign: assistants.choose };
}
