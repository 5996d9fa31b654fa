export { AccountNotificationsPage as default } from "#/features/account/AccountSectionPages";
