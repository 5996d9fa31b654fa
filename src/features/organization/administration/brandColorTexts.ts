import type { BrandColor } from "./portalBranding";

/** What each colour is called and used for. */
export const BRAND_COLOR_TEXTS: Record<BrandColor, { titleKey: string; subtitleKey: string }> = {
  primary: {
    titleKey: "feature_organization.portal_settings.primary.title",
    subtitleKey: "feature_organization.portal_settings.primary.subtitle",
  },
  secondary: {
    titleKey: "feature_organization.portal_settings.secondary.title",
    subtitleKey: "feature_organization.portal_settings.secondary.subtitle",
  },
  warning: {
    titleKey: "feature_organization.portal_settings.warning.title",
    subtitleKey: "feature_organization.portal_settings.warning.subtitle",
  },
  success: {
    titleKey: "feature_organization.portal_settings.success.title",
    subtitleKey: "feature_organization.portal_settings.success.subtitle",
  },
  error: {
    titleKey: "feature_organization.portal_settings.error.title",
    subtitleKey: "feature_organization.portal_settings.error.subtitle",
  },
  disabled: {
    titleKey: "feature_organization.portal_settings.disabled.title",
    subtitleKey: "feature_organization.portal_settings.disabled.subtitle",
  },
};
