/*
 * Looks up organizations, practitioners and roles, partly by FHIR search and partly from endpoints
 * that answer with finished lists. Each method takes a context first and returns the function that
 * sends the request. `facilityDoctorOptions` sends nothing: it turns rows such as those of
 * `getFacilityDoctors` into lookup tables.
 */
import type { Organization, Practitioner, PractitionerRole, Slot } from "fhir/r4";
import { orListed } from "./orListed";
import { patientEndpoints } from "./patientEndpoints";
import type { CanGet, CanRead, CanSearch } from "./requestContext";

interface FacilityDoctor {
  /** Id of the facility's Organization. */
  facility: string;
  role: PractitionerRole;
  practitioner: Practitioner;
}

export interface Availability {
  slots?: Slot[];
  /** Starts of taken times, in milliseconds since 1970. */
  bookedStarts?: number[];
}

const { directory } = patientEndpoints;

export const directoryService = {
  getInsurers: (context: CanSearch) => () =>
    context.searchResources<Organization>("Organization", { type: "ins" }),

  // Without a parent, or with an empty one, `partof` is left out and organizations of all levels
  // are searched.
  getDepartments: (context: CanSearch) => (parent?: string) =>
    context.searchResources<Organization>("Organization", {
      ...(parent && { partof: parent }),
      _count: 1000,
    }),

  getPractitionerRoles: (context: CanSearch) => (organization: string) =>
    context.searchResources<PractitionerRole>("PractitionerRole", { organization, _count: 1000 }),

  getFacilities: (context: CanGet) => () => context.get<Organization[]>(directory.facilities),

  // `orListed` receives the direct read and the facilities' listing as functions, so neither
  // request has started at this point.
  getFacility: (context: CanRead & CanGet) => (id: string) =>
    orListed(
      id,
      () => context.readResource<Organization>("Organization", id),
      directoryService.getFacilities(context),
    ),

  getFacilityDoctors: (context: CanGet) => () => context.get<FacilityDoctor[]>(directory.facilityDoctors),

  /** The doctors that a patient can book. */
  getDoctors: (context: CanGet) => () => context.get<Practitioner[]>(directory.doctors),

  getAvailability: (context: CanGet) => (practitionerId: string) =>
    context.get<Availability>(directory.availability(practitionerId)),

  getPractitioners: (context: CanSearch) => () =>
    context.searchResources<Practitioner>("Practitioner", { _count: 1000 }),
};

/** The doctors to choose from at each facility, and each practitioner by reference. */
export function facilityDoctorOptions(rows?: readonly FacilityDoctor[] | null) {
  const physicianOptionsByProvider: Record<string, Record<string, PractitionerRole>> = {};
  const physicianByReference: Record<string, Practitioner> = {};
  for (const { facility, role, practitioner } of rows ?? []) {
    // Both ids become keys below; without this check a row lacking one would be filed under the
    // text "undefined".
    if (!role?.id || !practitioner?.id) continue;
    physicianOptionsByProvider[facility] ??= {};
    physicianOptionsByProvider[facility][role.id] = role;
    // A doctor with roles at two facilities is listed under both above but has one entry here,
    // taken from the last row.
    physicianByReference[`Practitioner/${practitioner.id}`] = practitioner;
  }
  return { physicianOptionsByProvider, physicianByReference };
}
