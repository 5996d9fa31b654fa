export { ProvidersPage as default } from "#/features/organization/directory/ProvidersPage";
