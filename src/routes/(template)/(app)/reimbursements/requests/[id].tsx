export { ReimbursementRequestDetailPage as default } from "#/features/claims/patient/ReimbursementRequestDetailPage";
