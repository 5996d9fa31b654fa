/*
 * Puts an allergy reaction into one line of text, the signs first and the details after them.
 * Parts that are empty are dropped before joining, so no stray commas appear.
 */
import type { AllergyIntoleranceReaction } from "fhir/r4";
import type { TFunction } from "i18next";
import { formatDate } from "#/fhir/dates";
import { labelsOf } from "#/fhir/display";
import { notesText } from "#/fhir/recordFacts";

const SEVERITIES = {
  mild: "ui.allergy_block.severity.mild",
  moderate: "ui.allergy_block.severity.moderate",
  severe: "ui.allergy_block.severity.severe",
};

/** What is known of a reaction beside its signs. */
export const reactionDetail = (
  { severity, description, substance, exposureRoute, onset, note }: AllergyIntoleranceReaction,
  t: TFunction,
) =>
  [
    severity && t(SEVERITIES[severity]),
    description,
    labelsOf([substance ?? {}, exposureRoute ?? {}]),
    formatDate(onset, "L"),
    notesText(note),
  ]
    .filter(Boolean)
    .join(", ");

/** Its signs, and in brackets what else is known of it. */
export function reactionText(reaction: AllergyIntoleranceReaction, t: TFunction) {
  const signs = labelsOf(reaction.manifestation);
  const detail = reactionDetail(reaction, t);
  // "Hives" and "Mild" give "Hives (Mild)". One alone stands without brackets, and neither gives
  // "".
  return signs && detail ? `${signs} (${detail})` : signs || detail;
}
