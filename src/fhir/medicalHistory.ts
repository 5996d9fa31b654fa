/*
 * Gathers what is known of a patient into lists by kind, from the separate lists handed in and
 * from the resources contained in the current consultation. Several of the separate lists are
 * first stripped of this consultation's own items, and its contained ones are then appended.
 * Reported medicines and tests come from their own helpers; the tests of all origins are merged
 * first, and then only completed ones stay.
 */
import type {
  AllergyIntolerance,
  Condition,
  FamilyMemberHistory,
  FhirResource,
  Immunization,
  MedicationRequest,
  Observation,
  Procedure,
  ServiceRequest,
} from "fhir/r4";
import { illnessesOf } from "./conditionKinds";
import { BELONGS, type Belongs, containedIn, isOf, type KnownConsultation } from "./consultationNotes";
import { getTestStatus } from "./orderWorkflow";
import { reportedMedicines } from "./reportedMedicines";
import { reportedTests } from "./reportedTests";

const ofType =
  (resourceType: FhirResource["resourceType"]): Belongs =>
  (item) =>
    item.resourceType === resourceType;

/**
 * Vital signs are Observation resources too, so the type alone would let those of this
 * consultation into the list.
 */
const isObservation: Belongs = (item) => item.resourceType === "Observation" && !BELONGS.vitalSigns(item);

/** What is known of the patient; what this consultation has added stands last. */
export function medicalHistory(data: KnownConsultation) {
  const { consultation, procedures = [], immunizations = [], allergies = [], familyHistory = [] } = data;
  const isOwn = isOf(consultation);
  // An item that is both in a list and within the consultation would otherwise stand twice. A
  // missing list counts as empty.
  const earlier = <Item extends FhirResource>(list: Item[] = []) => list.filter((item) => !isOwn(item));
  // The caller names the item type, and nothing here checks that it fits the predicate given with
  // it.
  const added = <Item extends FhirResource>(belongs: Belongs) => containedIn<Item>(consultation, belongs);

  return {
    illnesses: [
      ...earlier(illnessesOf(data)),
      ...earlier(data.diagnoses),
      ...added<Condition>(BELONGS.illnesses),
    ],
    procedures: [...procedures, ...added<Procedure>(BELONGS.procedures)],
    medicationRequests: [
      ...earlier(data.medicationRequests),
      ...added<MedicationRequest>(BELONGS.medicationRequests),
    ],
    reportedMedicines: reportedMedicines(data),
    immunizations: [...immunizations, ...added<Immunization>(BELONGS.immunizations)],
    allergies: [...allergies, ...added<AllergyIntolerance>(BELONGS.allergies)],
    familyHistory: [...familyHistory, ...added<FamilyMemberHistory>(ofType("FamilyMemberHistory"))],
    tests: [
      ...earlier<ServiceRequest>(data.labRequests),
      ...earlier<ServiceRequest>(data.imaging),
      ...reportedTests(data),
    ].filter((test) => getTestStatus(test) === "completed"),
    symptoms: [...earlier(data.symptoms), ...added<Condition>(BELONGS.symptoms)],
    observations: [...earlier(data.observations), ...added<Observation>(isObservation)],
  };
}
