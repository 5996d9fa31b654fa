export { ReimbursementClaimsPage as default } from "#/features/claims/patient/ReimbursementClaimsPage";
