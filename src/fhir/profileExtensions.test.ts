/*
 * Checks how the extensions of a user's profile are read and changed. Profiles are built inline,
 * passed through the setters and read back with the getters. The permission and phone setters
 * change the object they are given, so their test keeps using the same profile, while the
 * assistants setter returns a new one and its test looks at both copy and original.
 */
import type { Extension, PractitionerRole } from "fhir/r4";
import {
  closedDependentIds,
  closedDependentStatus,
  getUserAssistants,
  getUserDepartment,
  getUserPermissions,
  getUserPhoneNumber,
  setUserAssistants,
  setUserPermissions,
  setUserPhoneNumber,
} from "./profileExtensions";

const dependent = (valueString?: string): Extension => ({ url: "patient-dependents", valueString });

test("knows which dependents' records are closed, and why", () => {
  // Patient c is listed without a status and so counts as open. The last three entries hold broken
  // JSON, a JSON null and no value; they are skipped without an error.
  const extensions = [
    dependent('{"patientId":"a","accessStatus":"pending"}'),
    dependent('{"patientId":"b","accessStatus":"refused"}'),
    dependent('{"patientId":"c"}'),
    dependent("{broken"),
    dependent("null"),
    dependent(),
  ];
  expect(closedDependentIds(extensions)).toEqual(["a", "b"]);
  expect(["a", "b", "c"].map((id) => closedDependentStatus(extensions, id))).toEqual([
    "pending",
    "refused",
    undefined,
  ]);
  expect(closedDependentIds()).toEqual([]);
});

test("rewrites what the profile has and adds nothing", () => {
  const profile = {
    extension: [
      { url: "permissions", extension: [{ url: "permission", valueCode: "appointment:add" }] },
    ] as Extension[],
  };
  setUserPermissions(profile, ["appointment:cancel", "appointment:confirm"]);
  setUserPhoneNumber(profile, "+237671234567");
  expect(getUserPermissions(profile)).toEqual(["appointment:cancel", "appointment:confirm"]);
  // There was no phone-number extension to rewrite, so the number isn't stored.
  expect(getUserPhoneNumber(profile)).toBeUndefined();
  // Without codes the list becomes empty, not undefined.
  setUserPermissions(profile);
  expect(getUserPermissions(profile)).toEqual([]);
});

test("replaces the assistants in a copy", () => {
  // Both assistants entries give way to a single one, placed last.
  const profile = { id: "u", extension: [{ url: "assistants" }, { url: "email" }, { url: "assistants" }] };
  const changed = setUserAssistants(profile, ["Practitioner/1"]);
  expect(changed.extension.map(({ url }) => url)).toEqual(["email", "assistants"]);
  expect(getUserAssistants(changed)).toEqual(["Practitioner/1"]);
  expect(getUserAssistants(setUserAssistants(profile))).toEqual([]);
  expect(profile.extension).toHaveLength(3);
});

test("finds the department of a user's role", () => {
  const role = { resourceType: "PractitionerRole", organization: { reference: "Organization/o" } };
  const department = { resourceType: "Organization", id: "o" };
  const resources = { PractitionerRole: { r: role as PractitionerRole }, Organization: { o: department } };
  // Goes from role id r to PractitionerRole/r, then by its organization reference to
  // Organization/o.
  expect(getUserDepartment(resources)({ roleId: "r" })).toBe(department);
  expect(getUserDepartment(resources)({})).toBeUndefined();
});
