import type { CodeableConcept, FhirResource } from "fhir/r4";
import { codeableConceptDisplay } from "#/fhir/display";
import { generateDText } from "#/fhir/lensText";
import { formatObservationValue } from "#/fhir/observationValues";
import { joinPresent } from "#/fhir/tidyText";

interface Entry {
  code?: CodeableConcept;
  vaccineCode?: CodeableConcept;
  medicationCodeableConcept?: CodeableConcept;
  relationship?: CodeableConcept;
  type?: CodeableConcept;
  reasonCode?: CodeableConcept[];
  effectiveDateTime?: string;
  occurrenceDateTime?: string;
  authoredOn?: string;
  recordedDate?: string;
  created?: string;
  period?: { start?: string };
}

function dayOf(entry: Entry) {
  const dates = [
    entry.effectiveDateTime,
    entry.occurrenceDateTime,
    entry.authoredOn,
    entry.recordedDate,
    entry.created,
    entry.period?.start,
  ];
  return dates.find((value) => typeof value === "string")?.slice(0, 10);
}

function subjectOf(resource: FhirResource) {
  const { code, vaccineCode, medicationCodeableConcept, relationship, type, reasonCode } = resource as Entry;
  const isCoverage = resource.resourceType === "Coverage";
  return codeableConceptDisplay(
    code ??
      vaccineCode ??
      medicationCodeableConcept ??
      relationship ??
      (isCoverage ? type : reasonCode?.at(-1)),
  );
}

const listed = (concepts: readonly (CodeableConcept | undefined)[] = []) =>
  joinPresent(concepts.map(codeableConceptDisplay), ", ");

/** What another doctor would ask next. */
function detailOf(resource: FhirResource): string | undefined {
  switch (resource.resourceType) {
    case "Observation":
      return formatObservationValue(resource);
    case "MedicationRequest":
      return joinPresent(
        (resource.dosageInstruction ?? []).map(({ patientInstruction, text }) => patientInstruction ?? text),
        " ",
      );
    case "AllergyIntolerance":
      return listed(resource.reaction?.flatMap(({ manifestation }) => manifestation));
    case "FamilyMemberHistory":
      return listed(resource.condition?.map(({ code }) => code));
    case "VisionPrescription":
      return generateDText(resource.lensSpecification).join(", ");
    case "Coverage":
      return resource.identifier?.[0]?.value;
    default:
      return undefined;
  }
}

/** The entries of a list in a line each, the latest first. */
export const recordLines = (resources: readonly FhirResource[]): string[] =>
  resources
    .map((resource) => ({ resource, day: dayOf(resource as Entry) }))
    .toSorted((a, b) => (b.day ?? "").localeCompare(a.day ?? ""))
    .map(({ resource, day }) => `- ${joinPresent([day, subjectOf(resource), detailOf(resource)], "  ")}`);
