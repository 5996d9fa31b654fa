export { PatientAppointmentBooking } from "./PatientAppointmentBooking";
export { useBooking } from "./useBooking";
