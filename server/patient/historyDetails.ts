import type {
  AllergyIntolerance,
  Annotation,
  CodeableConcept,
  Condition,
  FamilyMemberHistory,
  Immunization,
  Procedure,
} from "fhir/r4";
import { formatDate, formatPeriod } from "#/fhir/dates";
import { codeableConceptCode, codeableConceptDisplay } from "#/fhir/display";
import { formatDuration } from "#/fhir/numbers";
import { inLanguage } from "#/fhir/observationWords";
import { ownEntry } from "#/fhir/ownEntry";
import { joinPresent } from "#/fhir/tidyText";

/** Of the codes that a record holds without a label, in English and French. */
const WORDS: Record<string, readonly [string, string]> = {
  mild: ["mild", "léger"],
  moderate: ["moderate", "modéré"],
  severe: ["severe", "sévère"],
  high: ["High risk", "Risque élevé"],
  low: ["Low risk", "Risque faible"],
  "entered-in-error": ["Entered in error", "Saisi par erreur"],
  "not-done": ["Not done", "Non effectué"],
  preparation: ["Planned", "Prévu"],
  "in-progress": ["In progress", "En cours"],
  "on-hold": ["On hold", "En attente"],
  stopped: ["Stopped", "Arrêté"],
};

const worded = (code = "") => inLanguage(ownEntry(WORDS, code) ?? ["", ""]);

const listed = (concepts: readonly (CodeableConcept | undefined)[] = []) =>
  joinPresent(concepts.map(codeableConceptDisplay), ", ");

const notes = (note: readonly Annotation[] = []) =>
  joinPresent(
    note.map(({ text }) => text),
    " ",
  );

const details = (parts: readonly unknown[]) => joinPresent(parts, ", ");

/** Nobody has to be told that an illness was confirmed, but that it was ruled out. */
const doubt = ({ verificationStatus }: Pick<Condition, "verificationStatus">) =>
  codeableConceptCode(verificationStatus) === "confirmed" ? "" : codeableConceptDisplay(verificationStatus);

type Onset = Pick<Condition, "onsetString" | "onsetDateTime" | "onsetAge" | "onsetPeriod">;

const onset = ({ onsetString, onsetDateTime, onsetAge, onsetPeriod }: Onset) =>
  onsetString || formatDate(onsetDateTime, "L") || formatDuration(onsetAge) || formatPeriod(onsetPeriod);

export const conditionDetails = (condition: Condition) =>
  details([
    doubt(condition),
    codeableConceptDisplay(condition.clinicalStatus),
    codeableConceptDisplay(condition.severity),
    listed(condition.bodySite),
    onset(condition),
    notes(condition.note),
  ]);

export const allergyDetails = (allergy: AllergyIntolerance) =>
  details([
    doubt(allergy),
    ...(allergy.reaction ?? []).map(({ manifestation, severity, description }) =>
      joinPresent([listed(manifestation) || description, severity && `(${worded(severity)})`], " "),
    ),
    worded(allergy.criticality),
    onset(allergy),
    notes(allergy.note),
  ]);

export const relativeDetails = ({ condition = [], note }: FamilyMemberHistory) =>
  details([
    ...condition.map((illness) => {
      const since = onset(illness as Onset);
      return joinPresent([codeableConceptDisplay(illness.code), since && `(${since})`], " ");
    }),
    notes(note),
  ]);

export const eventDetails = ({ status, note }: Immunization | Procedure) =>
  details([worded(status), notes(note)]);
