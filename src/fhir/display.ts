import type { Address, CodeableConcept } from "fhir/r4";
import { hasEnded } from "./dates";
import { localizedCodeDisplay, localizedName, segment } from "./localizedCodes";
import { ownEntry } from "./ownEntry";
import { joinPresent, tidyText } from "./tidyText";

/** Code → label. Entries that are not enumerable label a stored code without being offered. */
export type OptionsMap = Record<string, string>;

export const codeableConceptCode = (concept?: CodeableConcept) => concept?.coding?.[0]?.code ?? "";

export const codeableConceptSystem = (concept?: CodeableConcept) => concept?.coding?.[0]?.system ?? "";

/**
 * The record's own words, which may say more than the code. Where they are just a name of the code, that name in
 * the interface language; where there are none, what the code says.
 */
export function codeableConceptDisplay(concept?: CodeableConcept): string {
  const codings = concept?.coding ?? [];
  const words = ownWords(concept);
  for (const { system, code } of codings) {
    const name = code && (words ? localizedName(code, words) : localizedCodeDisplay(system, code));
    if (name) return name;
  }
  return words || codings.find(({ code }) => code)?.code || "";
}

export const labelsOf = (concepts: readonly (CodeableConcept | undefined)[] = []) =>
  joinPresent(concepts.map(codeableConceptDisplay));

/** Some systems repeat the code as its text. */
function ownWords({ text, coding = [] }: CodeableConcept = {}) {
  const isWorded = (words?: string) => !!words && !coding.some(({ code }) => code === words);
  return isWorded(text) ? text : coding.find(({ display }) => isWorded(display))?.display;
}

/** "SCT#386661006": the system's last segment in capitals and the code. */
export function codeableConceptFormat(concept?: CodeableConcept): string {
  const system = segment(codeableConceptSystem(concept)).toUpperCase();
  return joinPresent([system, codeableConceptCode(concept)], "#");
}

export const displayCodeableConcept = (code: string, options: OptionsMap) => ownEntry(options, code) ?? "";

/** Some addresses are known as one text only. */
export const addressText = ({ line, city, district, state, postalCode, text }: Address) =>
  [...(line ?? []), city, district, state, postalCode].some(Boolean) ? undefined : text;

export const formatAddress = (address: Address = {}) =>
  joinPresent(
    [
      addressText(address),
      ...(address.line ?? []).map((line) => tidyText(line)),
      address.city,
      address.state,
      address.postalCode,
      address.country,
    ],
    ", ",
  );

export const isFormerAddress = ({ use, period }: Address) => use === "old" || hasEnded(period);
