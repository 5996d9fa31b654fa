export { DashboardPage as default } from "#/features/dashboards/DashboardPage";
