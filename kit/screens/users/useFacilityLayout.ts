/*
 * Builds a layout for the facility's application from the surrounding one, replacing its feature
 * links. The result is meant for an AppLayoutContext provider, so that components below it find
 * these links. Labels are translated at each call.
 */
import { useTranslation } from "react-i18next";
import { type AppLayoutState, type FeatureLinks, useAppLayout } from "#/components/shell/layoutContext";
import { userRoleKey } from "#/i18n/keys";

/** The layout of a facility's application, whose features users are given. */
export function useFacilityLayout(): AppLayoutState {
  const { t } = useTranslation();
  // Reads the layout from above the calling component, so a provider which that component renders
  // itself has no effect here.
  const layout = useAppLayout();
  const features: FeatureLinks = {
    patients: { href: "/patients", icon: "user", label: t("patients") },
    appointments: { href: "/appointments", icon: "calendar", label: t("appointments") },
    consultations: { href: "/consultations", icon: "health-records", label: t("consultations") },
    pharmacy: { href: "/pharmacy", icon: "health-records", label: t("pharmacy") },
    laboratory: { href: "/laboratory", icon: "health-records", label: t("laboratory") },
    imaging: { href: "/imaging", icon: "health-records", label: t("imaging") },
    optician: { href: "/optician", icon: "health-records", label: t(userRoleKey("Optician")) },
    billing: { href: "/billing", icon: "billing", label: t("billing") },
    claims: { href: "/claims", icon: "billing", label: t("claims") },
    "reporting-analytics": { href: "/reports", icon: "billing", label: t("reporting_analytics") },
    staff: { href: "/staff", icon: "user", label: t("staff") },
    administration: { href: "/administration", icon: "hospital", label: t("administration") },
  };
  // The features must follow the spread, or the surrounding layout's own would win.
  return { ...layout, features };
}
