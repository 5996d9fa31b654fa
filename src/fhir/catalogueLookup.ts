import type { Coding } from "fhir/r4";
import { FR_CM_CATALOGUES, subscribeCatalogues } from "#/catalogues/registry";
import type { CatalogueEntry, CatalogueTable } from "#/catalogues/types";
import { CAPITAL_UNITS } from "./capitalUnits";
import { indexNames, type Names } from "./codeNames";
import { FHIR_SYSTEM } from "./constants";
import { fhirContext } from "./context";
import { normalizeSearch } from "./normalizeSearch";
import { ownEntry } from "./ownEntry";

/** The kind of a "procedure-code" picker → the procedures that it offers. */
const PROCEDURE_KINDS = {
  imaging: ["imagerie", "exploration"],
  procedure: ["acte", "obstetrique", "exploration"],
  hospitalisation: ["hospitalisation"],
};

const CATALOGUE_GROUP_LABELS: Record<string, { fr: string; en: string }> = {
  hematologie: { fr: "Hématologie", en: "Haematology" },
  "immuno-hematologie": { fr: "Immuno-hématologie", en: "Immunohaematology" },
  hemostase: { fr: "Hémostase", en: "Haemostasis" },
  biochimie: { fr: "Biochimie", en: "Biochemistry" },
  hormonologie: { fr: "Hormonologie", en: "Endocrinology" },
  serologie: { fr: "Sérologie", en: "Serology" },
  bacteriologie: { fr: "Bactériologie", en: "Bacteriology" },
  parasitologie: { fr: "Parasitologie", en: "Parasitology" },
  urines: { fr: "Urines", en: "Urine" },
  "biologie de la reproduction": { fr: "Biologie de la reproduction", en: "Reproductive biology" },
  anatomopathologie: { fr: "Anatomopathologie", en: "Pathology" },
  imagerie: { fr: "Imagerie", en: "Imaging" },
  exploration: { fr: "Explorations fonctionnelles", en: "Functional tests" },
  "tete-cou": { fr: "Tête et cou", en: "Head and neck" },
  thorax: { fr: "Thorax et dos", en: "Chest and back" },
  abdomen: { fr: "Abdomen et pelvis", en: "Abdomen and pelvis" },
  genital: { fr: "Organes génitaux et périnée", en: "Genitals and perineum" },
  "membre-superieur": { fr: "Membres supérieurs", en: "Upper limbs" },
  "membre-inferieur": { fr: "Membres inférieurs", en: "Lower limbs" },
  peau: { fr: "Peau et ganglions", en: "Skin and lymph nodes" },
  local: { fr: "Ajouts de l'établissement", en: "Added by the facility" },
};

interface CatalogueIndex {
  bySystemAndCode: Map<string, CatalogueEntry>;
  byCode: Map<string, CatalogueEntry>;
  /** By code and name. */
  names: Map<string, Names>;
  /** The vital signs that a picker offers: a panel is measured through its components. */
  singleVitals: CatalogueTable;
}

let index: CatalogueIndex | undefined;
subscribeCatalogues(() => {
  index = undefined;
});

function catalogueIndex(): CatalogueIndex {
  index ??= buildIndex();
  return index;
}

function buildIndex(): CatalogueIndex {
  const bySystemAndCode = new Map<string, CatalogueEntry>();
  const byCode = new Map<string, CatalogueEntry>();
  const names = new Map<string, Names>();
  for (const entry of Object.values(FR_CM_CATALOGUES).flat()) {
    const { system, code: currentCode } = catalogueCoding(entry);
    for (const code of [currentCode, ...(entry.formerCodes ?? [])]) {
      bySystemAndCode.set(`${system}|${code}`, entry);
      byCode.set(code, entry);
      if (entry.codeNames) indexNames(names, code, entry.codeNames);
      indexNames(names, code, [entry.display, entry.fr, ...(entry.otherNames ?? [])]);
    }
  }
  const singleVitals = FR_CM_CATALOGUES.vitals.filter((entry) => !entry.panel);
  return { bySystemAndCode, byCode, names, singleVitals };
}

export function catalogueCoding({ id, system, code, fr }: CatalogueEntry) {
  return system && code
    ? { system, code, display: fr }
    : { system: FHIR_SYSTEM.TALVO_LOCAL as string, code: id, display: fr };
}

/** Stored codings also name SNOMED CT and LOINC with the https form of their URI. */
const registeredUri = (system: string) =>
  system.replace(/^https(?=:\/\/(?:snomed\.info|loinc\.org)(?:\/|$))/, "http");

