import type { CodeableConcept, FhirResource, MedicationRequest } from "fhir/r4";
import type { TFunction } from "i18next";
import { forgetWork, unsavedRecords } from "#/components/clinical/block/unsavedWork";
import { keepWaitingDrafts } from "#/core/hooks/useAutoSave";
import { temp$ } from "#/core/stores";
import type { ConsultationEncounter } from "#/fhir/consultation";
import { codeableConceptDisplay } from "#/fhir/display";
import { medicineOf } from "#/fhir/medicines";

/** Begins what follows the consultation's id in a draft's own → text key. */
const ENTRIES = {
  reason: "feature_consultation.consultation_detail.classification.reason",
  priority: "priority",
  doctor: "feature_consultation.ehr_consultation_detail.doctor",
  coverage: "feature_consultation.ehr_consultation_detail.coverage.label",
  "chief-complaint": "chief_complaint",
  "additional-info": "feature_consultation.consultation_detail.reasons.additional_info",
  HPI: "feature_consultation.ehr_consultation_detail.present_illness",
  ROS: "feature_consultation.ehr_consultation_detail.review_symptoms",
  PE: "feature_consultation.ehr_consultation_detail.physical_examination",
};

/** What was typed in a consultation and neither saved nor taken back. */
export function unsavedEntries({ id = "", contained = [] }: ConsultationEncounter): FhirResource[] {
  keepWaitingDrafts();
  const drafts = Object.values(temp$.get()).flatMap((ofType) => Object.values(ofType ?? {}));
  const isRecorded = (draft: FhirResource) =>
    contained.some((item) => item.resourceType === draft.resourceType && item.id === draft.id);
  const isTypedHere = (draft: FhirResource) =>
    !!id && (draft.id?.startsWith(`${id}-`) || draft.meta?.source === `Encounter/${id}`);
  const unsaved = (drafts as FhirResource[]).filter(
    (draft) => draft && (isRecorded(draft) || isTypedHere(draft)),
  );
  return [...unsaved, ...unsavedRecords(id)];
}

export function dropEntries(
  { id: consultationId = "" }: ConsultationEncounter,
  entries: readonly FhirResource[],
) {
  forgetWork(consultationId);
  for (const { resourceType, id = "" } of entries) temp$[resourceType][id].delete();
}

/** Where a record says what it is about. */
interface Named {
  code?: CodeableConcept;
  vaccineCode?: CodeableConcept;
  relationship?: CodeableConcept;
  lensSpecification?: { product?: CodeableConcept }[];
}

/** How the user knows an entry. */
export function entryName(entry: FhirResource, { id }: ConsultationEncounter, t: TFunction): string {
  const name = entry.id?.startsWith(`${id}-`) ? entry.id.slice(`${id}-`.length) : "";
  const [, key] = Object.entries(ENTRIES).find(([start]) => name.startsWith(start)) ?? [];
  if (key) return t(key);
  const { code, vaccineCode, relationship, lensSpecification } = entry as Named;
  const concept = medicineOf(entry as MedicationRequest) ?? vaccineCode ?? relationship ?? code;
  return codeableConceptDisplay(concept ?? lensSpecification?.[0]?.product) || t("unknown");
}
