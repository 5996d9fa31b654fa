/*
 * Works out which doctors' roles can be chosen and which of them belongs to the signed-in user.
 * Roles that were handed in, or else loaded from the facility, are reduced to one for each person,
 * and the user's own is looked up among them. Only if a doctor isn't found there does a second
 * query ask the server, and its role is then added to the options.
 */
import type { Practitioner, PractitionerRole } from "fhir/r4";
import { useState } from "react";
import { embedded } from "#/components/cards/resolved";
import type { FhirStateSync } from "#/core/FhirStateSync";
import { useQuery } from "#/core/hooks/useQuery";
import { general$, generalActions } from "#/core/stores";
import { parseReference } from "#/fhir/references";
import { isDoctorRole } from "#/fhir/roles";
import type { UserProfile } from "#/fhir/userProfile";
import { getEhrRoles } from "#/services/facility/practitionerRoles";
import { doctorOptions, type RoleOptions } from "./doctorOptions";

/** The doctors among a facility's roles, or all of them where none is marked as one. */
export function doctorRoleOptions(roles: readonly PractitionerRole[] = []): RoleOptions {
  const doctors = roles.filter(isDoctorRole);
  const offered = doctors.length > 0 ? doctors : roles;
  // Roles without an id can't be keyed and are left out.
  return Object.fromEntries(offered.flatMap((role) => (role.id ? [[role.id, role]] : [])));
}

/** The signed-in doctor's role among those offered. */
function ownRoleId(options: RoleOptions) {
  // The role in use comes first; failing that, any offered role of the same practitioner will do.
  const [, roleId] = parseReference(generalActions.getUserRole());
  if (roleId && options[roleId]) return roleId;
  const practitioner = generalActions.getUserPractitioner()?.reference;
  const own = Object.entries(options).find(([, role]) => role.practitioner?.reference === practitioner);
  // Without a practitioner of one's own, the search above would match a role that has none either,
  // as undefined equals undefined, so its result is dropped.
  return practitioner ? own?.[0] : undefined;
}

/** For a doctor whose role the facility's list doesn't hold: the server knows it. */
async function readOwnRole(fhirSync: FhirStateSync, options: RoleOptions) {
  const { user } = await fhirSync.get<{ user?: UserProfile }>("auth/me");
  if (!user) return undefined;
  // Stored before the role is asked for, so that getUserRole can answer from the fresh profile.
  general$.userProfile.set(user);
  const [, id] = parseReference(generalActions.getUserRole());
  if (!id) return undefined;
  const role = options[id] ?? (await fhirSync.readResource<PractitionerRole>("PractitionerRole", id));
  const { practitioner } = role ?? {};
  // A role that names no practitioner, or already carries the record, needs no further request.
  if (!role || !practitioner || embedded(practitioner)) return role;
  const resource = await fhirSync.readReference<Practitioner>(practitioner);
  return { ...role, practitioner: { ...practitioner, resource } as typeof practitioner };
}

/** Who can hold a new consultation. A doctor holds their own. */
export function useDoctorChoice(given?: RoleOptions) {
  // The function is passed, not called, so React runs it once and the answer stays the same while
  // mounted.
  const [isDoctor] = useState(generalActions.isUserDoctor);
  const { data: loaded, loading } = useQuery(
    async (fhirSync) => (given ? undefined : doctorRoleOptions(await getEhrRoles(fhirSync))),
    [!given],
  );
  const listed = doctorOptions(Object.values(given ?? loaded ?? {}));
  const listedId = isDoctor ? ownRoleId(listed) : undefined;
  // Waits until there is a list to search; before that every doctor would seem to be missing and
  // be read from the server.
  const isMissing = isDoctor && !listedId && !loading && !!(given || loaded);
  const { data: own, loading: isReadingOwn } = useQuery(
    async (fhirSync) => (isMissing ? readOwnRole(fhirSync, listed) : undefined),
    [isMissing],
  );

  // Someone listed under another role isn't offered twice.
  const isListed = Object.values(listed).some(
    ({ practitioner }) =>
      own?.practitioner?.reference && practitioner?.reference === own.practitioner.reference,
  );
  const options = own?.id && !isListed ? { ...listed, [own.id]: own } : listed;
  return { isDoctor, options, ownId: listedId ?? own?.id, isLoading: loading || isReadingOwn };
}
