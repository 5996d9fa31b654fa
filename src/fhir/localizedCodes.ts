import { catalogueEntryFor, catalogueNames } from "./catalogueLookup";
import { CODE_NAMES, indexNames, type Names, nameKey } from "./codeNames";
import { fhirContext } from "./context";
import { announceLabels } from "./labelNews";
import { ownEntry } from "./ownEntry";
import type { ValueSetMap } from "./valueSets/types";

/** Last segment of the code system's URI → code → French label. */
type CodeLabels = Record<string, Record<string, string>>;

/** Labels of the long lists; they come with the value sets, after the first screen. */
let longListLabels: CodeLabels = {};
/** Last segment of the code system's URI and code → English label, of the long lists too. */
let englishLabels = new Map<string, string>();
/** Code and one of its names, in lower case → all its names. */
let listedNames = new Map<string, Names>();

function firstNames() {
  const names = new Map<string, Names>();
  for (const table of Object.values(CODE_NAMES))
    for (const [code, pair] of Object.entries(table)) indexNames(names, code, pair);
  return names;
}

/** The value sets have the English labels of the same codes; `usedNames` are those that people use beside them. */
export function fillFrenchLabels(
  labels: CodeLabels,
  { ValueSet }: ValueSetMap,
  usedNames: Record<string, Names>,
) {
  if (labels === longListLabels) return;
  longListLabels = labels;
  englishLabels = new Map();
  listedNames = firstNames();
  const codings = Object.values(ValueSet).flatMap((valueSet) => valueSet?.expansion?.contains ?? []);
  for (const { system, code = "", display } of codings) {
    if (!display) continue;
    englishLabels.set(`${segment(system)} ${code}`, display);
    const first = ownEntry(CODE_NAMES[segment(system)], code);
    const french = ownEntry(labels[segment(system)], code);
    if (first) indexNames(listedNames, code, [...first, display]);
    else if (french) indexNames(listedNames, code, [display, french]);
  }
  for (const [code, names] of Object.entries(usedNames)) indexNames(listedNames, code, names);
  announceLabels();
}

/** The last "/"-separated segment of a code system's URI. */
export const segment = (system?: string) => system?.split("/").at(-1) ?? "";

/** The place of the interface language among a code's names; nothing for a language that they don't have. */
function languagePlace(): 0 | 1 | undefined {
  const language = fhirContext.language?.split("-")[0] || "en";
  if (language === "en") return 0;
  return language === "fr" ? 1 : undefined;
}

/** What a code alone says, in the interface language, when we know it. A record's own words say more. */
export function localizedCodeDisplay(system: string | undefined, code: string | undefined) {
  const place = languagePlace();
  if (!code || place === undefined) return undefined;
  const listed = place === 1 ? longListLabels[segment(system)] : undefined;
  return (
    ownEntry(CODE_NAMES[segment(system)], code)?.[place] ??
    ownEntry(listed, code) ??
    catalogueMeaning(system, code)?.[place] ??
    (place === 0 ? englishLabels.get(`${segment(system)} ${code}`) : undefined) ??
    namesInAnySystem(code)?.[place]
  );
}

function catalogueMeaning(system: string | undefined, code: string): Names | undefined {
  const entry = catalogueEntryFor(system, code);
  return entry && (entry.codeNames ?? [entry.display, entry.fr]);
}

/** The strengths behind a medicine's name: " 200 mg/0,4 mg". */
const STRENGTH = / \d[\d\s.,/]*(?:(?:mg|g|µg|mcg|ml|ui|iu|%)[\d\s.,/]*)+$/i;

/** The same in the interface language, where the words are a name of the code in any language, or that and a strength. */
export function localizedName(code: string, words: string): string | undefined {
  const place = languagePlace();
  if (place === undefined) return undefined;
  const name = namesFor(code, words)?.[place];
  if (name) return inCaseOf(words, name);
  const strength = /\d/.test(words) ? words.match(STRENGTH)?.[0] : undefined;
  if (!strength) return undefined;
  const written = words.slice(0, -strength.length);
  const localized = namesFor(code, written)?.[place];
  if (!localized || localized.toLowerCase() === written.toLowerCase()) return undefined;
  return inCaseOf(words, localized) + (place === 0 ? withPoint(strength) : strength);
}

/** English names of medicines begin small, which in a list looks like a mistake beside the others. */
const inCaseOf = (words: string, name: string) =>
  /^\p{Lu}/u.test(words) && /^\p{Ll}{2}/u.test(name) ? name[0].toUpperCase() + name.slice(1) : name;

/** "0,4 mg" as English writes it. Three digits behind a comma are thousands, unless only a zero is before it. */
const withPoint = (strength: string) => strength.replace(/(?<=\b0),(?=\d)|(?<=\d),(?=\d{1,2}(?!\d))/g, ".");

function namesFor(code: string, name: string) {
  if (listedNames.size === 0) listedNames = firstNames();
  const key = nameKey(code, name);
  return catalogueNames(key) ?? listedNames.get(key);
}

/**
 * Many stored codings lack their system. A single letter means something else in every system, though: an
 * abnormal result, "A", must not read as an annulled marriage.
 */
function namesInAnySystem(code: string) {
  if (code.length === 1) return undefined;
  return Object.values(CODE_NAMES).find((names) => Object.hasOwn(names, code))?.[code];
}
