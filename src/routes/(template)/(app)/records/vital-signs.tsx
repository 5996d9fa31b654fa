export { VitalSignsPage as default } from "#/features/records/vitalSigns/VitalSignsPage";
