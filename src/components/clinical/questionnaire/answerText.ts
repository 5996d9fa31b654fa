/*
 * Turns one stored answer into text. Truth values, dates and quantities are formatted and returned
 * first; other values are looked up among the option labels and shown as they stand where none is
 * found.
 */
import type { QuestionnaireResponseItemAnswer } from "fhir/r4";
import type { TFunction } from "i18next";
import { formatDate, shortMoment } from "#/fhir/dates";
import { displayCodeableConcept, type OptionsMap } from "#/fhir/display";
import { formatQuantity } from "#/fhir/numbers";

/** An answer as it is read. `labels` are those of the question's own options. */
export function answerText(
  answer: QuestionnaireResponseItemAnswer,
  labels: OptionsMap,
  t: TFunction,
): string {
  const { valueBoolean, valueDate, valueDateTime, valueQuantity, valueReference, valueAttachment } = answer;
  // Compared with `undefined`, because `false` is an answer too.
  if (valueBoolean !== undefined) return t(valueBoolean ? "yes" : "no");
  if (valueDate) return formatDate(valueDate, "L");
  if (valueDateTime) return shortMoment(valueDateTime);
  if (valueQuantity) return formatQuantity(valueQuantity);
  // `??` lets a count of 0 through, which `||` would skip.
  const value: unknown =
    answer.valueDecimal ??
    answer.valueInteger ??
    answer.valueString ??
    answer.valueTime ??
    answer.valueUri ??
    answer.valueCoding?.display ??
    answer.valueCoding?.code ??
    valueReference?.display ??
    valueReference?.reference ??
    valueAttachment?.title ??
    valueAttachment?.url;
  // Without a value the list is empty and the result is "", not "undefined".
  return [value ?? []]
    .flat()
    .map((text) => displayCodeableConcept(String(text), labels) || text)
    .join(", ");
}
