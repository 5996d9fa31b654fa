/*
 * Puts the organization's permissions page on a screen of the ehr tenant.
 */
import { Permissions } from "#/features/organization/administration/Permissions";
import type { Screen } from "../../screen";

export const screen: Screen = { title: "Permissions", tenants: ["ehr"], Component: Permissions };
