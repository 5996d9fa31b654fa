/*
 * Answers lookups of facilities, doctors and their free times, none of which depend on who asks.
 */
import type { Routes } from "../backend";
import { doctorRolesIn } from "../clinic/doctors";
import { facilitiesIn } from "../clinic/facilities";
import { openingsOf } from "../clinic/freeSlots";
import { notFound } from "../httpError";

export const directoryRoutes: Routes = (api, { storage, now }) => {
  api.get("/patient/directory/facilities", () => facilitiesIn(storage));

  api.get("/patient/directory/facility-doctors", () => doctorRolesIn(storage));

  // A doctor with several roles appears once, as the Map keeps one entry per id.
  api.get("/patient/directory/doctors", () => [
    ...new Map(doctorRolesIn(storage).map(({ practitioner }) => [practitioner.id, practitioner])).values(),
  ]);

  api.get<{ Params: { id: string } }>("/patient/directory/doctors/:id/availability", ({ params: { id } }) => {
    const roles = doctorRolesIn(storage).filter(({ practitioner }) => practitioner.id === id);
    if (!roles.length) throw notFound();
    const references = roles.map(({ role }) => `PractitionerRole/${role.id}`);
    const { slots, taken } = openingsOf(storage, references, now());
    // Starts become milliseconds since 1970; an appointment without one is dropped, as the empty
    // list vanishes in flatMap.
    return { slots, bookedStarts: taken.flatMap(({ start }) => (start ? Date.parse(start) : [])) };
  });
};
