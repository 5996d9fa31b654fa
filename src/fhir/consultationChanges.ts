/*
 * Builds functions that take a consultation and return a new object with one part changed, so a
 * value can be fixed first and applied later to whatever state is at hand. Kind of visit,
 * complaint, priority and doctor replace what was there, while health templates and order sets are
 * appended as extensions. slotReferences reads those back by url and slot.
 */
import type { CodeableConcept, Extension, Reference } from "fhir/r4";
import type { ConsultationEncounter } from "./consultation";
import { withExtension } from "./extensions";
import { listedConcept } from "./pickedCodings";

type Change = (consultation: ConsultationEncounter) => ConsultationEncounter;

/** The kind of visit. The reasons have fixed places, one of which may be empty. */
export const withReason =
  (code: string, label: string): Change =>
  (consultation) => ({
    ...consultation,
    reasonCode: [
      listedConcept([], code, label),
      ...(consultation.reasonCode ?? [undefined, undefined]).slice(1),
    ] as CodeableConcept[],
  });

/** The reason in the patient's words, in place of all that was shown as such. */
export const withChiefComplaint =
  (text: string): Change =>
  (consultation) => ({
    ...consultation,
    reasonCode: [consultation.reasonCode?.[0], { text }] as CodeableConcept[],
  });

export const withPriority =
  (code: string, label: string): Change =>
  (consultation) => ({ ...consultation, priority: listedConcept([], code, label) });

const withOwnExtension =
  (extension: Extension): Change =>
  (consultation) => ({ ...consultation, extension: withExtension(consultation.extension, extension) });

export const withAdditionalInfo = (valueString: string) =>
  withOwnExtension({ url: "additional-info", valueString });

export const withCoverage = (id: string) =>
  withOwnExtension({ url: "coverage", valueReference: { reference: `Coverage/${id}` } });

/**
 * Replaces the whole participant list: afterwards this one role is the only participant.
 */
export const withDoctor =
  (roleId: string): Change =>
  (consultation) => ({
    ...consultation,
    participant: [{ individual: { reference: `PractitionerRole/${roleId}` } }],
  });

/** The sections that a health template or an order set can fill. */
export const TEMPLATE_SLOTS = ["HPI", "ROS", "PE"] as const;
export type TemplateSlot = (typeof TEMPLATE_SLOTS)[number];
export type OrderSetSlot = "MR" | "LR" | "IR";

/**
 * The slot goes into the entry's id, so one url serves several slots. Nothing is replaced: filling
 * "HPI" twice leaves two entries, and slotReferences returns both in the order they were added.
 */
const withSlot =
  (url: string, id: string, valueReference: Reference): Change =>
  (consultation) => ({
    ...consultation,
    extension: [...(consultation.extension ?? []), { url, id, valueReference }],
  });

export const withHealthTemplate = (slot: TemplateSlot, responseId: string) =>
  withSlot("health-template", slot, { reference: `QuestionnaireResponse/${responseId}` });

export const withOrderSet = (slot: OrderSetSlot, orderSetId: string) =>
  withSlot("order-set", slot, { reference: `PlanDefinition/${orderSetId}` });

/**
 * Both url and id must match. Entries without a valueReference are skipped, and a consultation
 * without extensions gives an empty list.
 */
export const slotReferences = (
  { extension = [] }: ConsultationEncounter,
  url: "health-template" | "order-set",
  slot: TemplateSlot | OrderSetSlot,
) =>
  extension.flatMap((entry) =>
    entry.url === url && entry.id === slot && entry.valueReference ? [entry.valueReference] : [],
  );
