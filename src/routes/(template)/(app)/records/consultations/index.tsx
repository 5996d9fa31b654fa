export { ConsultationsPage as default } from "#/features/records/consultations/ConsultationsPage";
