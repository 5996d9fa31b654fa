export { DoctorProfilePage as default } from "#/features/organization/directory/DoctorProfilePage";
