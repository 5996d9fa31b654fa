export { PatientAppointmentBooking } from "./PatientAppointmentBooking";
export { PatientAppointmentDetail } from "./PatientAppointmentDetail";
export { PatientAppointmentList } from "./PatientAppointmentList";
export { AppointmentList } from "./staff/AppointmentList";
export { useBooking } from "./useBooking";
