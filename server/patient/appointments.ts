import { randomUUID } from "node:crypto";
import type { Appointment, AppointmentParticipant } from "fhir/r4";
import type { Routes } from "../backend";
import { facilityOfRole, tenantIdOf } from "../clinic/facilities";
import { actorsOf, freePieces, isLive } from "../clinic/freeSlots";
import { dateOf } from "../dates";
import { readResource } from "../fhir/readResource";
import { idOf } from "../fhir/references";
import { HttpError } from "../httpError";
import type { ResourceOf } from "../storage";
import { addOwnReads } from "./ownReads";
import { ownRecords } from "./ownRecords";

const CAMEROON_OFFSET = 3_600_000;

const localDay = (start = "") => dateOf(Date.parse(start) + CAMEROON_OFFSET);
const actors = (appointment: Appointment, type: string) =>
  actorsOf(appointment).filter((text) => text.startsWith(`${type}/`));

function checkedAppointment(body: unknown): Appointment {
  const appointment = readResource("Appointment", body);
  const { start = "", end = "" } = appointment;
  if (!(Date.parse(start) < Date.parse(end))) throw new HttpError(422, "invalid_time");
  return appointment;
}

export const appointmentRoutes: Routes = (api, backend) => {
  const { storage, sharing, now } = backend;

  const checkFree = (roles: string[], { start, end }: Appointment) => {
    const isFree = freePieces(storage, roles, now()).some(
      (piece) =>
        Date.parse(piece.start) === Date.parse(start ?? "") && Date.parse(end ?? "") <= Date.parse(piece.end),
    );
    if (!isFree) throw new HttpError(409, "slot_taken");
  };

  addOwnReads(api, backend, "/patient/appointments", { type: "Appointment", date: ({ start }) => start });

  api.get<{ Params: { id: string } }>("/patient/appointments/:id/slots", (request) => {
    const { read, answer } = ownRecords(backend, request);
    const roles = actors(read("Appointment", request.params.id), "PractitionerRole");
    return answer(freePieces(storage, roles, now()));
  });

  api.post("/patient/appointments", (request) => {
    const { checkOpen, answer } = ownRecords(backend, request);
    const wanted = checkedAppointment(request.body);
    const [patient] = actors(wanted, "Patient");
    const [roleReference] = actors(wanted, "PractitionerRole");
    checkOpen(idOf(patient));
    const role = storage.read("PractitionerRole", idOf(roleReference));
    if (!role) throw new HttpError(422, "unknown_doctor");

    const doctor = role.practitioner?.reference;
    const isSameDoctor = (text: string) =>
      storage.read("PractitionerRole", idOf(text))?.practitioner?.reference === doctor;
    const hasVisitThatDay = storage
      .list("Appointment")
      .some(
        (other) =>
          isLive(other) &&
          localDay(other.start) === localDay(wanted.start) &&
          actorsOf(other).includes(patient) &&
          actors(other, "PractitionerRole").some(isSameDoctor),
      );
    if (hasVisitThatDay) throw new HttpError(409, "already_booked");
    checkFree([roleReference], wanted);

    const facility = facilityOfRole(storage, role);
    const { start, end, slot, appointmentType, reasonCode } = wanted;
    const booked: ResourceOf<"Appointment"> = {
      resourceType: "Appointment",
      id: randomUUID(),
      status: "pending",
      created: new Date(now()).toISOString(),
      start,
      end,
      slot: slot?.map(({ reference }) => ({ reference })),
      appointmentType,
      reasonCode,
      participant: [
        { actor: { reference: roleReference }, status: "needs-action" },
        { actor: { reference: patient }, status: "accepted" },
      ],
      extension: [
        { url: "booked-by", extension: [{ url: "by", valueCode: "patient" }] },
        ...(facility?.name ? [{ url: "organization", valueString: facility.name }] : []),
      ],
    };
    storage.transaction(() => {
      storage.write(booked);
      if (facility) sharing.authorize(idOf(patient), tenantIdOf(facility));
    });
    return answer(booked);
  });

  // Patients cancel, confirm or move their appointments; everything else stays as it is.
  api.put("/patient/appointments", (request) => {
    const { read, mayOpen, answer } = ownRecords(backend, request);
    const wanted = checkedAppointment(request.body);
    const stored = read("Appointment", wanted.id ?? "");
    if (!isLive(stored) || stored.status === "fulfilled") throw new HttpError(409, "appointment_over");
    const isAsked = stored.participant.some(
      ({ actor, status }) => status === "needs-action" && mayOpen(idOf(actor?.reference)),
    );

    const withAnswers = (role: AppointmentParticipant["status"]): AppointmentParticipant[] =>
      stored.participant.map((entry) =>
        entry.actor?.reference?.startsWith("Patient/")
          ? { ...entry, status: "accepted" }
          : { ...entry, status: role },
      );

    const change = (): Partial<Appointment> => {
      if (wanted.status === "cancelled") {
        const { extension = stored.extension, cancelationReason } = wanted;
        return { status: "cancelled", extension, cancelationReason };
      }
      const isMoved = Date.parse(wanted.start ?? "") !== Date.parse(stored.start ?? "");
      if (isMoved) {
        checkFree(actors(stored, "PractitionerRole"), wanted);
        const { start, end } = wanted;
        return { status: "pending", start, end, slot: undefined, participant: withAnswers("needs-action") };
      }
      if (wanted.status === "booked" && isAsked)
        return { status: "booked", participant: withAnswers("accepted") };
      if (wanted.status === stored.status) return {};
      throw new HttpError(422, "invalid_change");
    };

    return answer(storage.write({ ...stored, ...change() }));
  });
};
