/*
 * Offers the portal settings as a screen to the ehr and insurer tenants.
 */
import { PortalSettings } from "#/features/organization/administration/PortalSettings";
import type { Screen } from "../../screen";

export const screen: Screen = {
  title: "Portal settings",
  tenants: ["ehr", "insurer"],
  Component: PortalSettings,
};
