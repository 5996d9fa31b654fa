/*
 * Builds a specimen's line from up to four parts, taking known types from the translations.
 */
import type { Specimen } from "fhir/r4";
import type { TFunction } from "i18next";
import { formatDateTime } from "#/fhir/dates";
import { codeableConceptDisplay } from "#/fhir/display";
import { formatQuantity } from "#/fhir/numbers";
import { SPECIMEN_TYPES, specimenTypeCode } from "#/fhir/specimens";
import { codedKey } from "#/i18n/keys";

/** What was taken, when, how much and from where, in one line. */
export function specimenText(specimen: Specimen, t: TFunction): string {
  const { collectedDateTime, quantity, bodySite } = specimen.collection ?? {};
  const code = specimenTypeCode(specimen) ?? "";
  // `Object.hasOwn` ignores inherited keys; an unlisted type shows its own display text.
  const type = Object.hasOwn(SPECIMEN_TYPES, code)
    ? t(codedKey("ui.specimen.types", code))
    : codeableConceptDisplay(specimen.type);
  // Empty parts go before joining, so no separator is left dangling.
  return [type, formatDateTime(collectedDateTime), formatQuantity(quantity), codeableConceptDisplay(bodySite)]
    .filter(Boolean)
    .join(" · ");
}
