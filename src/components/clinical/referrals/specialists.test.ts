/*
 * Checks on four roles that specialtyOptions and specialistsOf agree on each doctor's specialty.
 */
import type { Practitioner, PractitionerRole } from "fhir/r4";
import type { Resolved } from "#/components/cards/resolved";
import { specialistsOf, specialtyOptions } from "./specialists";

const roleOf = (id: string, fields: Partial<Practitioner>): PractitionerRole => {
  // The practitioner is embedded in the reference, so no lookup is needed.
  const practitioner: Resolved<Practitioner> = { resource: { resourceType: "Practitioner", ...fields } };
  return { resourceType: "PractitionerRole", id, practitioner };
};
const qualified = (display: string) => ({ qualification: [{ code: { coding: [{ code: "c1", display }] } }] });

test("patients can be referred to what the facility's doctors are qualified for, or say that they do", () => {
  // Roles a and b share c1, and the later label, Cardiology, wins; d states nothing and yields no
  // option.
  const roles = {
    a: roleOf("a", qualified("Heart")),
    b: roleOf("b", qualified("Cardiology")),
    c: roleOf("c", { extension: [{ url: "https://x/specialty", valueString: "Surgery" }] }),
    d: roleOf("d", {}),
  };
  expect(specialtyOptions(roles)).toEqual({ c1: "Cardiology", Surgery: "Surgery" });
  expect(Object.keys(specialistsOf(roles, "c1"))).toEqual(["a", "b"]);
  // An empty specialty matches nobody, not even d.
  expect(specialistsOf(roles, "")).toEqual({});
});
