import type { CodeableConcept, Dosage } from "fhir/r4";
import { DOSAGE_LANGUAGES, dosageTexts } from "#/i18n/dosageTexts";
import { codedKey } from "#/i18n/keys";
import { fhirContext } from "./context";
import { codeableConceptCode, codeableConceptDisplay } from "./display";
import { inOrder, isNextStep, ROUTES } from "./dosage";
import { withDoseType, writerOf } from "./doseTexts";
import { doseUnitOf, hasDoseUnit } from "./doseUnits";
import { normalizeSearch } from "./normalizeSearch";
import { asSentence, statedPosology } from "./statedPosology";
import { joinPresent } from "./tidyText";

/** Whether a dosage has every number that the editor asks for. */
export function isFullyStated(dosage?: Dosage): boolean {
  const { frequency, period, duration } = dosage?.timing?.repeat ?? {};
  return !!(dosage?.doseAndRate?.[0]?.doseQuantity?.value && frequency && period && duration);
}

/** As prescriptions were written out before, and by other parts of the platform still are. */
function filledInPosology(dosage: Dosage, language: string): string {
  const { say, number } = writerOf(language);
  const {
    frequency = 1,
    period = 1,
    periodUnit = "d",
    duration = 1,
    durationUnit = "d",
  } = dosage.timing?.repeat ?? {};
  const dose = withDoseType(dosage.doseAndRate?.[0]?.doseQuantity, dosage);
  const isTablet = !hasDoseUnit(dose) || doseUnitOf(dose) === "tablet";
  return say("ui.dosage.posology", {
    dose: number(dose?.value ?? 1),
    doseType: isTablet ? say("ui.dosage.tablets") : dose?.unit || dose?.code,
    frequency,
    period,
    periodUnit: say(codedKey("ui.dosage.units", periodUnit)),
    duration,
    durationUnit: say(codedKey("ui.dosage.units", durationUnit)),
  });
}

/** In whole words, so that "1 tablet" isn't found in "11 tablets". */
const words = (text: string) =>
  ` ${normalizeSearch(text)
    .replace(/(\d),(\d)/g, "$1.$2")
    .replace(/[.,;:](?=\s|$)/g, "")
    .replace(/\s+/g, " ")
    .trim()} `;

/** Whether the dosage's sentence says more than its fields, as a doctor's own words do. */
export function hasOwnWords(dosage: Dosage = {}): boolean {
  if (!dosage.text?.trim()) return false;
  const text = words(dosage.text);
  const isTold = DOSAGE_LANGUAGES.some(
    (language) =>
      words(statedPosology(dosage, language)).includes(text) ||
      (isFullyStated(dosage) && words(filledInPosology(dosage, language)) === text),
  );
  return !isTold;
}

/** How a dosage reads: in the words of whoever wrote it, and with all that its fields state. */
export function formatDosageInstructionPosology(dosage?: Dosage): string {
  const written = hasOwnWords(dosage) ? asSentence(dosage?.text?.trim() ?? "") : "";
  const stated = statedPosology(dosage);
  return words(written).includes(words(stated)) ? written : joinPresent([written, stated], " ");
}

export const formatDosageInstructionInstructions = (dosage?: Dosage) => dosage?.patientInstruction;

const routeName = (code: string, language?: string) =>
  dosageTexts(language)(codedKey("ui.dosage.routes", code));

/** In the reader's language, unless the record says more than the code, as "IV, slowly over 10 minutes" does. */
export function routeText(route?: CodeableConcept): string {
  const written = codeableConceptDisplay(route);
  const code = codeableConceptCode(route);
  if (!Object.hasOwn(ROUTES, code)) return written;
  const plain = (name: string) => name.toLowerCase().replace(/ (?:route|use)$/, "");
  const names = [code, ROUTES[code], ...DOSAGE_LANGUAGES.map((language) => routeName(code, language))];
  return names.map(plain).includes(plain(written)) ? routeName(code, fhirContext.language) : written;
}

/** All dosages of a medicine, each with its route and the instructions for the patient. */
export function dosagesText(dosages: readonly Dosage[] = []): string {
  const { say } = writerOf(fhirContext.language);
  return inOrder(dosages)
    .map((dosage, place, all) => {
      const parts = [
        formatDosageInstructionPosology(dosage),
        asSentence(routeText(dosage.route)),
        asSentence(dosage.patientInstruction?.trim() ?? ""),
      ];
      const text = joinPresent(parts, " ");
      return text && isNextStep(dosage, all[place - 1]) ? say("ui.dosage.then", { text }) : text;
    })
    .filter(Boolean)
    .join(" ");
}
