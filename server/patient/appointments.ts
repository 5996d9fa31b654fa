/*
 * Lets patients see, book and change their appointments. A booking is checked against the
 * patient's records, the doctor's other visits that day and the free slots, then stored as pending
 * for the doctor's side to answer. A change starts from the stored appointment and takes over only
 * what patientChange allows.
 */
import { randomUUID } from "node:crypto";
import type { Appointment, Reference } from "fhir/r4";
import { additionName, nameExtension } from "#/fhir/additionName";
import type { Routes } from "../backend";
import { facilityOfRole, tenantIdOf } from "../clinic/facilities";
import { actorsOf, freePieces, freeSlotFor, isLive } from "../clinic/freeSlots";
import { dateOf } from "../dates";
import { readResource } from "../fhir/readResource";
import { idOf } from "../fhir/references";
import { HttpError } from "../httpError";
import type { ResourceOf } from "../storage";
import { patientChange } from "./appointmentChanges";
import { addOwnReads } from "./ownReads";
import { ownRecords } from "./ownRecords";

/** The facilities' clocks are an hour ahead of UTC all year. */
const CLOCK_OFFSET = 3_600_000;

/**
 * The offset is added before the date is taken: a visit at 23:30 UTC on 9 March starts at 00:30
 * local time and belongs to 10 March.
 */
const localDay = (start = "") => dateOf(Date.parse(start) + CLOCK_OFFSET);

/**
 * The slash matters: without it "Practitioner" would also find "PractitionerRole/..." references.
 */
const actors = (appointment: Appointment, type: string) =>
  actorsOf(appointment).filter((text) => text.startsWith(`${type}/`));

function checkedAppointment(body: unknown): Appointment {
  const appointment = readResource("Appointment", body);
  const { start = "", end = "" } = appointment;
  // Negated so that a missing or unreadable time is refused too: it parses to NaN, and any
  // comparison with NaN is false.
  if (!(Date.parse(start) < Date.parse(end))) throw new HttpError(422, "invalid_time");
  return appointment;
}

export const appointmentRoutes: Routes = (api, backend) => {
  const { storage, sharing, now } = backend;

  /** Reference to the free time that holds the appointment's. */
  const freeSlot = (roles: string[], appointment: Appointment): Reference[] => {
    const slot = freeSlotFor(storage, roles, appointment, now());
    if (!slot) throw new HttpError(409, "slot_taken");
    return [{ reference: `Slot/${slot.id}` }];
  };

  addOwnReads(api, backend, "/patient/appointments", {
    type: "Appointment",
    date: ({ start }) => start,
    isAhead: (appointment) => isLive(appointment) && Date.parse(appointment.start ?? "") > now(),
  });

  api.get<{ Params: { id: string } }>("/patient/appointments/:id/slots", (request) => {
    const { read, answer } = ownRecords(backend, request);
    // The roles come from the stored appointment, so the slots offered are those of the doctor
    // already chosen.
    const roles = actors(read("Appointment", request.params.id), "PractitionerRole");
    return answer(freePieces(storage, roles, now()));
  });

  api.post("/patient/appointments", (request) => {
    const { checkOpen, findAdded, answer } = ownRecords(backend, request);
    const wanted = checkedAppointment(request.body);
    const [patient] = actors(wanted, "Patient");
    const [roleReference] = actors(wanted, "PractitionerRole");
    checkOpen(idOf(patient));
    // A booking sent twice gets the first one back. This has to come before the check for a visit
    // that day, which the first booking would otherwise trip.
    const known = findAdded("Appointment", wanted);
    if (known) return answer(known);
    const role = storage.read("PractitionerRole", idOf(roleReference));
    if (!role) throw new HttpError(422, "unknown_doctor");

    const doctor = role.practitioner?.reference;
    // Compares the doctor behind the role, since one doctor can have roles at several facilities
    // and a visit at any of them counts.
    const isSameDoctor = (text: string) =>
      storage.read("PractitionerRole", idOf(text))?.practitioner?.reference === doctor;
    const hasVisitThatDay = storage
      .list("Appointment")
      .some(
        (other) =>
          isLive(other) &&
          other.start &&
          localDay(other.start) === localDay(wanted.start) &&
          actorsOf(other).includes(patient) &&
          actors(other, "PractitionerRole").some(isSameDoctor),
      );
    if (hasVisitThatDay) throw new HttpError(409, "already_booked");
    const slot = freeSlot([roleReference], wanted);

    const facility = facilityOfRole(storage, role);
    const name = additionName(wanted);
    const { start, end, appointmentType, reasonCode } = wanted;
    // Built field by field from the request, so a client can't set its own status, slot or
    // creation time. The patient has agreed by booking; the doctor's role still has to.
    const booked: ResourceOf<"Appointment"> = {
      resourceType: "Appointment",
      id: randomUUID(),
      status: "pending",
      created: new Date(now()).toISOString(),
      start,
      end,
      slot,
      appointmentType,
      reasonCode,
      participant: [
        { actor: { reference: roleReference }, status: "needs-action" },
        { actor: { reference: patient }, status: "accepted" },
      ],
      extension: [
        { url: "booked-by", extension: [{ url: "by", valueCode: "patient" }] },
        ...(facility?.name ? [{ url: "organization", valueString: facility.name }] : []),
        ...(name ? [nameExtension(name)] : []),
      ],
    };
    // The booking and the facility's access to the patient's record are stored together or not at
    // all.
    storage.transaction(() => {
      storage.write(booked);
      if (facility) sharing.authorize(idOf(patient), tenantIdOf(facility));
    });
    return answer(booked);
  });

  api.put("/patient/appointments", (request) => {
    const { read, answer } = ownRecords(backend, request);
    const wanted = checkedAppointment(request.body);
    const stored = read("Appointment", wanted.id ?? "");
    const change = patientChange(stored, wanted);
    const changed = { ...stored, ...change };
    // Only a move brings a new start, and only then is a slot sought. Cancelling and confirming
    // keep the stored slot, even if it would no longer count as free.
    const slot = change.start && freeSlot(actors(stored, "PractitionerRole"), changed);
    return answer(storage.write({ ...changed, ...(slot && { slot }) }));
  });
};
