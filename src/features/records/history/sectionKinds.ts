/*
 * Describes, as plain data, how each kind of record is shown in a history: its title, its heading
 * and its rows of labelled fields. A field pairs a translation key with a function that reads the
 * text from a record, so whoever draws the cards needs no knowledge of FHIR types. SECTION_KINDS
 * gathers the descriptions, and its keys and their order matter to the drawing code. Labels stay
 * untranslated here, while textOf gets the translator for words that belong to the value.
 */
import type {
  AllergyIntolerance,
  Condition,
  FamilyMemberHistory,
  FhirResource,
  Observation,
  Procedure,
} from "fhir/r4";
import type { TFunction } from "i18next";
import { statedTime } from "#/components/cards/statedTime";
import { reactionText } from "#/components/clinical/reactionText";
import { codeableConceptDisplay, labelsOf } from "#/fhir/display";

/**
 * Item is the FHIR type that the field reads, so each description is checked against its own kind
 * of record.
 */
interface Field<Item> {
  /** A translation key. */
  label: string;
  /**
   * Gives undefined or an empty string where the record says nothing.
   */
  textOf(item: Item, t: TFunction): string | undefined;
}

/**
 * Without an argument it stands for a kind of any resource, which lets one component draw them
 * all.
 */
export interface SectionKind<Item = FhirResource> {
  /** Names the tab on a small window. */
  title: string;
  /** Stands above the cards on a large one. */
  heading: string;
  /** Fields of one row stand side by side on a large window. */
  rows: readonly (readonly Field<Item>[])[];
}

/**
 * These three labels are shared by conditions and allergies.
 */
const STATUS = "feature_record.summary.clinical_status.label";
const VERIFICATION = "feature_record.summary.verification_status.label";
const ONSET = "feature_record.summary.onset.label";

/**
 * One text per line, without gaps for missing ones: "Rash", undefined and "Fever" give two lines.
 * No list at all gives an empty string.
 */
const lines = (texts: readonly (string | undefined)[] = []) => texts.filter(Boolean).join("\n");

/** An allergy without a name says that there is none. */
function allergyText({ code, category }: AllergyIntolerance, t: TFunction) {
  // An empty name is replaced as well as a missing one, because of the "||".
  const name = codeableConceptDisplay(code) || t("feature_record.summary.no_known_allergies");
  // Only the first category is named, and its code is itself the translation key: "Penicillin"
  // with the categories "medication" and "food" gets the translation of "medication" in brackets.
  return category?.[0] ? `${name} (${t(category[0])})` : name;
}

/**
 * The verification and clinical status are codeable concepts in FHIR and are read like the
 * condition's name. The body site is a list of them, hence labelsOf.
 */
const conditions: SectionKind<Condition> = {
  title: "feature_record.summary.conditions_problems",
  heading: "feature_record.summary.conditions_problems",
  rows: [
    [{ label: "feature_record.summary.condition", textOf: ({ code }) => codeableConceptDisplay(code) }],
    [
      { label: ONSET, textOf: (item, t) => statedTime(item, "onset", t) },
      {
        label: "feature_record.summary.severity",
        textOf: ({ severity }) => codeableConceptDisplay(severity),
      },
    ],
    [
      {
        label: "feature_record.summary.abatement",
        // "abatement" is the common beginning of the FHIR fields that can hold this time, such as
        // abatementDateTime and abatementString; "onset" above works the same way.
        textOf: (item, t) => statedTime(item, "abatement", t),
      },
      { label: VERIFICATION, textOf: ({ verificationStatus }) => codeableConceptDisplay(verificationStatus) },
    ],
    [
      { label: "feature_record.summary.body_site", textOf: ({ bodySite }) => labelsOf(bodySite) },
      { label: STATUS, textOf: ({ clinicalStatus }) => codeableConceptDisplay(clinicalStatus) },
    ],
  ],
};

const procedures: SectionKind<Procedure> = {
  title: "feature_record.summary.procedures",
  heading: "feature_record.summary.procedure",
  rows: [
    [{ label: "feature_record.summary.procedure", textOf: ({ code }) => codeableConceptDisplay(code) }],
    [
      {
        label: "feature_record.summary.performed.label",
        // FHIR allows performedDateTime, performedPeriod and others, so the beginning of the name
        // is passed instead of one field.
        textOf: (item, t) => statedTime(item, "performed", t),
      },
      {
        label: "feature_record.summary.status.label",
        textOf: ({ statusReason }) => codeableConceptDisplay(statusReason),
      },
    ],
  ],
};

const observations: SectionKind<Observation> = {
  title: "feature_record.summary.symptoms_observations",
  heading: "feature_record.summary.symptoms_observations",
  rows: [
    [
      {
        label: "feature_record.summary.observation.observation.label",
        textOf: ({ code }) => codeableConceptDisplay(code),
      },
      {
        label: "feature_record.summary.observation.type.label",
        // A record can have several categories; the first one stands for all.
        textOf: ({ category }) => codeableConceptDisplay(category?.[0]),
      },
    ],
    [
      {
        label: "feature_record.summary.observation.value.label",
        // A text goes before a coded value. Even an empty text wins, since "??" passes over only
        // null and undefined.
        textOf: ({ valueString, valueCodeableConcept }) =>
          valueString ?? codeableConceptDisplay(valueCodeableConcept),
      },
    ],
  ],
};

const allergies: SectionKind<AllergyIntolerance> = {
  title: "feature_record.summary.allergies_intolerances",
  heading: "feature_record.summary.allergies_intolerances",
  rows: [
    [
      { label: "feature_record.summary.allergy_intolerance.label", textOf: allergyText },
      { label: STATUS, textOf: ({ clinicalStatus }) => codeableConceptDisplay(clinicalStatus) },
    ],
    [
      { label: ONSET, textOf: (item, t) => statedTime(item, "onset", t) },
      { label: VERIFICATION, textOf: ({ verificationStatus }) => codeableConceptDisplay(verificationStatus) },
    ],
    [
      {
        label: "feature_record.summary.reaction.label",
        // Each reaction gets its own line; an allergy without reactions gives an empty string
        // through the default in lines.
        textOf: ({ reaction }, t) => lines(reaction?.map((each) => reactionText(each, t))),
      },
    ],
  ],
};

/**
 * One record is one relative, so the card lists all of that person's conditions in a single field.
 */
const familyMemberHistory: SectionKind<FamilyMemberHistory> = {
  title: "feature_record.summary.family_member_history.title",
  heading: "feature_record.summary.family_member_history.title",
  rows: [
    [
      {
        label: "feature_record.summary.family_member_history.condition.label",
        // A condition whose code has no display text is left out instead of leaving a blank line.
        textOf: ({ condition }) => lines(condition?.map(({ code }) => codeableConceptDisplay(code))),
      },
    ],
    [{ label: "feature_record.summary.family_member_history.recorded.label", textOf: ({ date }) => date }],
    [
      {
        label: "feature_record.summary.family_member_history.relationship.label",
        textOf: ({ relationship }) => codeableConceptDisplay(relationship),
      },
      {
        label: "feature_record.summary.family_member_history.gender.label",
        textOf: ({ sex }) => codeableConceptDisplay(sex),
      },
    ],
    [
      {
        label: "feature_record.summary.family_member_history.description.label",
        textOf: ({ reasonCode }) => codeableConceptDisplay(reasonCode?.[0]),
      },
    ],
  ],
};

/** The sections in their order, by the name of their records. */
export const SECTION_KINDS = { conditions, procedures, observations, allergies, familyMemberHistory };
