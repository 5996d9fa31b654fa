export { PatientAppointmentBooking } from "./PatientAppointmentBooking";
export { PatientAppointmentDetail } from "./PatientAppointmentDetail";
export { PatientAppointmentList } from "./PatientAppointmentList";
export { useBooking } from "./useBooking";
