/*
 * Lists the illnesses of relatives for three patients. Each history() call turns short arguments
 * into one full resource about one relative.
 */
import type { CodeableConcept, FamilyMemberHistory } from "fhir/r4";
import { concept, reference } from "./elements";
import type { PersonId } from "./names";

/**
 * PersonId lets the compiler reject an unknown patient. The relationship and the condition come
 * ready-made from concept(), here with a code and a display but no text.
 */
function history(
  number: string,
  patient: PersonId,
  relationship: CodeableConcept,
  status: FamilyMemberHistory["status"],
  condition: CodeableConcept,
): FamilyMemberHistory {
  // The condition is wrapped in a list of one, so a second illness of the same relative needs
  // another record or a wider parameter. The patient reference has no display, as reference() gets
  // the target alone.
  return {
    resourceType: "FamilyMemberHistory",
    id: `familymemberhistory-${number}`,
    patient: reference(`Patient/${patient}`),
    relationship,
    status,
    condition: [{ code: condition }],
  };
}

/**
 * Numbers run on across the patients and must stay unique, since they make the ids. Records 004
 * and 009, 005 and 007, and 006 and 008 differ only in number and patient.
 */
export const FAMILY_MEMBER_HISTORY: FamilyMemberHistory[] = [
  history(
    "001",
    "patient-001",
    concept("NFTH", "natural father"),
    "completed",
    concept("134006", "Decreased hair growth"),
  ),
  history(
    "002",
    "patient-001",
    concept("GESTM", "gestational mother"),
    "completed",
    concept("162004", "Severe manic bipolar I disorder without psychotic features"),
  ),
  history(
    "003",
    "patient-001",
    concept("MGGRFTH", "maternal great-grandfather Endometritis following molar AND/OR ectopic pregnancy0"),
    "completed",
    concept("219006", "Alcohol user"),
  ),
  history(
    "004",
    "patient-001",
    concept("GGRFTH", "great grandfather"),
    "partial",
    concept("171008", "Injury of ascending right colon without open wound into abdominal cavity"),
  ),
  history(
    "005",
    "patient-002",
    concept("MTH", "mother"),
    "completed",
    concept("172001", "Endometritis following molar AND/OR ectopic pregnancy"),
  ),
  history(
    "006",
    "patient-002",
    concept("FTH", "father"),
    "completed",
    concept("264008", "Blind hypertensive eye"),
  ),
  history(
    "007",
    "patient-003",
    concept("MTH", "mother"),
    "completed",
    concept("172001", "Endometritis following molar AND/OR ectopic pregnancy"),
  ),
  history(
    "008",
    "patient-003",
    concept("FTH", "father"),
    "completed",
    concept("264008", "Blind hypertensive eye"),
  ),
  history(
    "009",
    "patient-003",
    concept("GGRFTH", "great grandfather"),
    "partial",
    concept("171008", "Injury of ascending right colon without open wound into abdominal cavity"),
  ),
];
