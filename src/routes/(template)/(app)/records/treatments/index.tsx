export { TreatmentsPage as default } from "#/features/records/treatments/TreatmentsPage";
