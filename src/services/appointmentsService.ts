import type { Appointment, Practitioner, PractitionerRole, Slot } from "fhir/r4";
import { splitSlot } from "#/fhir/slots";
import { patientEndpoints } from "./patientEndpoints";
import type { CanGet, CanMutate, CanRead, CanSearch } from "./requestContext";

const { appointments } = patientEndpoints;

export const appointmentsService = {
  /** The user's own and those of the dependents whose records are open. */
  getAppointments: (context: CanGet) => () => context.get<Appointment[]>(appointments.base),

  readAppointment: (context: CanGet) => (id: string) => context.get<Appointment>(appointments.byId(id)),

  /** Confirms, cancels or moves it. */
  updateAppointment: (context: CanMutate) => (appointment: Appointment) =>
    context.mutate<Appointment>(appointments.base, "PUT", appointment),

  /** The times to which the appointment can be moved. */
  getAppointmentSlots:
    (context?: CanGet) =>
    async (appointmentId: string): Promise<Slot[] | undefined> => {
      const slots = await context?.get<Slot[] | undefined>(appointments.slots(appointmentId));
      return slots ? bookablePieces(slots) : undefined;
    },

  getDoctor: (context: CanRead) => (practitionerId: string) =>
    context.readResource<Practitioner>("Practitioner", practitionerId),

  getDoctorRoles: (context: CanSearch) => (practitionerId: string) =>
    context.searchResources<PractitionerRole>("PractitionerRole", {
      practitioner: `Practitioner/${practitionerId}`,
    }),

  /** Without a connection the answer has no id yet: there is no page of it to open. */
  bookAppointment: (context: CanMutate) => (appointment: Appointment) =>
    context.mutate<Appointment>(appointments.base, "POST", appointment),
};

/** Future pieces only, each start once. */
function bookablePieces(slots: Slot[]): Slot[] {
  const now = Date.now();
  const starts = new Set<string>();
  return slots.flatMap(splitSlot).filter(({ start }) => {
    if (Date.parse(start) <= now || starts.has(start)) return false;
    starts.add(start);
    return true;
  });
}
