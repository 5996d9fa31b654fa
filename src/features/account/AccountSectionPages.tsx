/*
 * Wraps the security, notification and management sections each in a SettingsPage, so that they
 * can be opened singly as well as within the full profile. Only the security page needs handlers,
 * which it gets from useOwnPin.
 */
import { PatientManagement } from "./management/PatientManagement";
import { SettingsPage } from "./SettingsPage";
import { PatientSecurity } from "./security/PatientSecurity";
import { useOwnPin } from "./security/useOwnPin";
import { UserNotification } from "./UserNotification";

/** Single sections of the account, each at an address of its own. */
export const AccountSecurityPage = () => (
  <SettingsPage id="apppatient-account-security">
    <PatientSecurity {...useOwnPin()} />
  </SettingsPage>
);

export const AccountNotificationsPage = () => (
  <SettingsPage id="apppatient-account-notifications">
    <UserNotification />
  </SettingsPage>
);

export const AccountManagementPage = () => (
  <SettingsPage id="apppatient-account-management">
    <PatientManagement />
  </SettingsPage>
);
