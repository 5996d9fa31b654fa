export { ConsultationPage as default } from "#/features/records/consultations/ConsultationPage";
