export { TreatmentPage as default } from "#/features/records/treatments/TreatmentPage";
