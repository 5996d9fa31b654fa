export { PatientAppLayout as default } from "#/features/portal/PatientAppLayout";
