/*
 * Turns the demo accounts into User resources, whose details mostly sit in one flat list of
 * extensions told apart by `url`. The helpers return lists that are spread into it, so that a
 * missing value adds no entry at all. The user's role is looked up in the record memory at each
 * call and embedded in its reference.
 */
import type { Extension, PractitionerRole, Reference } from "fhir/r4";
import type { UserRecord } from "#/features/users/userRecord";
import { parseReference } from "#/fhir/references";
import { type DemoUser, USERS } from "#/seed/users";
import { allRecords } from "./memory";
import { resolved, resolvedRole } from "./resolved";

/**
 * Several values become several entries with the same `url`: two roles give two `roles`
 * extensions, and an empty list gives none.
 */
const codes = (url: string, list: readonly string[]): Extension[] =>
  list.map((valueCode) => ({ url, valueCode }));

/**
 * An empty string counts as missing too.
 */
const text = (url: string, valueString?: string): Extension[] => (valueString ? [{ url, valueString }] : []);

/** The user's post with the records behind it, as the server answers it. */
function postOf(reference?: string): Extension[] {
  const [type, id] = parseReference({ reference });
  const role = allRecords().find(
    (record): record is PractitionerRole =>
      record.resourceType === "PractitionerRole" && record.resourceType === type && record.id === id,
  );
  // A reference that matches no stored role leaves the entry out; the rest of the user is still
  // built.
  if (!role) return [];
  return [{ url: "role", valueReference: { reference, resource: resolvedRole(role) } as Reference }];
}

/** A user as the server gives them. */
export function userRecordOf(account: DemoUser): UserRecord {
  // Without permissions the `permissions` entry stays, with an empty list inside, whereas
  // `features` then has no entry.
  const { id, firstName, lastName, email, roles, features = [], permissions = [] } = account;
  const { practitionerReference, patientDependents = [], birthDate, lastUpdated } = account;
  return {
    resourceType: "User",
    id,
    firstName,
    lastName,
    email,
    ...(lastUpdated && { meta: { lastUpdated } }),
    extension: [
      ...text("tenant-id", account.tenantId),
      ...text("phone-number", account.phoneNumber),
      { url: "active", valueBoolean: account.active },
      { url: "gender", valueCode: account.gender },
      ...(birthDate ? [{ url: "birth-date", valueDate: birthDate }] : []),
      ...codes("roles", roles),
      ...codes("features", features),
      { url: "permissions", extension: codes("permission", permissions) },
      ...postOf(account.roleReference),
      ...(practitionerReference
        ? [{ url: "practitioner", valueReference: resolved({ reference: practitionerReference }) }]
        : []),
      ...patientDependents.map((dependent) => ({
        url: "patient-dependents",
        valueString: JSON.stringify(dependent),
      })),
    ],
  };
}

export const usersOf = (tenantId: DemoUser["tenantId"]): UserRecord[] =>
  Object.values(USERS)
    .filter((account) => account.tenantId === tenantId)
    .map(userRecordOf);
