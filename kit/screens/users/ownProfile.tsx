/*
 * Shows the profile held in the general store, along with the facility's users who can be
 * assistants. Changes to an assistant go to the tenant's users, while the profile's own save goes
 * to the host's practitioners.
 */
import { useValue } from "#/core/hooks/useValue";
import { general$ } from "#/core/stores";
import { isAssistantCandidate } from "#/features/users/assistants/isAssistantCandidate";
import { UserProfile } from "#/features/users/staff/UserProfile";
import { useHost } from "../../host/useHost";
import type { Screen } from "../../screen";
import { useUserHost } from "./useUserHost";

function OwnProfile() {
  const profile = useValue(general$.userProfile);
  const { users, update } = useUserHost("tenant-ehr");
  const { onSave } = useHost("Practitioner");
  return (
    <UserProfile
      user={{ ...profile, resourceType: "User" }}
      assistants={users.filter(isAssistantCandidate)}
      onAssistantUpdate={update}
      onSave={onSave}
    />
  );
}

export const screen: Screen = { title: "A doctor's own profile", tenants: ["ehr"], Component: OwnProfile };
