export { DepartmentAdd } from "./departments/DepartmentAdd";
export { DepartmentDetail } from "./departments/DepartmentDetail";
export { DepartmentList } from "./departments/DepartmentList";
export { DepartmentServices } from "./departments/DepartmentServices";
export { ServiceList } from "./departments/ServiceList";
export { HealthcareProviderDetail } from "./directory/HealthcareProviderDetail";
export { HealthcareProviderDoctorList } from "./directory/HealthcareProviderDoctorList";
export { HealthcareProviderList } from "./directory/HealthcareProviderList";
