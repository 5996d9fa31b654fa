import type {
  Age,
  AllergyIntolerance,
  CodeableConcept,
  Condition,
  FamilyMemberHistory,
  FhirResource,
  Immunization,
  Period,
  Procedure,
  Range,
} from "fhir/r4";
import { formatDate, formatPeriod } from "#/fhir/dates";
import { codeableConceptCode, codeableConceptDisplay } from "#/fhir/display";
import { formatDuration, formatRange } from "#/fhir/numbers";
import { inLanguage } from "#/fhir/observationWords";
import { ownEntry } from "#/fhir/ownEntry";
import { notesText, recordFacts } from "#/fhir/recordFacts";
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
  deceased: ["Deceased", "Décès"],
  causedDeath: ["contributed to death", "a contribué au décès"],
};

const worded = (code = "") => inLanguage(ownEntry(WORDS, code) ?? ["", ""]);

const listed = (concepts: readonly (CodeableConcept | undefined)[] = []) =>
  joinPresent(concepts.map(codeableConceptDisplay), ", ");

const details = (parts: readonly unknown[]) => joinPresent(parts, ", ");

/** What isn't a field of its own in the lines, with its name; a status and notes speak for themselves. */
export const furtherDetails = (record: FhirResource) =>
  details(
    recordFacts(record).map(({ name, label, text }) => {
      const line = text.replaceAll("\n", " ");
      return name === "notes" || name === "status" ? line : `${label}: ${line}`;
    }),
  );

/** Nobody has to be told that an illness was confirmed, but that it was ruled out. */
const doubt = ({ verificationStatus }: Pick<Condition, "verificationStatus">) =>
  codeableConceptCode(verificationStatus) === "confirmed" ? "" : codeableConceptDisplay(verificationStatus);

/** When something was, in whichever form the record tells it. */
function statedTime(record: object, stem: "onset" | "abatement" | "occurrence" | "deceased" | "performed") {
  const read = <Value>(form: string) => (record as Record<string, Value | undefined>)[`${stem}${form}`];
  return (
    read<string>("String") ||
    formatDate(read<string>("DateTime") ?? read<string>("Date"), "L") ||
    formatDuration(read<Age>("Age")) ||
    formatRange(read<Range>("Range")) ||
    formatPeriod(read<Period>("Period"))
  );
}

/** From when until when. */
const lasted = (record: object) =>
  joinPresent([statedTime(record, "onset"), statedTime(record, "abatement")], " → ");

export const conditionDetails = (condition: Condition) =>
  details([
    doubt(condition),
    codeableConceptDisplay(condition.clinicalStatus),
    codeableConceptDisplay(condition.severity),
    listed(condition.bodySite),
    lasted(condition),
    furtherDetails(condition),
  ]);

export const allergyDetails = (allergy: AllergyIntolerance) =>
  details([
    doubt(allergy),
    ...(allergy.reaction ?? []).map((reaction) => {
      const more = details([
        worded(reaction.severity),
        listed(reaction.manifestation) && reaction.description,
        listed([reaction.substance, reaction.exposureRoute]),
        notesText(reaction.note),
      ]);
      return joinPresent([listed(reaction.manifestation) || reaction.description, more && `(${more})`], " ");
    }),
    worded(allergy.criticality),
    lasted(allergy),
    furtherDetails(allergy),
  ]);

export const relativeDetails = (relative: FamilyMemberHistory) =>
  details(
    [
      ...(relative.condition ?? []).map((illness) => {
        const more = details(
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

export const eventDetails = (event: Immunization | Procedure) =>
  details(
    [
      worded(event.status),
      "occurrenceString" in event && event.occurrenceString,
      "performedString" in event && event.performedString,
      "lotNumber" in event && event.lotNumber,
      furtherDetails(event),
    ].filter(Boolean),
  );
