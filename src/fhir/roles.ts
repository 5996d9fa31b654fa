import type { Practitioner, PractitionerRole } from "fhir/r4";

/** The roles of people who work in a facility. */
export const FACILITY_ROLES = [
  "Admin",
  "Doctor",
  "User",
  "Cashier",
  "Nurse",
  "Assistant",
  "Receptionist",
  "SuperAdmin",
  "UserAdmin",
  "DeptAdmin",
  "OrgAdmin",
  "Pharmacist",
  "Biologist",
  "Radiologist",
  "Optician",
] as const;

export const MODEL_USER_ROLES = [
  "Patient",
  ...FACILITY_ROLES,
  "NetworkViewer",
  "NetworkEditor",
  "NetworkManager",
  "PlanViewer",
  "PlanEditor",
  "PlanManager",
  "PolicyViewer",
  "PolicyEditor",
  "PolicyManager",
  "ClaimViewer",
  "ClaimEditor",
  "ClaimManager",
  "MedicalAdvisor",
  "ReimbursementViewer",
  "ReimbursementEditor",
  "ReimbursementManager",
  "Subscriber",
  "Beneficiary",
] as const;
export type UserRole = (typeof MODEL_USER_ROLES)[number];

const APPOINTMENT_PERMISSIONS = [
  "appointment:add",
  "appointment:modify",
  "appointment:reschedule",
  "appointment:confirm",
  "appointment:cancel",
] as const;

const ALL_PERMISSIONS = [
  "availability:add",
  "availability:delete",
  "availability:modify",
  ...APPOINTMENT_PERMISSIONS,
  "consultation:start",
  "consultation:modify",
  "consultation:cancel",
] as const;
export type PermissionCode = (typeof ALL_PERMISSIONS)[number];

const DEFAULTS: Partial<Record<UserRole, readonly PermissionCode[]>> = {
  Admin: ALL_PERMISSIONS,
  Doctor: ALL_PERMISSIONS,
  SuperAdmin: ALL_PERMISSIONS,
  Pharmacist: ALL_PERMISSIONS,
  Biologist: ALL_PERMISSIONS,
  Radiologist: ALL_PERMISSIONS,
  Optician: ALL_PERMISSIONS,
  Receptionist: APPOINTMENT_PERMISSIONS,
};

/** What each role may do before any permission of the user's own. Nothing for a role that we don't know. */
export const PERMISSIONS: Readonly<Record<string, readonly PermissionCode[] | undefined>> =
  Object.fromEntries(MODEL_USER_ROLES.map((role) => [role, DEFAULTS[role] ?? []]));

/** By the role's code, else by the title of the practitioner sent along with the reference. */
export function isDoctorRole(role?: PractitionerRole): boolean {
  if (role?.code?.some((concept) => concept.coding?.some((coding) => coding.code === "doctor"))) return true;
  const practitioner = (role?.practitioner as { resource?: Practitioner } | undefined)?.resource;
  return !!practitioner?.name?.some((name) => name.prefix?.some((prefix) => /^\s*dr\.?\s*$/i.test(prefix)));
}
