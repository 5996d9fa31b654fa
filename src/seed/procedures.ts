/*
 * Builds the procedure records of three sample patients as FHIR resources. A local builder fills
 * in what the rows share, and each row passes its number, patient, status, code, date and reason,
 * with an optional object for fields that few rows need. The list is built once, when the module
 * loads, so all importers see the same objects.
 */
import type { CodeableConcept, Procedure } from "fhir/r4";
import { concept, reference } from "./elements";
import type { PersonId } from "./names";

/**
 * The date and the reason stay plain text: performed isn't parsed, and reason becomes the display
 * of a reference that points to no resource. The types limit patient and status, but number is a
 * free string.
 */
function procedure(
  number: string,
  patient: PersonId,
  status: Procedure["status"],
  code: CodeableConcept,
  performed: string,
  reason: string,
  more?: Partial<Procedure>,
): Procedure {
  // more is spread last, so a field given there wins over the one set above it, id and asserter
  // included. Rows without it spread undefined, which adds nothing.
  return {
    resourceType: "Procedure",
    id: `procedure-${number}`,
    status,
    subject: reference(`Patient/${patient}`),
    code,
    asserter: reference("Practitioner/practitioner-004"),
    reasonReference: [{ display: reason }],
    performedString: performed,
    ...more,
  };
}

/** The id procedure-004 stands here three times: a store keeps the last one. */
export const PROCEDURES: Procedure[] = [
  procedure(
    "001",
    "patient-001",
    "completed",
    concept("401004", "Distal subtotal pancreatectomy"),
    "2024-12-15",
    "Severe abdominal pain that had lasted for three weeks and spread to the back",
    {
      bodySite: [concept("181422007", "Body structure of distal pancreas", "Distal Pancreas")],
      category: concept(
        "10223-6",
        "Surgical operation note surgical procedure Narrative",
        "Surgical procedure",
      ),
      basedOn: [reference("PractitionerRole/practitionerrole-004", "General Medicine")],
      recorder: reference("Practitioner/practitioner-004"),
      complication: [
        concept(
          "10222-8",
          "Surgical operation note surgical complications [Interpretation] Narrative",
          "Surgical complications",
        ),
      ],
      language: "en",
    },
  ),
  procedure(
    "002",
    "patient-001",
    "preparation",
    concept("417005", "Hospital re-admission"),
    "2024-12-29",
    "Pain around the scar two weeks after surgery",
  ),
  procedure(
    "003",
    "patient-002",
    "in-progress",
    concept("2252009", "Hospital admission, urgent, 48 hours"),
    "2024-09-27",
    "High fever",
    { bodySite: [concept("25556001", "")] },
  ),
  procedure(
    "004",
    "patient-002",
    "completed",
    concept("445004", "Repair of malunion of tibia"),
    "2024-11-27",
    "tibial fractures",
  ),
  procedure(
    "004",
    "patient-003",
    "completed",
    concept("401004", "Distal subtotal pancreatectomy"),
    "2024-05-27",
    "tibial fractures",
  ),
  procedure(
    "004",
    "patient-003",
    "completed",
    concept("406009", "Fulguration of stomach lesion"),
    "2024-05-27",
    "tibial fractures",
  ),
];
