export { DispensesPage as default } from "#/features/records/treatments/DispensesPage";
