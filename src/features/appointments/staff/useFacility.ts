/*
 * Loads roles, schedules and patients in separate queries and gives them out in one object. Each
 * part is usable before its answer arrives, as roles and schedules fall back on empty lists.
 * `isKnown` tells whether such an empty list is already an answer, and it doesn't wait for the
 * patients.
 */
import type { Patient, PractitionerRole, Schedule } from "fhir/r4";
import { useClient } from "#/core/ClientProvider";
import { makeOptionsById } from "#/core/hooks/useOptionsById";
import { usePermissions } from "#/core/hooks/usePermissions";
import { type QueryState, useQuery } from "#/core/hooks/useQuery";
import { getEhrRole, getEhrRoles } from "#/services/facility/practitionerRoles";

export type Facility = ReturnType<typeof useFacility>;

/**
 * Shared constants keep the same identity between renders, so hooks that depend on the lists don't
 * run again while there is no data.
 */
const NO_ROLES: PractitionerRole[] = [];
const NO_SCHEDULES: Schedule[] = [];

/**
 * A failed query counts as answered, otherwise `isKnown` could stay false after an error.
 */
const hasAnswer = ({ isLoaded, error }: Pick<QueryState<unknown>, "isLoaded" | "error">) =>
  isLoaded || error !== undefined;

/** Whom a facility's agenda is about. A doctor sees no colleagues. */
export function useFacility(given?: readonly Patient[]) {
  const isDoctor = usePermissions().hasRole("Doctor");
  const { searchResources } = useClient();
  const roles = useQuery(
    async (fhirSync) => {
      if (!isDoctor) return getEhrRoles(fhirSync);
      const own = await getEhrRole(fhirSync);
      return own ? [own as PractitionerRole] : NO_ROLES;
    },
    [isDoctor],
  );
  const schedules = useQuery(() => searchResources<Schedule>("Schedule", { _count: 1000 }));
  // The dependency is whether patients were given, not the array itself, so a caller passing a new
  // array on each render causes no new request.
  const patients = useQuery(async () => (given ? undefined : searchResources<Patient>("Patient")), [!given]);
  return {
    isDoctor,
    roles: roles.data ?? NO_ROLES,
    schedules: schedules.data ?? NO_SCHEDULES,
    /** The doctors can be told apart. */
    isKnown: hasAnswer(roles) && hasAnswer(schedules),
    patients: makeOptionsById(given ?? patients.data),
  };
}
