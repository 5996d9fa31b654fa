export { OperatingHours } from "./administration/OperatingHours";
export { Permissions } from "./administration/Permissions";
export { PortalSettings } from "./administration/PortalSettings";
export { ReviewList } from "./administration/ReviewList";
export { HealthcareProviderGeneralInfo } from "./agreements/HealthcareProviderGeneralInfo";
export { HealthcareProviderPrice } from "./agreements/HealthcareProviderPrice";
export { InsurerHealthcareProviderDetail } from "./agreements/InsurerHealthcareProviderDetail";
export { DepartmentAdd } from "./departments/DepartmentAdd";
export { DepartmentDetail } from "./departments/DepartmentDetail";
export { DepartmentList } from "./departments/DepartmentList";
export { DepartmentServices } from "./departments/DepartmentServices";
export { ServiceList } from "./departments/ServiceList";
export { HealthcareProviderDetail } from "./directory/HealthcareProviderDetail";
export { HealthcareProviderDoctorDetail } from "./directory/HealthcareProviderDoctorDetail";
export { HealthcareProviderDoctorList } from "./directory/HealthcareProviderDoctorList";
export { HealthcareProviderList } from "./directory/HealthcareProviderList";
export { AdminHealthcareProviderAdd } from "./prototypes/AdminHealthcareProviderAdd";
export { AdminHealthcareProviderDepartmentAdd } from "./prototypes/AdminHealthcareProviderDepartmentAdd";
export { AdminHealthcareProviderDepartmentDoctorAdd } from "./prototypes/AdminHealthcareProviderDepartmentDoctorAdd";
export { AdminHealthcareProviderDepartmentServiceAdd } from "./prototypes/AdminHealthcareProviderDepartmentServiceAdd";
export { AdminHealthcareProviderDepartmentServiceDetail } from "./prototypes/AdminHealthcareProviderDepartmentServiceDetail";
export { AdminHealthcareProviderDoctorAdd } from "./prototypes/AdminHealthcareProviderDoctorAdd";
export { AdminHealthcareProviderDoctorDetail } from "./prototypes/AdminHealthcareProviderDoctorDetail";
export { AdminInsurerAdd } from "./prototypes/AdminInsurerAdd";
export { AdminInsurerDepartmentAdd } from "./prototypes/AdminInsurerDepartmentAdd";
export {
  AdminBrokerDetail,
  AdminHealthcareProviderDepartmentDoctorDetail,
  AdminHealthcareProviderDetail,
  AdminInsurerDepartmentDetail,
  AdminInsurerDetail,
} from "./prototypes/details";
export { GeographicalAreaAdd } from "./prototypes/GeographicalAreaAdd";
export {
  AdminBrokerList,
  AdminGeographicalArea,
  AdminHealthcareProviderDepartmentDoctorList,
  AdminHealthcareProviderDepartmentList,
  AdminHealthcareProviderDepartmentServiceList,
  AdminHealthcareProviderDoctorList,
  AdminHealthcareProviderList,
  AdminInsurerDepartmentList,
  AdminInsurerList,
  AdminSubscriberList,
  SubscriberHealthcareProviderList,
} from "./prototypes/lists";
export { SubscriberAdd } from "./prototypes/SubscriberAdd";
export { SubscriberHealthcareProviderAdd } from "./prototypes/SubscriberHealthcareProviderAdd";
export { SubscriberPolicyDetail } from "./subscribers/SubscriberPolicyDetail";
export { SubscriberPolicyList } from "./subscribers/SubscriberPolicyList";
