import type {
  CodeableConcept,
  Condition,
  Encounter,
  EncounterDiagnosis,
  Extension,
  Reference,
} from "fhir/r4";
import { categoriesOf } from "./categories";
import { codeableConceptCode, codeableConceptDisplay, type OptionsMap } from "./display";
import { getExtension } from "./extensions";
import { getReferenceString, parseReference } from "./references";
import { joinPresent } from "./tidyText";
import { withoutAbsent } from "./withoutAbsent";

/** The Encounter under which a consultation is documented. */
export type ConsultationEncounter = Encounter;

/** Why the patient came: all reasons but the first, which is the kind of visit or, elsewhere, the main reason. */
export const consultationChiefComplaint = (consultation?: ConsultationEncounter) =>
  joinPresent((consultation?.reasonCode ?? []).slice(1).map(codeableConceptDisplay), ", ");

/** The doctors that take part; nothing when the consultation names no participants at all. */
export const consultationDoctors = (consultation?: ConsultationEncounter): Reference[] | undefined =>
  consultation?.participant?.flatMap(({ individual }) =>
    individual && parseReference(individual)[0] === "PractitionerRole" ? [individual] : [],
  );

export const DIAGNOSIS_USE_URL = "diagnosis-use";

const withUse = (label: string, use: Extension["valueCodeableConcept"]) => {
  const useLabel = codeableConceptDisplay(use);
  return useLabel ? `${label} (${useLabel})` : label;
};

/** The diagnoses that an order can be justified with, by reference. */
export function relatedDiagnosisOptions(consultation?: ConsultationEncounter): OptionsMap {
  const recorded = (consultation?.contained ?? [])
    .filter(
      (resource): resource is Condition =>
        resource.resourceType === "Condition" && categoriesOf(resource).includes("encounter-diagnosis"),
    )
    .map((diagnosis) => [
      getReferenceString(diagnosis),
      withUse(
        codeableConceptDisplay(diagnosis.code),
        getExtension(diagnosis, DIAGNOSIS_USE_URL)?.valueCodeableConcept,
      ),
    ]);
  const listed = consultation?.status === "finished" ? (consultation.diagnosis ?? []) : [];
  return Object.fromEntries([
    ...listed
      .filter(({ condition }) => condition?.display)
      .map(({ condition, use }) => [condition?.reference, withUse(condition?.display ?? "", use)]),
    // The diagnosis itself is named in the reader's language.
    ...recorded,
  ]);
}

/** Whether an examination or a procedure counts as one of the consultation's diagnoses, and as which. */
export interface DiagnosisRelevance {
  isRelevant: boolean;
  /** A code of "diagnosis-role". */
  use: string;
}

export function diagnosisRelevance(
  consultation: ConsultationEncounter | undefined,
  reference: string,
): DiagnosisRelevance {
  const entry =
    reference && consultation?.diagnosis?.find(({ condition }) => condition?.reference === reference);
  return { isRelevant: !!entry, use: (entry && codeableConceptCode(entry.use)) || "" };
}

/** The consultation with the record among its diagnoses, or without it. Other entries stay as they are. */
export function withDiagnosisRelevance(
  consultation: ConsultationEncounter,
  reference: string,
  isRelevant: boolean,
  use?: CodeableConcept,
): ConsultationEncounter {
  const entries = consultation.diagnosis ?? [];
  const isOwn = (entry: EncounterDiagnosis) => entry.condition?.reference === reference;
  if (!isRelevant) return { ...consultation, diagnosis: entries.filter((entry) => !isOwn(entry)) };
  const changed = entries.some(isOwn)
    ? entries.map((entry) => (isOwn(entry) ? { ...entry, use } : entry))
    : [...entries, { condition: { reference }, use }];
  return { ...consultation, diagnosis: changed.map(withoutAbsent) };
}

/** With those diagnoses alone that aren't shown as records of their own. */
export const withoutListedDiagnoses = (
  consultation: ConsultationEncounter,
  listed: readonly Condition[] = [],
): ConsultationEncounter => {
  const references = listed.map(getReferenceString);
  return {
    ...consultation,
    diagnosis: consultation.diagnosis?.filter(
      ({ condition }) => !references.includes(condition?.reference ?? ""),
    ),
  };
};
