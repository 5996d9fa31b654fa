import type { FhirResource } from "fhir/r4";
import { ORGANIZATIONS } from "./organizations";
import { PATIENTS } from "./patients";
import { PRACTITIONER_ROLES } from "./practitionerRoles";
import { PRACTITIONERS } from "./practitioners";

const TABLES: FhirResource[][] = [ORGANIZATIONS, PATIENTS, PRACTITIONER_ROLES, PRACTITIONERS];

/** All demo resources, copied at each call: whoever stores them may change them. */
export function getFhirData(): FhirResource[] {
  return JSON.parse(JSON.stringify(TABLES.flat()));
}
