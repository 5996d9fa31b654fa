/*
 * Turns rows of three numbers into PractitionerRole records that tie a practitioner to an
 * organization. One practitioner can hold several roles, so a role's number need not match its
 * practitioner's.
 */
import type { PractitionerRole } from "fhir/r4";
import { reference } from "./elements";

/**
 * All three parameters are strings, so swapped numbers still compile. The call with 007, 008 and
 * 021 gives practitionerrole-007, linking practitioner-008 to organization-021.
 */
function role(number: string, practitioner: string, department: string): PractitionerRole {
  return {
    resourceType: "PractitionerRole",
    id: `practitionerrole-${number}`,
    organization: reference(`Organization/organization-${department}`),
    practitioner: reference(`Practitioner/practitioner-${practitioner}`),
  };
}

/**
 * Rows are not in strict numeric order, as 102 stands before 101, so find a role by id and not by
 * position.
 */
export const PRACTITIONER_ROLES: PractitionerRole[] = [
  role("001", "001", "002"),
  role("002", "002", "002"),
  role("003", "003", "002"),
  role("004", "004", "003"),
  role("005", "005", "004"),
  role("006", "006", "005"),
  role("007", "008", "021"),
  role("008", "008", "014"),
  role("100", "007", "900"),
  role("102", "007", "901"),
  role("101", "017", "901"),
  role("009", "008", "800"),
  role("010", "008", "015"),
  role("011", "015", "700"),
  role("012", "008", "009"),
  role("013", "013", "902"),
  role("014", "007", "901"),
  role("015", "019", "901"),
  role("016", "020", "901"),
  role("017", "014", "902"),
  role("018", "017", "800"),
  role("019", "018", "800"),
  role("020", "013", "901"),
  role("021", "014", "700"),
  role("022", "015", "800"),
  role("023", "016", "700"),
  role("024", "100", "306"),
  role("025", "101", "306"),
  role("026", "102", "306"),
  role("030", "030", "003"),
  role("031", "031", "005"),
  role("032", "032", "900"),
  role("033", "033", "700"),
  role("713", "713", "002"),
];
