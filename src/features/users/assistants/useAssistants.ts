import { useState } from "react";
import { useClient } from "#/core/ClientProvider";
import { general$ } from "#/core/stores";
import { getUserAssistants, setUserAssistants } from "#/fhir/profileExtensions";
import type { UserProfile } from "#/fhir/userProfile";
import { fetch } from "#/services/fetch";

const referencesOf = (user?: UserProfile) =>
  (getUserAssistants(user) ?? []).filter((reference) => reference !== undefined);

/** The references of the signed-in doctor's assistants, which the doctor's profile holds. */
export function useAssistants(user: UserProfile) {
  const { updateProfile } = useClient();
  const [assigned, setAssigned] = useState(() => referencesOf(user));

  async function assign(references: string[]) {
    setAssigned(references);
    const answer = await fetch(async () => {
      try {
        return await updateProfile((profile) => ({
          extension: setUserAssistants(profile, references).extension,
        }));
      } catch (error) {
        setAssigned(referencesOf(general$.userProfile.get()));
        throw error;
      }
    });
    return answer !== false;
  }

  return { assigned, assign };
}
