import { OperatingHours } from "#/features/organization/administration/OperatingHours";
import type { Screen } from "../../screen";

export const screen: Screen = { title: "Opening hours", tenants: ["ehr"], Component: OperatingHours };
