import type {
  CodeableConcept,
  Encounter,
  FhirResource,
  MedicationRequest,
  QuestionnaireResponse,
} from "fhir/r4";
import type { TFunction } from "i18next";
import {
  builtFrom,
  dropEntry,
  forgetWork,
  identityOf,
  isEntryUnsaved,
  recordKey,
  resumeWork,
  tell,
  type UnsavedWork,
} from "#/components/clinical/block/unsavedWork";
import { openRecordList } from "#/components/foundation/useRecordList";
import { leaveForm, waitingFields } from "#/core/dictationQueue";
import { additionName } from "#/fhir/additionName";
import { isStoredAlike } from "#/fhir/compare";
import type { ConsultationEncounter } from "#/fhir/consultation";
import { slotReferences, TEMPLATE_SLOTS } from "#/fhir/consultationChanges";
import { codeableConceptDisplay } from "#/fhir/display";
import { medicineOf } from "#/fhir/medicines";
import { missingOrders } from "#/fhir/orderSets";
import { getReferenceString } from "#/fhir/references";
import { CONSULTATION_FIELDS, type ConsultationFieldName, SERVICES } from "./consultationFields";

/** Lets the work on a consultation know what is stored of it, as its page would. */
function showStored(work: UnsavedWork, consultation: ConsultationEncounter) {
  const key = (name: string) => `Encounter/${consultation.id}-${name}`;
  for (const [name, { read }] of Object.entries(CONSULTATION_FIELDS))
    tell(work, key(name), { type: "given", item: { value: read(consultation) } });
  for (const item of consultation.contained ?? []) tell(work, recordKey(work, item), { type: "given", item });
}

const contentOf = ({ id, meta, ...content }: FhirResource) => content;

/** The answers to a health template are found by their section. */
function isInSection(answers: FhirResource, consultation: ConsultationEncounter) {
  const references = TEMPLATE_SLOTS.flatMap((slot) => slotReferences(consultation, "health-template", slot));
  return references.some(({ reference }) => reference === getReferenceString(answers));
}

/** Whether the consultation holds what a save would make of the entry, though that was thought to have failed. */
function hasArrived(
  work: UnsavedWork,
  key: string,
  built: FhirResource,
  consultation: ConsultationEncounter,
) {
  const { contained = [] } = consultation;
  const stored = contained.find((item) => recordKey(work, item) === key);
  if (stored) return isStoredAlike(contentOf(built), contentOf(stored));
  const isAnswered = (item: FhirResource) =>
    isInSection(item, consultation) &&
    isStoredAlike((item as QuestionnaireResponse).item, (built as QuestionnaireResponse).item);
  return built.resourceType === "QuestionnaireResponse" && contained.some(isAnswered);
}

/** What was typed or spoken in a consultation and is neither stored nor taken back. */
export function unsavedEntries(consultation: ConsultationEncounter): FhirResource[] {
  const { id = "", contained = [] } = consultation;
  const work = resumeWork(id);
  showStored(work, consultation);
  const entries = Object.entries(work.entries.get()).flatMap(([key, entry]) => {
    if (!entry || !isEntryUnsaved(work, key, entry)) return [];
    const { orders } = entry.item as { orders?: FhirResource[] };
    if (orders && missingOrders(orders, consultation).length === 0) return [];
    const built = { ...builtFrom(work, key, entry), ...identityOf(key) } as FhirResource;
    return entry.tried && hasArrived(work, key, built, consultation) ? [] : [built];
  });
  const services = openRecordList(consultation, SERVICES);
  services.follow(consultation.type ?? []);
  if (services.isUnsaved())
    entries.push({ resourceType: "Encounter", id: `${id}-${SERVICES.name}` } as Encounter);
  const spoken = waitingFields(`Encounter/${id}`).flatMap((field) => {
    const [type, recordId] = field.split("/");
    const key = `${type}/${recordId}`;
    // Its words go with it, but only after those that are just being transcribed.
    if (work.entries[key].deletion.get()) return [];
    // One of the medical history lies elsewhere.
    const record =
      contained.find((item) => recordKey(work, item) === key) ??
      (work.forms.get(key)?.item as FhirResource | undefined);
    // The answers to a health template bear the consultation's id already.
    const name = type.startsWith(`${id}-`) ? type : `${id}-${type}`;
    const entry = record ?? ({ resourceType: "Encounter", id: name } as FhirResource);
    // Something was typed in it too.
    const isNamed = entries.some((other) =>
      [key, getReferenceString(entry)].includes(getReferenceString(other)),
    );
    return isNamed ? [] : entry;
  });
  return [...entries, ...spoken];
}

/** Whoever finishes the consultation without them doesn't want them back. */
export function dropEntries(consultation: ConsultationEncounter) {
  const { id = "" } = consultation;
  const work = resumeWork(id);
  for (const key of Object.keys(work.entries.get())) dropEntry(work, key);
  forgetWork(id);
  openRecordList(consultation, SERVICES).drop();
  leaveForm(`Encounter/${id}`);
}

/**
 * Without what the user has deleted, where the host refused that after the page was left, or was never asked before the
 * application ended. Answers that were stored without their section have been given up too.
 */
export function withoutDeleted(consultation: ConsultationEncounter): ConsultationEncounter {
  const { id = "", contained, type } = consultation;
  const work = resumeWork(id);
  const isLeft = (item: FhirResource) =>
    !work.entries[recordKey(work, item)].deletion.get() &&
    (item.resourceType !== "QuestionnaireResponse" ||
      !additionName(item)?.startsWith(`${id}-`) ||
      isInSection(item, consultation));
  return {
    ...consultation,
    ...(contained && { contained: contained.filter(isLeft) }),
    ...(type && { type: openRecordList(consultation, SERVICES).withoutDeleted(type) }),
  };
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
  if (name in CONSULTATION_FIELDS) return t(CONSULTATION_FIELDS[name as ConsultationFieldName].title);
  if (name === SERVICES.name) return t("ui.healthcare_service_block.title");
  const [, section] = Object.entries(SECTIONS).find(([slot]) => name.startsWith(slot)) ?? [];
  if (section) return t(section);
  // Its page hasn't been open since the application began.
  if (entry.resourceType === "Encounter")
    return t("feature_consultation.ehr_consultation_detail.medical_history");
  const { code, vaccineCode, relationship, lensSpecification } = entry as Named;
  const concept = medicineOf(entry as MedicationRequest) ?? vaccineCode ?? relationship ?? code;
  return codeableConceptDisplay(concept ?? lensSpecification?.[0]?.product) || t("unknown");
}

/** Text keys of the sections that a health template or an order set can fill. */
const SECTIONS = {
  HPI: "feature_consultation.ehr_consultation_detail.present_illness",
  ROS: "feature_consultation.ehr_consultation_detail.review_symptoms",
  PE: "feature_consultation.ehr_consultation_detail.physical_examination",
  MR: "ui.medication_request_block.title",
  LR: "ui.lab_request_block.title",
  IR: "ui.imaging_request_block.title",
};
