/*
 * Offers the administrators' dashboard as a screen, without passing it props.
 */
import { AdminDashboard } from "#/features/dashboards/staff/AdminDashboard";
import type { Screen } from "../../screen";

export const screen: Screen = { title: "Operator", tenants: ["admin"], Component: AdminDashboard };
