/*
 * Turns resources of a patient's record into plain text lines of the form "- day  subject
 * details". A reported medicine is first given the shape of a prescription, then each resource
 * gets its day, the list is sorted by it, and the subject and details are added last. What to show
 * is chosen by resource type, with the wording left mostly to the helpers imported here.
 */
import type { CodeableConcept, FhirResource, ServiceRequest, VisionPrescription } from "fhir/r4";
import { requestCategory } from "#/fhir/categories";
import { SERVICE_REQUEST } from "#/fhir/constants";
import { codeableConceptDisplay, labelsOf } from "#/fhir/display";
import { getExtension } from "#/fhir/extensions";
import { generateDText } from "#/fhir/lensText";
import { formatObservationValue, referredText } from "#/fhir/observationReading";
import { observedAt } from "#/fhir/observationTime";
import { examinationName, medicineName } from "#/fhir/orderNames";
import { performedStart } from "#/fhir/performedTime";
import { dosagesText } from "#/fhir/posology";
import { allergenOf } from "#/fhir/reactions";
import { notesText } from "#/fhir/recordFacts";
import { asPrescription } from "#/fhir/reportedMedicines";
import { joinPresent } from "#/fhir/tidyText";
import {
  allergyDetails,
  conditionDetails,
  eventDetails,
  furtherDetails,
  medicineDetails,
  relativeDetails,
} from "./historyDetails";

/**
 * A loose view of fields that various resource types carry under the same name. The casts to it
 * are unchecked, so every field is optional and a type whose field has another shape must be
 * handled before it is read.
 */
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

/**
 * The first ten characters are kept as written, without converting time zones:
 * "2025-03-04T08:00:00Z" gives "2025-03-04", and a bare "2019" stays as it is. Sorting compares
 * these strings, so "2019" comes after "2019-05-01" in the list and entries without a day come
 * last.
 */
function dayOf(resource: FhirResource) {
  if (resource.resourceType === "Observation" || resource.resourceType === "DiagnosticReport")
    return observedAt(resource)?.slice(0, 10);
  // An empty start becomes undefined, so that the procedure counts as undated.
  if (resource.resourceType === "Procedure") return performedStart(resource).slice(0, 10) || undefined;
  const entry = resource as Entry;
  // The order decides: a vaccination given on 2020-05-01 but recorded on 2024-01-10 is listed
  // under 2020-05-01.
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
  if (resource.resourceType === "CarePlan")
    return resource.title || joinPresent((resource.category ?? []).map(codeableConceptDisplay), ", ");
  if (resource.resourceType === "AllergyIntolerance") return codeableConceptDisplay(allergenOf(resource));
  // The type is used for a coverage alone, since other resources have a type that says something
  // else or is a list.
  const { code, vaccineCode, relationship, type, reasonCode } = resource as Entry;
  if (resource.resourceType === "Coverage") return codeableConceptDisplay(type);
  // Where several reasons are given, the last one names the consultation; without any, the display
  // gets undefined.
  if (resource.resourceType === "Encounter") return codeableConceptDisplay(reasonCode?.at(-1));
  return codeableConceptDisplay(code ?? vaccineCode ?? relationship);
}

/** Each kind of lens once, and what was noted of them. */
const lensesText = (lenses: VisionPrescription["lensSpecification"] = []) =>
  joinPresent(
    [
      ...new Set(lenses.map(({ product }) => codeableConceptDisplay(product))),
      ...generateDText(lenses),
      ...lenses.flatMap(({ color, note }) => [color, notesText(note)]),
    ],
    ", ",
  );

/** Of other requests the patient chooses who carries them out. */
const isReferral = (request: ServiceRequest) =>
  requestCategory(request) === SERVICE_REQUEST.SPECIALIST_REFERRAL;

/** What another doctor would ask next. */
function detailOf(resource: FhirResource): string | undefined {
  switch (resource.resourceType) {
    case "Observation":
      return formatObservationValue(resource);
    case "MedicationRequest":
      // Two spaces set the dosage apart like a column of its own, whereas details of one kind are
      // joined by commas.
      return joinPresent([medicineDetails(resource), dosagesText(resource.dosageInstruction)], "  ");
    case "ServiceRequest":
      // The performer is told for a referral only. For other requests that item is false, which
      // the filter removes together with undefined and empty texts before joining.
      return joinPresent(
        [
          codeableConceptDisplay(getExtension(resource, "specialty")?.valueCodeableConcept),
          isReferral(resource) && referredText(resource.performer),
          furtherDetails(resource),
          ...(resource.bodySite ?? []).map(codeableConceptDisplay),
          resource.patientInstruction,
        ].filter(Boolean),
        ", ",
      );
    case "AllergyIntolerance":
      return allergyDetails(resource);
    case "Condition":
      return conditionDetails(resource);
    case "Immunization":
    case "Procedure":
      return eventDetails(resource);
    case "FamilyMemberHistory":
      return relativeDetails(resource);
    case "DiagnosticReport":
      // The results and coded conclusions come before the free text, and attached documents are
      // told by their titles alone.
      return joinPresent(
        [
          referredText(resource.result),
          labelsOf(resource.conclusionCode),
          resource.conclusion,
          ...(resource.presentedForm ?? []).map(({ title }) => title),
          furtherDetails(resource),
        ].filter(Boolean),
        ", ",
      );
    case "VisionPrescription":
      return joinPresent([furtherDetails(resource), lensesText(resource.lensSpecification)], ", ");
    case "Coverage":
      // Only the first identifier is shown, even if the coverage has several.
      return joinPresent([resource.identifier?.[0]?.value, referredText(resource.payor)], ", ");
    case "CarePlan":
      return joinPresent(
        [
          resource.description,
          ...(resource.activity ?? []).map(({ detail }) => detail?.description),
          furtherDetails(resource),
        ],
        ", ",
      );
    case "Encounter":
      return joinPresent(
        [
          referredText([resource.serviceProvider]),
          referredText(resource.participant?.map(({ individual }) => individual)),
          furtherDetails(resource),
        ],
        ", ",
      );
    // A type without a case still gets its line, made of day and subject.
    default:
      return undefined;
  }
}

/**
 * This must come before the other steps: neither the subject nor the details have a case for a
 * MedicationStatement, so without it a reported medicine would lose its details.
 */
function asListed(resource: FhirResource): FhirResource {
  return resource.resourceType === "MedicationStatement" ? asPrescription(resource) : resource;
}

/** The entries of a list in a line each, the latest first. */
export const recordLines = (resources: readonly FhirResource[]): string[] =>
  resources
    .map(asListed)
    .map((resource) => ({ resource, day: dayOf(resource) }))
    .toSorted((a, b) => (b.day ?? "").localeCompare(a.day ?? ""))
    .map(({ resource, day }) => `- ${joinPresent([day, subjectOf(resource), detailOf(resource)], "  ")}`);
