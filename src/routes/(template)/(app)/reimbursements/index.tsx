export { ReimbursementsPage as default } from "#/features/claims/patient/ReimbursementsPage";
