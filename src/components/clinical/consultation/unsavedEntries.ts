import type { CodeableConcept, FhirResource, MedicationRequest } from "fhir/r4";
import type { TFunction } from "i18next";
import {
  builtFrom,
  forgetWork,
  identityOf,
  isEntryUnsaved,
  recordKey,
  resumeWork,
  tell,
  type UnsavedWork,
} from "#/components/clinical/block/unsavedWork";
import { leaveForm, waitingFields } from "#/core/dictationQueue";
import { editsOf } from "#/core/entry";
import { dropDraft } from "#/core/stores";
import { compareObjects } from "#/fhir/compare";
import type { ConsultationEncounter } from "#/fhir/consultation";
import { slotReferences, TEMPLATE_SLOTS } from "#/fhir/consultationChanges";
import { codeableConceptDisplay } from "#/fhir/display";
import { medicineOf } from "#/fhir/medicines";
import { CONSULTATION_FIELDS, type ConsultationFieldName, serviceCodes } from "./consultationFields";

const SERVICES = "services";

/** Lets the work on a consultation know what is stored of it, as its page would. */
function showStored(work: UnsavedWork, consultation: ConsultationEncounter) {
  const key = (name: string) => `Encounter/${consultation.id}-${name}`;
  for (const [name, { read }] of Object.entries(CONSULTATION_FIELDS))
    tell(work, key(name), { type: "given", item: { value: read(consultation) } });
  tell(work, key(SERVICES), { type: "given", item: serviceCodes(consultation) });
  for (const item of consultation.contained ?? []) tell(work, recordKey(work, item), { type: "given", item });
}

/** The answers that were under way when the application ended have arrived if their section has some. */
function hasArrived(work: UnsavedWork, key: string, consultation: ConsultationEncounter) {
  const entry = work.entries[key].get();
  const slot = TEMPLATE_SLOTS.find((name) =>
    key.startsWith(`QuestionnaireResponse/${consultation.id}-${name}-`),
  );
  if (!entry || !slot || slotReferences(consultation, "health-template", slot).length === 0) return false;
  const edits = Object.entries(editsOf(entry));
  return !!entry.tried?.some((answers) =>
    edits.every(([place, answer]) => compareObjects(answer, answers[place as keyof typeof answers])),
  );
}

/** What was typed or spoken in a consultation and is neither stored nor taken back. */
export function unsavedEntries(consultation: ConsultationEncounter): FhirResource[] {
  const { id = "", contained = [] } = consultation;
  const work = resumeWork(id);
  showStored(work, consultation);
  const entries = Object.entries(work.entries.get()).flatMap(([key, entry]) =>
    entry && isEntryUnsaved(work, key, entry) && !hasArrived(work, key, consultation)
      ? [{ ...builtFrom(work, key, entry), ...identityOf(key) } as FhirResource]
      : [],
  );
  const spoken = waitingFields(`Encounter/${id}`).map((field) => {
    const [type, recordId] = field.split("/");
    const record = contained.find((item) => recordKey(work, item) === `${type}/${recordId}`);
    // The answers to a health template bear the consultation's id already.
    const name = type.startsWith(`${id}-`) ? type : `${id}-${type}`;
    return record ?? ({ resourceType: "Encounter", id: name } as FhirResource);
  });
  return [...entries, ...spoken];
}

/** Whoever finishes the consultation without them doesn't want them back. */
export function dropEntries({ id = "" }: ConsultationEncounter) {
  const work = resumeWork(id);
  for (const key of Object.keys(work.entries.get())) dropDraft(work.user, identityOf(key));
  forgetWork(id);
  leaveForm(`Encounter/${id}`);
}

/** The application may have ended before the host was asked to delete them. */
export const withoutDeleted = (consultation: ConsultationEncounter): ConsultationEncounter => {
  const { id = "", contained } = consultation;
  const work = resumeWork(id);
  const isLeft = (item: FhirResource) => !work.entries[recordKey(work, item)].deletion.get();
  return contained?.every(isLeft) === false
    ? { ...consultation, contained: contained.filter(isLeft) }
    : consultation;
};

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
  if (name in CONSULTATION_FIELDS) return t(CONSULTATION_FIELDS[name as ConsultationFieldName].title);
  if (name === SERVICES) return t("ui.healthcare_service_block.title");
  const slot = TEMPLATE_SLOTS.find((each) => name.startsWith(each));
  if (slot) return t(SECTIONS[slot]);
  const { code, vaccineCode, relationship, lensSpecification } = entry as Named;
  const concept = medicineOf(entry as MedicationRequest) ?? vaccineCode ?? relationship ?? code;
  return codeableConceptDisplay(concept ?? lensSpecification?.[0]?.product) || t("unknown");
}

/** Text keys of the sections that a health template can fill. */
const SECTIONS = {
  HPI: "feature_consultation.ehr_consultation_detail.present_illness",
  ROS: "feature_consultation.ehr_consultation_detail.review_symptoms",
  PE: "feature_consultation.ehr_consultation_detail.physical_examination",
};