export function catalogueEntryFor(system?: string, code?: string): CatalogueEntry | undefined {
  if (!code) return undefined;
  const { bySystemAndCode, byCode } = catalogueIndex();
  return system ? bySystemAndCode.get(`${registeredUri(system)}|${code}`) : byCode.get(code);
}

/** All names of the entry that the key of a code and a name finds. */
export const catalogueNames = (key: string) => catalogueIndex().names.get(key);

const isEnglish = () => fhirContext.language?.split("-")[0] === "en";

export const catalogueEntryLabel = (entry: CatalogueEntry): string =>
  isEnglish() ? entry.display : entry.fr;

export function catalogueEntryGroup({ group, kind }: CatalogueEntry): string | undefined {
  return group ?? (kind === "imagerie" || kind === "exploration" ? kind : undefined);
}

export const catalogueGroupLabel = (group = ""): string | undefined =>
  ownEntry(CATALOGUE_GROUP_LABELS, group)?.[isEnglish() ? "en" : "fr"];

/** Codes of the same concept in a second system, stored beside the picked one. */
export const catalogueExtraCodings = (system?: string, code?: string): readonly Coding[] =>
  catalogueEntryFor(system, code)?.codings ?? [];

const proceduresOf = (kind: keyof typeof PROCEDURE_KINDS) =>
  FR_CM_CATALOGUES.procedures.filter((entry) => entry.kind && PROCEDURE_KINDS[kind].includes(entry.kind));

export const isHospitalAdmissionCode = (code?: string) =>
  proceduresOf("hospitalisation").some((entry) => catalogueCoding(entry).code === code);

/** What a picker of the value set offers; nothing, not an empty list, where no catalogue serves it. */
export function pickerCatalogueEntries(valueSetId: string, kind?: string): CatalogueTable | undefined {
  const { conditions, medicines, allergies, bodySites, labs, procedures, surgeries } = FR_CM_CATALOGUES;
  switch (valueSetId) {
    case "condition-code":
    case "clinical-findings":
      return conditions;
    case "medication-codes":
      return medicines;
    case "allergyintolerance-code":
      return allergies;
    case "body-site":
      return bodySites;
    case "observation-vitalsignresult":
      return catalogueIndex().singleVitals;
    case "observation-code":
      return [...labs, ...catalogueIndex().singleVitals];
    case "procedure-code":
      break;
    default:
      return undefined;
  }
  switch (kind) {
    case "lab":
      return labs;
    case "imaging":
    case "hospitalisation":
      return proceduresOf(kind);
    case "procedure":
      return [...proceduresOf(kind), ...surgeries];
    default:
      return [...labs, ...procedures, ...surgeries];
  }
}

/** Every key typed in a picker compares the same thousands of texts, so their normal forms are kept. */
const searchForms = new Map<string, string>();
const MOST_SEARCH_FORMS = 20_000;

function searchForm(text: string): string {
  const known = searchForms.get(text);
  if (known !== undefined) return known;
  if (searchForms.size >= MOST_SEARCH_FORMS) searchForms.clear();
  const form = normalizeSearch(text);
  searchForms.set(text, form);
  return form;
}

/** Whether a picker keeps the option: its label, its code or a synonym contains the query. */
export function pickerSearchMatches(query: string | undefined, code: string, label: string): boolean {
  const wanted = query && searchForm(query);
  if (!wanted) return true;
  const contains = (text: string) => searchForm(text).includes(wanted);
  if (contains(label) || contains(code)) return true;
  const entry = catalogueIndex().byCode.get(code);
  return !!entry?.synonyms?.some(contains) || !!entry?.otherNames?.some(contains);
}

/**
 * How well an option fits the query, the best being 0: a unit that only its capital tells from another, then one that is
 * called so, then one whose name begins so, then the rest. Names that several may share count last.
 */
export function pickerSearchRank(query: string, code: string, label: string): number {
  const wanted = searchForm(query);
  const { fr = "", display = "", synonyms = [], otherNames = [] } = catalogueIndex().byCode.get(code) ?? {};
  const names = [
    [label],
    [fr, display],
    [label.replace(/ \([^()]*\)$/, "")],
    [code, ...synonyms, ...otherNames],
  ].map((each) => each.map(searchForm));
  const fits = [
    ownEntry(CAPITAL_UNITS, query.trim()) === code,
    ...names.map((each) => each.includes(wanted)),
    ...names.map((each) => each.some((name) => name.startsWith(wanted))),
  ];
  const place = fits.indexOf(true);
  return place < 0 ? fits.length : place;
}
