/*
 * Suggests features for a set of roles by looking up each role in one table, merging the lists and
 * keeping what the application offers.
 */
import type { UserRole } from "#/fhir/roles";

/**
 * A role that is neither here nor among the administrators in featuresByRole adds nothing.
 */
const FEATURES: Partial<Record<UserRole, readonly string[]>> = {
  Doctor: [
    "patients",
    "appointments",
    "consultations",
    "pharmacy",
    "laboratory",
    "imaging",
    "optician",
    "staff",
    "reporting-analytics",
  ],
  Nurse: ["patients", "appointments", "consultations", "staff"],
  Assistant: ["patients", "appointments", "staff"],
  Receptionist: ["patients", "appointments", "staff"],
  Cashier: ["patients", "billing", "claims", "staff"],
  Pharmacist: ["patients", "pharmacy"],
  Biologist: ["patients", "laboratory"],
  Radiologist: ["patients", "imaging"],
  Optician: ["patients", "optician"],
  User: ["patients"],
};

/** What each role needs of the application; administrators get all that there is. */
const featuresByRole = (
  allFeatures: readonly string[],
): Readonly<Record<string, readonly string[] | undefined>> => ({
  ...FEATURES,
  SuperAdmin: allFeatures,
  Admin: allFeatures,
  UserAdmin: allFeatures,
  OrgAdmin: allFeatures,
  DeptAdmin: allFeatures,
});

/** The features of several roles together, without those that the application doesn't offer. */
export function presetFeaturesFor(roles: readonly string[], allFeatures: readonly string[]): string[] {
  const table = featuresByRole(allFeatures);
  // Object.hasOwn keeps a role text such as toString from finding an inherited function instead of
  // a list. The Set keeps each feature once, in order of first appearance: Nurse and Pharmacist
  // give patients, appointments, consultations, staff, pharmacy.
  const wanted = new Set(roles.flatMap((role) => (Object.hasOwn(table, role) ? (table[role] ?? []) : [])));
  return [...wanted].filter((feature) => allFeatures.includes(feature));
}
