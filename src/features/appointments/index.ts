export { PatientAppointmentBooking } from "./PatientAppointmentBooking";
export { PatientAppointmentDetail } from "./PatientAppointmentDetail";
export { PatientAppointmentList } from "./PatientAppointmentList";
export { AppointmentScheduleForm } from "./schedules/AppointmentScheduleForm";
export { AppointmentSlotForm } from "./schedules/AppointmentSlotForm";
export { AppointmentList } from "./staff/AppointmentList";
export { useBooking } from "./useBooking";
