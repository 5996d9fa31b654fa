import type { TFunction } from "i18next";
import type { FeatureLinks } from "#/components/shell/layoutContext";

/** What the patient portal offers, by the keys under which a tenant switches it on. */
export const portalMenu = (t: TFunction): FeatureLinks => ({
  records: { href: "/records", icon: "health-records", label: t("health_records") },
  appointments: { href: "/appointments", icon: "calendar", label: t("appointments") },
  providers: { href: "/providers", icon: "hospital", label: t("healthcare_providers") },
  invoices: { href: "/invoices", icon: "billing", label: t("billing") },
  claims: { href: "/reimbursements", icon: "money", label: t("reimbursements") },
});
