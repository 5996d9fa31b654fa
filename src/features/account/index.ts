export { PatientManagement } from "./management/PatientManagement";
export { PatientProfile } from "./PatientProfile";
export { PatientSecurity } from "./security/PatientSecurity";
export { UserSecurity } from "./security/UserSecurity";
export { UserSecurityChange } from "./security/UserSecurityChange";
export { UserNotification } from "./UserNotification";
