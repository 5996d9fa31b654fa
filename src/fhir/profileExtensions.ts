import type { Extension, Element as FhirElement, Organization, PractitionerRole, Resource } from "fhir/r4";
import { getExtension } from "./extensions";
import { getResourceFromReference, type ResourceMap } from "./references";

/** An extension of a user's profile, by its url. */
export type UserProfileExtensions =
  | {
      url: "tenant-id" | "phone-number" | "email" /** A `PatientDependent` as JSON. */ | "patient-dependents";
      valueString: string;
    }
  | { url: "roles" | "gender"; valueCode: string }
  | { url: "role" | "practitioner"; valueReference: NonNullable<Extension["valueReference"]> }
  | { url: "birth-date"; valueDate: string }
  | { url: "consent-last-updated"; valueDateTime: string }
  | {
      url:
        | `consent-authorization-${1 | 2 | 3 | 4}`
        | "pin-enabled"
        | "notifications-sms"
        | "notifications-email";
      valueBoolean: boolean;
    }
  /** One list holding every code, or one extension a code: servers send both. */
  | { url: "permissions" | "features"; extension: Extension[] }
  | { url: "permissions" | "features"; valueCode: string }
  | { url: "assistants"; extension: Extension[] };

/** A record that the user manages. */
export interface PatientDependent {
  patientId: string;
  /** "pending" and "refused" close the record to the user. */
  accessStatus?: string;
  active?: boolean;
  /** The user's own record. */
  self?: boolean;
}

export type ClosedAccess = "pending" | "refused";

type Profile = Pick<FhirElement, "extension"> | undefined;

const textOf = (url: string) => (profile: Profile) => getExtension(profile, url)?.valueString;

export const getUserTenantId = textOf("tenant-id");
export const getUserPhoneNumber = textOf("phone-number");
export const getUserEmail = textOf("email");

const codesOf = (url: string) => (profile: Profile) =>
  getExtension(profile, url)?.extension?.map((entry) => entry.valueCode);

export const getUserPermissions = codesOf("permissions");
export const getUserFeatures = codesOf("features");

export const getUserAssistants = (profile: Profile) =>
  getExtension(profile, "assistants")?.extension?.map((entry) => entry.valueReference?.reference);

function rewrite(profile: Profile, url: string, change: Partial<Extension>) {
  for (const extension of profile?.extension ?? []) {
    if (extension.url === url) Object.assign(extension, change);
  }
}

const codeEntries = (url: string, codes: readonly string[] = []) =>
  codes.map((valueCode): Extension => ({ url, valueCode }));

/** The setters below change the profile they are given, and only extensions that it already has. */
export function setUserPhoneNumber(profile: Profile, phoneNumber: string) {
  rewrite(profile, "phone-number", { valueString: phoneNumber });
}

export function setUserEmail(profile: Profile, email: string) {
  rewrite(profile, "email", { valueString: email });
}

export function setUserPermissions(profile: Profile, permissions?: readonly string[]) {
  rewrite(profile, "permissions", { extension: codeEntries("permission", permissions) });
}

export function setUserFeatures(profile: Profile, features?: readonly string[]) {
  rewrite(profile, "features", { extension: codeEntries("feature", features) });
}

/** A copy of the profile with these assistants and no others. */
export function setUserAssistants<P extends NonNullable<Profile>>(
  profile: P,
  references: readonly string[] = [],
): P {
  const others = (profile.extension ?? []).filter((extension) => extension.url !== "assistants");
  const assistants: Extension = {
    url: "assistants",
    extension: references.map((reference) => ({ url: "assistant", valueReference: { reference } })),
  };
  return { ...profile, extension: [...others, assistants] };
}

/** The records that a profile lists. An entry that can't be read is left out. */
export const patientDependents = (extensions: readonly Extension[] = []): PatientDependent[] =>
  extensions.filter(({ url }) => url === "patient-dependents").flatMap(readDependent);

function readDependent({ valueString }: Extension): PatientDependent[] {
  try {
    const dependent: PatientDependent | null = JSON.parse(valueString || "null");
    return dependent?.patientId ? [dependent] : [];
  } catch {
    return [];
  }
}

const isClosed = (status: string | undefined): status is ClosedAccess =>
  status === "pending" || status === "refused";

const closedDependents = (extensions?: readonly Extension[]) =>
  patientDependents(extensions).flatMap(({ patientId, accessStatus }) =>
    isClosed(accessStatus) ? [{ patientId, accessStatus }] : [],
  );

/** Patients whose records the user is listed for but may not open. */
export const closedDependentIds = (extensions?: readonly Extension[]) =>
  closedDependents(extensions).map((dependent) => dependent.patientId);

/** Why the user may not open this record; nothing when it is open. */
export const closedDependentStatus = (extensions: readonly Extension[] | undefined, patientId: string) =>
  closedDependents(extensions).find((dependent) => dependent.patientId === patientId)?.accessStatus;

interface RoleHolder {
  /** Id of the user's PractitionerRole. */
  roleId?: string;
}

export const getUserRole = (resources?: ResourceMap) => (user: RoleHolder) =>
  user.roleId
    ? getResourceFromReference<PractitionerRole>(resources)(`PractitionerRole/${user.roleId}`)
    : undefined;

export const getUserDepartment = (resources?: ResourceMap) => (user: RoleHolder) =>
  getResourceFromReference<Organization>(resources)(getUserRole(resources)(user)?.organization?.reference);

export const getUserPractitioner = (resources?: ResourceMap) => (user?: RoleHolder) =>
  user &&
  getResourceFromReference<Resource>(resources)(getUserRole(resources)(user)?.practitioner?.reference);
