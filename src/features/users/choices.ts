/*
 * Turns features, departments and roles into maps from a stored key to the text shown for it.
 */
import type { TFunction } from "i18next";
import type { FeatureLinks } from "#/components/shell/layoutContext";
import type { OptionsMap } from "#/fhir/display";
import { userRoleKey } from "#/i18n/keys";
import { useFacilityDepartments } from "#/services/facility/useFacilityDepartments";

/**
 * Limits a year to four characters; inputMode only asks for a number pad, so the text still needs
 * parsing.
 */
export const YEAR_KEYBOARD = { inputMode: "numeric", maxLength: 4 } as const;

/** The features that the application offers, as its menu calls them. */
export const featureLabels = (features: FeatureLinks): OptionsMap =>
  Object.fromEntries(Object.entries(features).flatMap(([key, link]) => (link ? [[key, link.label]] : [])));

/** The tenant's departments by id. */
export function useDepartmentNames(): OptionsMap {
  const { departments } = useFacilityDepartments();
  return Object.fromEntries(departments.map(({ id, name }) => [id, name]));
}

/**
 * A role given twice yields one entry, since both write the same key.
 */
export const roleLabels = (roles: readonly string[], t: TFunction): OptionsMap =>
  Object.fromEntries(roles.map((role) => [role, t(userRoleKey(role))]));
