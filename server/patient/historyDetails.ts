/*
 * Turns records of a patient's history into short texts of details, in the language that
 * inLanguage picks. Each exported function gathers its parts in reading order, such as doubt,
 * status, times and notes, and joins them with joinPresent; the helpers give an empty text where
 * there is nothing to say. Codes without a label are looked up in WORDS, and what has no place of
 * its own comes last, through furtherDetails.
 */
import type {
  AllergyIntolerance,
  Condition,
  FamilyMemberHistory,
  FhirResource,
  Immunization,
  MedicationRequest,
  Procedure,
} from "fhir/r4";
import { formatDate, formatPeriod } from "#/fhir/dates";
import { codeableConceptCode, codeableConceptDisplay, labelsOf } from "#/fhir/display";
import { type Bilingual, inLanguage } from "#/fhir/inLanguage";
import { formatDuration, formatRange } from "#/fhir/numbers";
import { getTreatmentStatus } from "#/fhir/orderWorkflow";
import { ownEntry } from "#/fhir/ownEntry";
import { performedStart } from "#/fhir/performedTime";
import { notesText, recordFacts } from "#/fhir/recordFacts";
import { timeForms } from "#/fhir/statedTime";
import { joinPresent } from "#/fhir/tidyText";

/** Of the codes that a record holds without a label. */
const WORDS: Record<string, Bilingual> = {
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
  deceased: ["Deceased", "Décès"],
  causedDeath: ["contributed to death", "a contribué au décès"],
};

/**
 * A code that isn't in WORDS gives an empty text, not the raw code. A procedure that is
 * "completed" therefore gets no status word, while "not-done" does.
 */
const worded = (code = "") => inLanguage(ownEntry(WORDS, code) ?? ["", ""]);

/** What isn't a field of its own in the lines, with its name; a status and notes speak for themselves. */
export const furtherDetails = (record: FhirResource) =>
  joinPresent(
    recordFacts(record).map(({ name, label, text }) => {
      // The details share one line, so breaks within a text become spaces.
      const line = text.replaceAll("\n", " ");
      return name === "notes" || name === "status" ? line : `${label}: ${line}`;
    }),
  );

/** Nobody has to be told that an illness was confirmed, but that it was ruled out. */
const doubt = ({ verificationStatus }: Pick<Condition, "verificationStatus">) =>
  codeableConceptCode(verificationStatus) === "confirmed" ? "" : codeableConceptDisplay(verificationStatus);

/**
 * FHIR states such a time in one of several forms, for example onsetDateTime, onsetAge or
 * onsetString. They are tried in turn, the free text first. `||` is needed because it also passes
 * over an empty text, at which `??` would stop.
 */
function statedTime(record: object, stem: "onset" | "abatement" | "deceased" | "performed") {
  const { text, moment, age, range, period } = timeForms(record, stem);
  return text || formatDate(moment, "L") || formatDuration(age) || formatRange(range) || formatPeriod(period);
}

/** From when until when. */
const lasted = (record: object) =>
  joinPresent([statedTime(record, "onset"), statedTime(record, "abatement")], " → ");

/** Of medicines that the patient isn't to take now, though nobody withdrew them. */
const NOT_NOW: Record<string, Bilingual> = {
  draft: ["Draft", "Brouillon"],
  "on-hold": ["On hold", "En attente"],
  completed: ["Completed", "Terminé"],
};

/**
 * A status that isn't in NOT_NOW adds no word, so what is being taken shows its further details
 * alone.
 */
export const medicineDetails = (request: MedicationRequest) =>
  joinPresent([
    inLanguage(ownEntry(NOT_NOW, getTreatmentStatus(request)) ?? ["", ""]),
    furtherDetails(request),
  ]);

/**
 * The doubt leads, so that an illness that was ruled out is read as such before its severity and
 * dates. The clinical status is shown even when active, unlike that of an allergy.
 */
export const conditionDetails = (condition: Condition) =>
  joinPresent([
    doubt(condition),
    codeableConceptDisplay(condition.clinicalStatus),
    codeableConceptDisplay(condition.severity),
    labelsOf(condition.bodySite),
    lasted(condition),
    furtherDetails(condition),
  ]);

/** Nobody has to be told that an allergy is a present one. */
const pastStatus = ({ clinicalStatus }: AllergyIntolerance) =>
  codeableConceptCode(clinicalStatus) === "active" ? "" : codeableConceptDisplay(clinicalStatus);

export const allergyDetails = (allergy: AllergyIntolerance) =>
  joinPresent([
    doubt(allergy),
    pastStatus(allergy),
    ...(allergy.reaction ?? []).map((reaction) => {
      // The description goes into the brackets only beside a labelled manifestation. Without one
      // it leads the entry itself: "Hives" with "on both arms" gives "Hives" and a bracket, while
      // "on both arms" alone stands in front and isn't repeated.
      const more = joinPresent([
        worded(reaction.severity),
        labelsOf(reaction.manifestation) && reaction.description,
        labelsOf([reaction.substance, reaction.exposureRoute]),
        formatDate(reaction.onset, "L"),
        notesText(reaction.note),
      ]);
      // With nothing in `more` the brackets are left out as well.
      return joinPresent(
        [labelsOf(reaction.manifestation) || reaction.description, more && `(${more})`],
        " ",
      );
    }),
    worded(allergy.criticality),
    lasted(allergy),
    furtherDetails(allergy),
  ]);

/**
 * A stated time of death is enough to word the death, even without deceasedBoolean. The `&&` parts
 * can yield false or undefined, which filter(Boolean) removes before joining.
 */
export const relativeDetails = (relative: FamilyMemberHistory) =>
  joinPresent(
    [
      ...(relative.condition ?? []).map((illness) => {
        const more = joinPresent(
          [
            lasted(illness),
            codeableConceptDisplay(illness.outcome),
            illness.contributedToDeath && worded("causedDeath"),
            notesText(illness.note),
          ].filter(Boolean),
        );
        return joinPresent([codeableConceptDisplay(illness.code), more && `(${more})`], " ");
      }),
      (relative.deceasedBoolean || statedTime(relative, "deceased")) &&
        joinPresent([worded("deceased"), statedTime(relative, "deceased")], " "),
      furtherDetails(relative),
    ].filter(Boolean),
  );

/**
 * The `in` checks pick out the fields of an immunization. A procedure states its time here only if
 * performedStart finds none, as with a free text like "in childhood".
 */
export const eventDetails = (event: Immunization | Procedure) =>
  joinPresent(
    [
      worded(event.status),
      "occurrenceString" in event && event.occurrenceString,
      // A day stands before the line.
      event.resourceType === "Procedure" && !performedStart(event) && statedTime(event, "performed"),
      "lotNumber" in event && event.lotNumber,
      furtherDetails(event),
    ].filter(Boolean),
  );
