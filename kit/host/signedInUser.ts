import type { TenantType } from "#/core/tenant";
import { USERS } from "#/seed/users";
import { userRecordOf } from "./users";

const ACCOUNTS: Record<TenantType, string> = {
  patient: "user-021",
  ehr: "user-004",
  insurer: "user-020",
  admin: "user-026",
};

/** Whom the screens of a tenant type take for their user: a patient, a doctor, an administrator. */
export const signedInUser = (type: TenantType) => userRecordOf(USERS[ACCOUNTS[type]]);
