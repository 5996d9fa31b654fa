export { EHRPatientAppointments } from "./EHRPatientAppointments";
export { EHRPatientConsultation } from "./EHRPatientConsultation";
export { PatientManagementList } from "./PatientManagementList";
export { PatientSearch } from "./PatientSearch";
