export { PatientManagementList } from "./PatientManagementList";
