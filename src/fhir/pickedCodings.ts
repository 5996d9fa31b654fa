import type { CodeableConcept, Coding } from "fhir/r4";
import { catalogueExtraCodings } from "./catalogueLookup";
import {
  codeableConceptCode,
  codeableConceptDisplay,
  displayCodeableConcept,
  type OptionsMap,
} from "./display";

type Expansion = readonly Coding[] | undefined;

/** The system of a code; nothing when no system of the list has it, or more than one. */
export function resolveValueSetCodeSystem(contains: Expansion, code: string | undefined): string | undefined {
  if (!code) return undefined;
  const systems = new Set(
    contains?.flatMap((coding) => (coding.code === code && coding.system ? [coding.system] : [])),
  );
  return systems.size === 1 ? [...systems][0] : undefined;
}

/** What is stored for a code picked from a list. */
export function pickedCodeableConcept(
  contains: Expansion,
  code: string | undefined,
  display?: string,
  current?: CodeableConcept,
): CodeableConcept {
  if (!code) return current?.text && !current.coding?.length ? current : {};
  const system = resolveValueSetCodeSystem(contains, code);
  if (!system) {
    const isCurrent = current?.coding?.some((coding) => coding.code === code);
    return current && isCurrent ? current : { text: display || code };
  }
  const text =
    display || contains?.find((coding) => coding.system === system && coding.code === code)?.display;
  const coding = [{ system, code, ...(text && { display: text }) }, ...catalogueExtraCodings(system, code)];
  return text ? { coding, text } : { coding };
}

/** Some systems give a coding no code, but words. */
export const conceptKey = (concept?: CodeableConcept) =>
  codeableConceptCode(concept) ||
  concept?.text ||
  concept?.coding?.find(({ display }) => display)?.display ||
  "";

/** The record's own words, else the option's: the picker also names codes that no catalogue has. */
export function conceptLabel(options: OptionsMap, concept?: CodeableConcept): string {
  const label = codeableConceptDisplay(concept);
  const key = conceptKey(concept);
  return (label === key && displayCodeableConcept(key, options)) || label;
}

/** The options with a stored code under its own label, whether the picker offers it or not. */
export function withStoredOption(options: OptionsMap, key: string, label?: string): OptionsMap {
  if (!key || (Object.hasOwn(options, key) && (!label || options[key] === label))) return options;
  const copy: OptionsMap = Object.defineProperties({}, Object.getOwnPropertyDescriptors(options));
  copy[key] = label || key;
  return copy;
}

/** Makes what is stored of a chosen code, its label and the concept that stood there before. */
export type ConceptMaker = typeof pickedCodeableConcept;

/** For the short fixed lists, such as a status: the code and its label. */
export const listedConcept: ConceptMaker = (_contains, code, display) =>
  code ? { coding: [{ code, ...(display && { display }) }], ...(display && { text: display }) } : {};

/** As `listedConcept`, with the code's system where one alone has it. */
export const codedConcept: ConceptMaker = (contains, code, display) => {
  const system = resolveValueSetCodeSystem(contains, code);
  const concept = listedConcept(contains, code, display);
  return system ? { ...concept, coding: [{ system, ...concept.coding?.[0] }] } : concept;
};
