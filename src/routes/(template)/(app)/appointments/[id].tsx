export { AppointmentPage as default } from "#/features/appointments/AppointmentPage";
