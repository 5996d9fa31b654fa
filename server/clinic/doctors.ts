/*
 * Joins stored practitioner roles with their person and facility, and leaves out a role that lacks
 * either or isn't a doctor's.
 */
import { isDoctorRole } from "#/fhir/roles";
import { idOf } from "../fhir/references";
import type { Storage } from "../storage";
import { facilityOfRole } from "./facilities";

/** Every role of every doctor, with the person and the place. */
export const doctorRolesIn = (storage: Storage) =>
  storage.list("PractitionerRole").flatMap((role) => {
    const practitioner = storage.read("Practitioner", idOf(role.practitioner?.reference));
    const facility = facilityOfRole(storage, role);
    // Embeds the person for the role check alone; the row returns the role as stored.
    const resolved = { ...role.practitioner, resource: practitioner };
    if (!practitioner || !facility || !isDoctorRole({ ...role, practitioner: resolved })) return [];
    return { facility: facility.id, role, practitioner };
  });
