export { FacilityDetailPage as default } from "#/features/organization/directory/FacilityDetailPage";
