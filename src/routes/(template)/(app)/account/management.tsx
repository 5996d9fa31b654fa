export { AccountManagementPage as default } from "#/features/account/AccountSectionPages";
