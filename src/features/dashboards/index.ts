export { PatientDashboard } from "./PatientDashboard";
export { AdminDashboard } from "./staff/AdminDashboard";
export { EHRDashboard } from "./staff/EHRDashboard";
export { InsurerDashboard } from "./staff/InsurerDashboard";
