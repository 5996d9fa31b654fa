/*
 * Holds the English and French names of codes and picks the one to show in the reader's language.
 * `conceptWords` asks `listedCode` whether a concept says no more than a listed name; if so the
 * table's name is shown, else the concept's own display. `observationValues.ts` builds its choices
 * from the English halves while it loads, so renaming an entry changes the display that gets
 * stored, and removing a code listed there makes that module throw on import.
 */
import type { CodeableConcept } from "fhir/r4";
import { codeableConceptDisplay } from "./display";
import { type Bilingual, inLanguage } from "./inLanguage";
import { ownEntry } from "./ownEntry";

/** By code. */
type Names = Readonly<Record<string, Bilingual>>;

/** SNOMED CT. */
export const RESULT_NAMES: Names = {
  "10828004": ["Positive", "Positif"],
  "260385009": ["Negative", "Négatif"],
  "11214006": ["Reactive", "Réactif"],
  "131194007": ["Non-Reactive", "Non réactif"],
  "52101004": ["Present", "Présent"],
  "2667000": ["Absent", "Absent"],
  "17621005": ["Normal", "Normal"],
  "263654008": ["Abnormal", "Anormal"],
  "260373001": ["Detected", "Détecté"],
  "260415000": ["Not detected", "Non détecté"],
  "82334004": ["Indeterminate", "Indéterminé"],
};

/** HL7 version 3 ObservationInterpretation. */
export const INTERPRETATION_NAMES: Names = {
  LL: ["Critical low", "Très bas (critique)"],
  L: ["Low", "Bas"],
  N: ["Normal", "Normal"],
  H: ["High", "Élevé"],
  HH: ["Critical high", "Très élevé (critique)"],
  A: ["Abnormal", "Anormal"],
  AA: ["Critical abnormal", "Anormal (critique)"],
  POS: ["Positive", "Positif"],
  NEG: ["Negative", "Négatif"],
  R: ["Resistant", "Résistant"],
  I: ["Intermediate", "Intermédiaire"],
  S: ["Susceptible", "Sensible"],
  IND: ["Indeterminate", "Indéterminé"],
  DET: ["Detected", "Détecté"],
  ND: ["Not detected", "Non détecté"],
  RR: ["Reactive", "Réactif"],
  NR: ["Non-reactive", "Non réactif"],
};

/** Why there is no value. */
export const ABSENCE_NAMES: Names = {
  unknown: ["Unknown", "Inconnu"],
  "asked-unknown": ["Asked but unknown", "Demandé, mais inconnu"],
  "temp-unknown": ["Not known yet", "Pas encore connu"],
  "not-asked": ["Not asked", "Non demandé"],
  "asked-declined": ["Declined to answer", "A refusé de répondre"],
  masked: ["Not disclosed", "Non communiqué"],
  "not-applicable": ["Not applicable", "Sans objet"],
  unsupported: ["Not measurable", "Non mesurable"],
  "as-text": ["See the text", "Voir le texte"],
  error: ["Measurement failed", "Échec de la mesure"],
  "not-a-number": ["Measurement failed", "Échec de la mesure"],
  "negative-infinity": ["Too low to measure", "Trop bas pour être mesuré"],
  "positive-infinity": ["Too high to measure", "Trop élevé pour être mesuré"],
  "not-performed": ["Not done", "Non effectué"],
  "not-permitted": ["Not permitted", "Non autorisé"],
};

/** What is to be known before the value is believed. A status that isn't here goes without saying. */
const STATUS_NAMES: Names = {
  partial: ["Partial result", "Résultat partiel"],
  preliminary: ["Preliminary result", "Résultat provisoire"],
  cancelled: ["Cancelled", "Annulé"],
  corrected: ["Corrected result", "Résultat corrigé"],
  amended: ["Corrected result", "Résultat corrigé"],
  "entered-in-error": ["Entered in error", "Saisi par erreur"],
};

/**
 * A status outside the table, such as "final", falls back to a pair of empty strings, so callers
 * get an empty text and not undefined.
 */
export const resultStatusText = (status: string) => inLanguage(ownEntry(STATUS_NAMES, status) ?? ["", ""]);

/**
 * `as const` keeps the exact keys, so a misspelt one fails to compile; the `Names` tables accept
 * any string as a key.
 */
export const WORDS = {
  true: ["Yes", "Oui"],
  false: ["No", "Non"],
  readings: ["readings", "mesures"],
} as const;

/** The listed code whose name the concept bears; nothing where its own words say something else. */
export function listedCode(concept: CodeableConcept | undefined, names: Names): string | undefined {
  // Only the first coding with a listed code is considered; when its words don't match, later
  // codings aren't tried. `Object.hasOwn` keeps inherited names such as "constructor" from
  // counting as codes.
  const coding = concept?.coding?.find(({ code = "" }) => Object.hasOwn(names, code));
  if (!coding?.code) return undefined;
  // `||` also passes over empty strings. A coding with neither text nor display is compared by its
  // code, which matches itself; `codeWords` depends on this.
  const words = (concept?.text || coding.display || coding.code).toLowerCase();
  // Both languages count, whatever the reader's own: "Négatif" with the code 260385009 is
  // recognised in English too. The whole text must match, so "Positive +++" gives undefined and
  // keeps its extra words.
  const known = [coding.code, ...names[coding.code]].map((name) => name.toLowerCase());
  return known.includes(words) ? coding.code : undefined;
}

/**
 * A concept stored with the text "Positif" and its listed code reads "Positive" in English, while
 * one with other words is shown as `codeableConceptDisplay` gives it.
 */
export function conceptWords(concept: CodeableConcept | undefined, names: Names): string {
  const name = ownEntry(names, listedCode(concept, names) ?? "");
  return name ? inLanguage(name) : codeableConceptDisplay(concept);
}

/** Of a stored code, or words that stand in its place. */
export const codeWords = (code: string, names: Names) => conceptWords({ coding: [{ code }] }, names);
