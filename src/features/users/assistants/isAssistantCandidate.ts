import { userRoles } from "#/components/organization/staffRecord";
import type { UserRecord } from "../userRecord";

/** Whether a doctor can choose this user as an assistant. */
export const isAssistantCandidate = (user: UserRecord) =>
  userRoles(user).some((role) => role === "Assistant" || role === "Nurse");
