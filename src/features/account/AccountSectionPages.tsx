import { Container } from "#/components/foundation/Container";
import { PatientManagement } from "./management/PatientManagement";
import { PatientSecurity } from "./security/PatientSecurity";
import { useOwnPin } from "./security/useOwnPin";
import { UserNotification } from "./UserNotification";

/** Single sections of the account, each at an address of its own. */
export const AccountSecurityPage = () => (
  <Container scrollEnabled id="apppatient-account-security">
    <PatientSecurity {...useOwnPin()} />
  </Container>
);

export const AccountNotificationsPage = () => (
  <Container scrollEnabled id="apppatient-account-notifications">
    <UserNotification />
  </Container>
);

export const AccountManagementPage = () => (
  <Container scrollEnabled id="apppatient-account-management">
    <PatientManagement />
  </Container>
);
