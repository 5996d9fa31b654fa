/*
 * Resolves the signed-in user's own role and shares the facility's list of roles for a short
 * while. What is shared is the promise, not its answer, so callers that come while the request is
 * running wait for the same one. It is kept in module state together with the session token it was
 * asked with.
 */
import type { Organization, Practitioner, PractitionerRole, Reference } from "fhir/r4";
import type { FhirStateSync } from "#/core/FhirStateSync";
import { general$, generalActions } from "#/core/stores";

type Resolved<T> = Reference & { resource?: T };

export type EhrRole = Omit<PractitionerRole, "practitioner" | "organization"> & {
  practitioner?: Resolved<Practitioner>;
  organization?: Resolved<Organization>;
};

const SHARED_FOR = 30_000;

let shared: { token?: string; startedAt: number; roles: Promise<PractitionerRole[]> } | undefined;

/** The signed-in user's own role, with the practitioner and the organization behind it. */
export async function getEhrRole(fhirSync?: FhirStateSync): Promise<EhrRole | undefined> {
  const reference = generalActions.getUserRole();
  if (!fhirSync || !reference) return undefined;
  const role = await fhirSync.readReference<PractitionerRole>(reference);
  if (!role) return undefined;

  const { practitioner, organization } = role;
  // A reference that the role lacks stays absent, while one that is present gains its `resource`
  // and keeps its other fields.
  return {
    ...role,
    ...(practitioner && {
      practitioner: { ...practitioner, resource: await fhirSync.readReference<Practitioner>(practitioner) },
    }),
    ...(organization && {
      organization: { ...organization, resource: await fhirSync.readReference<Organization>(organization) },
    }),
  };
}

/** The facility's roles. However many screens of one session ask within half a minute, the server is asked once. */
export async function getEhrRoles(fhirSync?: FhirStateSync): Promise<PractitionerRole[] | undefined> {
  if (!fhirSync) return undefined;
  const token = general$.authState.token.get();
  // Age counts from the start of the request: after 29.9 seconds the list is still shared, at 30
  // it is fetched again, as it is under another token.
  if (shared && shared.token === token && Date.now() - shared.startedAt < SHARED_FOR) return shared.roles;

  const request = {
    token,
    startedAt: Date.now(),
    roles: fhirSync.get<PractitionerRole[]>("ehr/practitioner-roles?_include=PractitionerRole:practitioner"),
  };
  shared = request;
  try {
    return await request.roles;
  } catch (error) {
    // Forgetting a failure lets the next call ask again. The comparison keeps an older request
    // that fails late from discarding a newer one.
    if (shared === request) shared = undefined;
    throw error;
  }
}

/**
 * A request under way isn't cancelled, and those waiting still get its answer.
 */
export function clearEhrRolesCache(): void {
  shared = undefined;
}
