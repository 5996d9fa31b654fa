export { ServiceList } from "./departments/ServiceList";
export { HealthcareProviderDetail } from "./directory/HealthcareProviderDetail";
export { HealthcareProviderDoctorList } from "./directory/HealthcareProviderDoctorList";
export { HealthcareProviderList } from "./directory/HealthcareProviderList";
