import type { Appointment, Practitioner, PractitionerRole, Schedule, Slot } from "fhir/r4";
import { splitSlot } from "#/fhir/slots";
import { directoryService } from "./directoryService";
import { orListed } from "./orListed";
import { patientEndpoints } from "./patientEndpoints";
import type { CanGet, CanMutate, CanRead, CanSearch } from "./requestContext";

const { appointments } = patientEndpoints;

export const appointmentsService = {
  /** The user's own and those of the dependents whose records are open. */
  getAppointments: (context: CanGet) => () => context.get<Appointment[]>(appointments.base),

  readAppointment: (context: CanGet) => (id: string) =>
    orListed(
      id,
      () => context.get<Appointment>(appointments.byId(id)),
      appointmentsService.getAppointments(context),
    ),

  /** Confirms, cancels or moves it as the patient has `seen` it. */
  updateAppointment: (context: CanMutate) => (appointment: Appointment, seen?: Appointment) =>
    context.mutate<Appointment>(appointments.base, "PUT", appointment, { before: seen }),

  /** The times to which the appointment can be moved. */
  getAppointmentSlots:
    (context?: CanGet) =>
    async (appointmentId: string): Promise<Slot[] | undefined> => {
      const slots = await context?.get<Slot[] | undefined>(appointments.slots(appointmentId));
      return slots ? bookablePieces(slots) : undefined;
    },

  getDoctor: (context: CanRead & CanGet) => (practitionerId: string) =>
    orListed(
      practitionerId,
      () => context.readResource<Practitioner>("Practitioner", practitionerId),
      directoryService.getDoctors(context),
    ),

  getDoctorRoles: (context: CanSearch) => (practitionerId: string) =>
    context.searchResources<PractitionerRole>("PractitionerRole", {
      practitioner: `Practitioner/${practitionerId}`,
      _count: ALL,
    }),

  /** The times at which a doctor's role can be booked. */
  getFreeTimes: (context: CanSearch) => async (roleId: string) => {
    const ofRole = { actor: `PractitionerRole/${roleId}`, _count: ALL };
    const [schedules, appointments] = await Promise.all([
      context.searchResources<Schedule>("Schedule", ofRole),
      context.searchResources<Appointment>("Appointment", ofRole),
    ]);
    if (schedules.length === 0) return [];
    const schedule = schedules.map(({ id }) => `Schedule/${id}`).join(",");
    const slots = await context.searchResources<Slot>("Slot", { schedule, _count: ALL });
    return untakenPieces(slots, appointments);
  },

  /** Without a connection the answer has no id yet: there is no page of it to open. */
  bookAppointment: (context: CanMutate) => (appointment: Appointment) =>
    context.mutate<Appointment>(appointments.base, "POST", appointment),
};

const ALL = 1000;
const OVER: ReadonlySet<string> = new Set(["cancelled", "noshow", "entered-in-error"]);

/** Only equal starts collide; the server judges times that overlap in another way. */
function untakenPieces(slots: Slot[], appointments: Appointment[]): Slot[] {
  const now = Date.now();
  const taken = new Set(
    appointments.filter(({ status }) => !OVER.has(status)).map(({ start = "" }) => Date.parse(start)),
  );
  return slots
    .filter(({ status }) => !status || status === "free")
    .flatMap(splitSlot)
    .filter(({ start }) => Date.parse(start) > now && !taken.has(Date.parse(start)));
}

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
