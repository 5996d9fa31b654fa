import { isDoctorRole } from "#/fhir/display";
import type { Routes } from "../backend";
import { idOf } from "../fhir/references";
import { notFound } from "../httpError";
import type { Storage } from "../storage";
import { facilitiesIn, facilityOfRole } from "./facilities";
import { openingsOf } from "./freeSlots";

/** Every role of every doctor, with the person and the place. */
export const doctorRolesIn = (storage: Storage) =>
  storage.list("PractitionerRole").flatMap((role) => {
    const practitioner = storage.read("Practitioner", idOf(role.practitioner?.reference));
    const facility = facilityOfRole(storage, role);
    const resolved = { ...role.practitioner, resource: practitioner };
    if (!practitioner || !facility || !isDoctorRole({ ...role, practitioner: resolved })) return [];
    return { facility: facility.id, role, practitioner };
  });

export const directoryRoutes: Routes = (api, { storage, now }) => {
  api.get("/patient/directory/facilities", () => facilitiesIn(storage));

  api.get("/patient/directory/facility-doctors", () => doctorRolesIn(storage));

  api.get("/patient/directory/doctors", () => [
    ...new Map(doctorRolesIn(storage).map(({ practitioner }) => [practitioner.id, practitioner])).values(),
  ]);

  api.get<{ Params: { id: string } }>("/patient/directory/doctors/:id/availability", ({ params: { id } }) => {
    const roles = doctorRolesIn(storage).filter(({ practitioner }) => practitioner.id === id);
    if (!roles.length) throw notFound();
    return openingsOf(
      storage,
      roles.map(({ role }) => `PractitionerRole/${role.id}`),
      now(),
    );
  });
};
