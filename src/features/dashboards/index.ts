export { PatientDashboard } from "./PatientDashboard";
