/*
 * Checks that isDoctorRole accepts a role's code or the title "DR." in any case and spacing, but
 * not the written-out "Doctor".
 */
import type { PractitionerRole } from "fhir/r4";
import { isDoctorRole } from "./roles";

/**
 * Has no code, so the title alone decides.
 */
const titled = (prefix: string) =>
  ({
    resourceType: "PractitionerRole",
    practitioner: { resource: { resourceType: "Practitioner", name: [{ prefix: [prefix] }] } },
  }) as PractitionerRole;

test.each([
  [{ resourceType: "PractitionerRole", code: [{ coding: [{ code: "doctor" }] }] } as PractitionerRole, true],
  [titled(" DR. "), true],
  [titled("Doctor"), false],
  [undefined, false],
])("tells whether %j is a doctor", (role, expected) => {
  expect(isDoctorRole(role)).toBe(expected);
});
