import type { Address, CodeableConcept } from "fhir/r4";
import { englishOfFrenchLabel, localizedCodeDisplay, segment } from "./localizedCodes";
import { ownEntry } from "./ownEntry";
import { joinPresent } from "./tidyText";

/** Code → label. Entries that are not enumerable label a stored code without being offered. */
export type OptionsMap = Record<string, string>;

export const codeableConceptCode = (concept?: CodeableConcept) => concept?.coding?.[0]?.code ?? "";

export const codeableConceptSystem = (concept?: CodeableConcept) => concept?.coding?.[0]?.system ?? "";

/** Our own label in the interface language, else the words that came with the concept. */
export function codeableConceptDisplay(concept?: CodeableConcept): string {
  const coding = concept?.coding?.[0];
  const written = concept?.text || coding?.display || coding?.code || "";
  return (
    localizedCodeDisplay(coding?.system, coding?.code) ||
    englishOfFrenchLabel(coding?.code, written) ||
    written
  );
}

/** "SCT#386661006": the system's last segment in capitals and the code. */
export function codeableConceptFormat(concept?: CodeableConcept): string {
  const system = segment(codeableConceptSystem(concept)).toUpperCase();
  return joinPresent([system, codeableConceptCode(concept)], "#");
}

export const displayCodeableConcept = (code: string, options: OptionsMap) => ownEntry(options, code) ?? "";

export const formatAddress = (address?: Address) =>
  joinPresent(
    [...(address?.line ?? []), address?.city, address?.state, address?.postalCode, address?.country],
    ", ",
  );
