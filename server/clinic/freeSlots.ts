import type { Appointment, Slot } from "fhir/r4";
import { splitSlot } from "#/fhir/slots";
import { referenceTexts } from "../fhir/references";
import type { Storage } from "../storage";

const OVER: ReadonlySet<string> = new Set(["cancelled", "noshow", "entered-in-error"]);

export const isLive = ({ status }: Appointment) => !OVER.has(status);

export const actorsOf = ({ participant }: Appointment) =>
  participant.flatMap(({ actor }) => referenceTexts(actor));

/** The free times of roles that still lie ahead, whole, and the starts at which one of them is taken. */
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
  const bookedStarts = storage
    .list("Appointment")
    .filter(
      (appointment) => isLive(appointment) && actorsOf(appointment).some((text) => roles.includes(text)),
    )
    .flatMap(({ start }) => (start ? Date.parse(start) : []));
  return { slots, bookedStarts };
}

/** The pieces that can be booked. */
export function freePieces(storage: Storage, roles: string[], now: number): Slot[] {
  const { slots, bookedStarts } = openingsOf(storage, roles, now);
  const taken = new Set(bookedStarts);
  return slots.flatMap(splitSlot).filter(({ start }) => {
    const time = Date.parse(start);
    return time > now && !taken.has(time);
  });
}
