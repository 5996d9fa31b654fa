export { ReimbursementDetailPage as default } from "#/features/claims/patient/ReimbursementDetailPage";
