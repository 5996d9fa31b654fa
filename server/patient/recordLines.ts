import type { CodeableConcept, FhirResource } from "fhir/r4";
import { codeableConceptDisplay } from "#/fhir/display";
import { generateDText } from "#/fhir/lensText";
import { formatObservationValue } from "#/fhir/observationReading";
import { observedAt } from "#/fhir/observationTime";
import { examinationName, medicineName, withdrawnText } from "#/fhir/orderNames";
import { dosagesText } from "#/fhir/posology";
import { joinPresent } from "#/fhir/tidyText";

interface Entry {
  code?: CodeableConcept;
  vaccineCode?: CodeableConcept;
  relationship?: CodeableConcept;
  type?: CodeableConcept;
  reasonCode?: CodeableConcept[];
  occurrenceDateTime?: string;
  authoredOn?: string;
  recordedDate?: string;
  created?: string;
  period?: { start?: string };
}

function dayOf(resource: FhirResource) {
  if (resource.resourceType === "Observation") return observedAt(resource)?.slice(0, 10);
  const entry = resource as Entry;
  const dates = [
    entry.occurrenceDateTime,
    entry.authoredOn,
    entry.recordedDate,
    entry.created,
    entry.period?.start,
  ];
  return dates.find((value) => typeof value === "string")?.slice(0, 10);
}

/** Only a consultation is named by its reason: that of a medicine is the illness. */
function subjectOf(resource: FhirResource) {
  if (resource.resourceType === "MedicationRequest") return medicineName(resource);
  if (resource.resourceType === "ServiceRequest") return examinationName(resource);
  const { code, vaccineCode, relationship, type, reasonCode } = resource as Entry;
  if (resource.resourceType === "Coverage") return codeableConceptDisplay(type);
  if (resource.resourceType === "Encounter") return codeableConceptDisplay(reasonCode?.at(-1));
  return codeableConceptDisplay(code ?? vaccineCode ?? relationship);
}

const listed = (concepts: readonly (CodeableConcept | undefined)[] = []) =>
  joinPresent(concepts.map(codeableConceptDisplay), ", ");

/** What another doctor would ask next. */
function detailOf(resource: FhirResource): string | undefined {
  switch (resource.resourceType) {
    case "Observation":
      return formatObservationValue(resource);
    case "MedicationRequest":
      return joinPresent([withdrawnText(resource), dosagesText(resource.dosageInstruction)], "  ");
    case "ServiceRequest":
      return withdrawnText(resource);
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
    .map((resource) => ({ resource, day: dayOf(resource) }))
    .toSorted((a, b) => (b.day ?? "").localeCompare(a.day ?? ""))
    .map(({ resource, day }) => `- ${joinPresent([day, subjectOf(resource), detailOf(resource)], "  ")}`);
