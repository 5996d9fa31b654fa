import type { FeatureLinks } from "#/components/shell/layoutContext";
import type { OptionsMap } from "#/fhir/display";
import { MODEL_USER_ROLES } from "#/fhir/roles";
import { useFacilityDepartments } from "#/services/facility/useFacilityDepartments";

export const YEAR_KEYBOARD = { inputMode: "numeric", maxLength: 4 } as const;

/** The features that the application offers, as its menu calls them. */
export const featureLabels = (features: FeatureLinks): OptionsMap =>
  Object.fromEntries(Object.entries(features).flatMap(([key, link]) => (link ? [[key, link.label]] : [])));

/** The tenant's departments by id. */
export function useDepartmentNames(): OptionsMap {
  const { departments } = useFacilityDepartments();
  return Object.fromEntries(departments.map(({ id, name }) => [id, name]));
}

/** The roles of people who work in a facility. */
export const FACILITY_ROLES = Object.fromEntries(
  [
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
  ].map((role) => [role, role]),
);

/** Every role that a user can have, each under its own name. */
export const ALL_ROLES: OptionsMap = Object.fromEntries(MODEL_USER_ROLES.map((role) => [role, role]));
