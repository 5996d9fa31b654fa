import type { Appointment, Slot } from "fhir/r4";
import { splitSlot } from "#/fhir/slots";
import { idOf, referenceTexts } from "../fhir/references";
import type { Storage } from "../storage";

const OVER: ReadonlySet<string> = new Set(["cancelled", "noshow", "entered-in-error"]);

export const isLive = ({ status }: Appointment) => !OVER.has(status);

export const actorsOf = ({ participant }: Appointment) =>
  participant.flatMap(({ actor }) => referenceTexts(actor));

type Time = Pick<Appointment, "start" | "end">;

const lengthOf = ({ start = "", end = "" }: Time) => Date.parse(end) - Date.parse(start);

const overlaps = (one: Time, other: Time) =>
  Date.parse(one.start ?? "") < Date.parse(other.end ?? other.start ?? "") &&
  Date.parse(other.start ?? "") < Date.parse(one.end ?? one.start ?? "");

/** A doctor can't be in two places: what is booked under one role takes the time of the others. */
function rolesOfSameDoctors(storage: Storage, roles: string[]) {
  const doctors = new Set(
    roles.map((text) => storage.read("PractitionerRole", idOf(text))?.practitioner?.reference),
  );
  return storage
    .list("PractitionerRole")
    .filter(({ practitioner }) => practitioner?.reference && doctors.has(practitioner.reference))
    .map(({ id }) => `PractitionerRole/${id}`);
}

/** The free times of roles that still lie ahead, whole, and the appointments that take some of them. */
export function openingsOf(storage: Storage, roles: string[], now: number) {
  const schedules = new Set(
    storage
      .list("Schedule")
      .filter(({ actor }) => referenceTexts(actor).some((text) => roles.includes(text)))
      .map(({ id }) => `Schedule/${id}`),
  );
  const slots = storage
    .list("Slot")
    .filter(
      ({ schedule, status, start, end }) =>
        status === "free" && schedules.has(schedule.reference ?? "") && start && Date.parse(end) > now,
    );
  const allRoles = rolesOfSameDoctors(storage, roles);
  const taken = storage
    .list("Appointment")
    .filter(
      (appointment) => isLive(appointment) && actorsOf(appointment).some((text) => allRoles.includes(text)),
    );
  return { slots, taken };
}

/** The pieces that can be booked. */
export function freePieces(storage: Storage, roles: string[], now: number): Slot[] {
  const { slots, taken } = openingsOf(storage, roles, now);
  return slots
    .flatMap(splitSlot)
    .filter((piece) => Date.parse(piece.start) > now && !taken.some((other) => overlaps(piece, other)));
}

/** The free time that holds the wanted one; nothing when there is none, it has begun, or somebody has it. */
export function freeSlotFor(
  storage: Storage,
  roles: string[],
  { id, start = "", end = "" }: Appointment,
  now: number,
) {
  const { slots, taken } = openingsOf(storage, roles, now);
  if (!(Date.parse(start) > now)) return undefined;
  if (taken.some((other) => other.id !== id && overlaps({ start, end }, other))) return undefined;
  // Nobody takes a doctor's whole day: a visit is as long as the pieces that are offered.
  const isOffered = (piece: Slot) => lengthOf({ start, end }) <= lengthOf(piece);
  return slots.find(
    (slot) =>
      Date.parse(slot.start) <= Date.parse(start) &&
      Date.parse(end) <= Date.parse(slot.end) &&
      splitSlot(slot).some(isOffered),
  );
}
