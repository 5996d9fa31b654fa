export { DependentAdd } from "./DependentAdd";
export { GuardianshipFields } from "./GuardianshipFields";
export { GuardianshipRequestModal } from "./GuardianshipRequestModal";
export {
  facilityOptions,
  formatPhone,
  relatedFacilities,
  resolveGuardianshipRequest,
} from "./guardianshipRequest";
