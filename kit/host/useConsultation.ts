/*
 * Keeps what is known of a patient in two places: the shared record memory, and the resources
 * contained in the open consultation. The hook subscribes to the memory and joins its records with
 * the Encounter that the caller holds. Changes to contained items go back through the caller's
 * `store`, while items known from the memory alone are changed there. `finishConsultation` then
 * moves the contained items into the memory and hands back the Encounter without them.
 */
import type { Encounter, FhirResource } from "fhir/r4";
import { useState, useSyncExternalStore } from "react";
import { useLatest } from "#/components/foundation/useLatest";
import { makeOptionsById } from "#/core/hooks/useOptionsById";
import { showUnexpectedError } from "#/core/showUnexpectedError";
import { bookedFollowUp, type ConsultationData, isOf } from "#/fhir/consultationNotes";
import { createReference } from "#/fhir/references";
import { allRecords, dropRecord, type Kind, keepRecord, ofKind, recordsOf, subscribeRecords } from "./memory";
import { answerLater } from "./pace";
import { resolved, resolvedConsultation, resolvedRole } from "./resolved";

/** All that is known of one of the demo's patients. */
export function patientRecord(
  patient = "Patient/patient-001",
  records = allRecords(),
): Omit<ConsultationData, "consultation"> {
  // Hides the imported function of the same name, so that every list below comes from the
  // `records` passed in and not from a second look at the memory.
  const recordsOf = <Type extends Kind>(type: Type) => ofKind(records, type);
  // Looks for the reference anywhere in the record's JSON, so one test serves `subject`, `patient`
  // and `beneficiary`. The quotes belong to the match: `Patient/patient-001` must not find
  // `Patient/patient-0010`.
  const ofPatient = <Item extends FhirResource>(list: Item[]) =>
    list.filter((item) => JSON.stringify(item).includes(`"${patient}"`));
  const conditions = ofPatient(recordsOf("Condition"));
  const observations = ofPatient(recordsOf("Observation"));
  const requests = ofPatient(recordsOf("ServiceRequest"));
  // An item with two of the codes lands in both lists, and one without a category in none.
  const filedUnder = <Item extends object>(list: Item[], code: string) =>
    list.filter((item) => "category" in item && JSON.stringify(item.category).includes(`"${code}"`));
  // Held in a variable because `observations` below leaves out these very objects, compared by
  // identity.
  const vitalSigns = filedUnder(observations, "vital-signs");
  return {
    coverages: ofPatient(recordsOf("Coverage")).map((coverage) => ({
      ...coverage,
      beneficiary: resolved(coverage.beneficiary),
      payor: coverage.payor.map((payor) => resolved(payor)),
    })),
    illnesses: filedUnder(conditions, "problem-list-item"),
    symptoms: filedUnder(conditions, "symptom"),
    diagnoses: filedUnder(conditions, "encounter-diagnosis"),
    vitalSigns,
    observations: observations.filter((each) => !vitalSigns.includes(each)),
    procedures: ofPatient(recordsOf("Procedure")),
    immunizations: ofPatient(recordsOf("Immunization")),
    allergies: ofPatient(recordsOf("AllergyIntolerance")),
    familyHistory: ofPatient(recordsOf("FamilyMemberHistory")),
    medicationRequests: ofPatient(recordsOf("MedicationRequest")),
    visionPrescriptions: ofPatient(recordsOf("VisionPrescription")),
    labRequests: filedUnder(requests, "108252007"),
    imaging: filedUnder(requests, "363679005"),
    hospitalizationRequests: filedUnder(requests, "32485007"),
    specialistReferrals: filedUnder(requests, "183515008"),
    healthTemplates: recordsOf("Questionnaire"),
    orderSets: recordsOf("PlanDefinition"),
  };
}

/** Says what went wrong, and lets the section that sent it know too. */
async function send<Answer>(answer: () => Answer) {
  // The `await` matters: without it a rejected promise would leave the function past the `catch`.
  try {
    return await answerLater(answer);
  } catch (error) {
    showUnexpectedError();
    throw error;
  }
}

const isSame = (a: FhirResource) => (b: FhirResource) => a.resourceType === b.resourceType && a.id === b.id;

/** What a page would give the workspace: a server that keeps all that is recorded inside the consultation. */
export function useConsultation(
  consultation: Encounter,
  store: (change: (latest: Encounter) => Encounter) => void,
) {
  // React compares snapshots by identity, so `allRecords` has to return the same array until a
  // record changes.
  const records = useSyncExternalStore(subscribeRecords, allRecords);
  // Made once, from the first twelve roles; roles kept later do not appear among the options.
  const [practitionerOptions] = useState(() =>
    makeOptionsById(recordsOf("PractitionerRole").slice(0, 12).map(resolvedRole)),
  );
  // Starts from the Encounter that `store` passes in, not from the rendered one, so that two quick
  // changes can build on each other. A missing `contained` counts as empty.
  const change = (update: (contained: FhirResource[]) => FhirResource[]) =>
    store((latest) => ({ ...latest, contained: update(latest.contained ?? []) }));
  const latest = useLatest(consultation);
  /** What was known before this consultation stands on its own, and is changed where it is. */
  const isEarlier = (item: FhirResource) =>
    !latest.current.contained?.some(isSame(item)) && allRecords().some(isSame(item));

  // For the follow-up, the records that `isOf` picks from the memory take the place of the
  // consultation's own `contained`.
  return {
    data: {
      ...patientRecord(consultation.subject?.reference, records),
      consultation: resolvedConsultation(consultation),
      appointment: bookedFollowUp({ ...consultation, contained: records.filter(isOf(consultation)) }),
    },
    practitionerOptions,
    onSave: (changed: Encounter) => send(() => store(() => changed)),
    onAddItem: (item: FhirResource) =>
      send(() => {
        // The new id replaces any that the item brought along, and is the answer the caller gets.
        const id = crypto.randomUUID();
        change((items) => [...items, { ...item, id }]);
        return id;
      }),
    onUpdateItem: (item: FhirResource) =>
      send(() => {
        if (isEarlier(item)) keepRecord(item);
        else {
          // An item that is not yet contained is added at the end, so an update never gets lost
          // for want of a match.
          change((items) =>
            items.some(isSame(item))
              ? items.map((each) => (isSame(item)(each) ? item : each))
              : [...items, item],
          );
        }
      }),
    onDeleteItem: (item: FhirResource) =>
      send(() => {
        if (isEarlier(item)) dropRecord(item);
        else change((items) => items.filter((each) => !isSame(item)(each)));
      }),
  };
}

/** From then on the records stand on their own and say where they were made. */
export function finishConsultation({ contained = [], ...consultation }: Encounter): Encounter {
  const { subject } = consultation;
  // The last one kept stands first.
  for (const item of [...contained].reverse()) {
    // The order of the spread decides: an item's own `subject` wins over the consultation's, but
    // its `encounter` is replaced in any case.
    keepRecord({ subject, ...item, encounter: createReference(consultation) } as FhirResource);
  }
  return { ...consultation, period: { ...consultation.period, end: new Date().toISOString() } };
}
