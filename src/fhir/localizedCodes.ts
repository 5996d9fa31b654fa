import type { Coding } from "fhir/r4";
import { announcer } from "#/platform/announcer";
import { catalogueEntryFor } from "./catalogueLookup";
import { fhirContext } from "./context";
import { ownEntry } from "./ownEntry";

/** Last segment of the code system's URI → code → label. */
type CodeLabels = Record<string, Record<string, string>>;

/** By language. */
const CODE_LABELS: Record<string, CodeLabels> = {
  fr: {
    "urn:ietf:bcp:47": {
      en: "Anglais",
      fr: "Français",
      es: "Espagnol",
      pt: "Portugais",
      ar: "Arabe",
      de: "Allemand",
      it: "Italien",
      zh: "Chinois",
      hi: "Hindi",
      ru: "Russe",
      ja: "Japonais",
      ko: "Coréen",
      tr: "Turc",
      nl: "Néerlandais",
      pl: "Polonais",
      ro: "Roumain",
      el: "Grec",
      he: "Hébreu",
      fa: "Persan",
      ur: "Ourdou",
      bn: "Bengali",
      id: "Indonésien",
      ms: "Malais",
      th: "Thaï",
      vi: "Vietnamien",
      uk: "Ukrainien",
      sw: "Swahili",
      am: "Amharique",
      ha: "Haoussa",
      yo: "Yoruba",
      ig: "Igbo",
      so: "Somali",
      rw: "Kinyarwanda",
      ln: "Lingala",
      sn: "Shona",
      zu: "Zoulou",
      af: "Afrikaans",
      wes: "Pidgin camerounais",
      ewo: "Ewondo",
      bum: "Boulou",
      dua: "Douala",
      bas: "Bassa",
      fub: "Foulfouldé",
      bax: "Bamoun",
      bbj: "Ghomala",
      ybb: "Yemba",
      bfd: "Bafut",
      ken: "Kenyang",
      mcn: "Massana",
      sgn: "Langue des signes",
      ase: "Langue des signes américaine (ASL)",
      "sgn-FR": "Langue des signes française (LSF)",
    },
    "administrative-gender": { male: "Homme", female: "Femme", other: "Autre", unknown: "Inconnu" },
    "v3-MaritalStatus": {
      A: "Annulé",
      D: "Divorcé(e)",
      I: "Séparé(e) judiciairement",
      L: "Séparé(e) légalement",
      M: "Marié(e)",
      P: "Polygame",
      S: "Célibataire",
      T: "Partenaire de vie",
      U: "Non marié(e)",
      W: "Veuf(ve)",
    },
    "diagnosis-role": {
      AD: "Diagnostic d'admission",
      DD: "Diagnostic de sortie",
      CC: "Motif principal",
      CM: "Comorbidité",
      "pre-op": "Diagnostic préopératoire",
      "post-op": "Diagnostic postopératoire",
      billing: "Facturation",
    },
    "v3-NullFlavor": { UNK: "Inconnu" },
    "condition-clinical": {
      active: "Actif",
      recurrence: "Récidive",
      relapse: "Rechute",
      inactive: "Inactif",
      remission: "Rémission",
      resolved: "Résolu",
    },
    "condition-ver-status": {
      unconfirmed: "Non confirmé",
      provisional: "Provisoire",
      differential: "Différentiel",
      confirmed: "Confirmé",
      refuted: "Réfuté",
      "entered-in-error": "Saisi par erreur",
    },
    "allergyintolerance-clinical": { active: "Actif", inactive: "Inactif", resolved: "Résolu" },
    "allergyintolerance-verification": {
      unconfirmed: "Non confirmé",
      presumed: "Présumé",
      confirmed: "Confirmé",
      refuted: "Réfuté",
      "entered-in-error": "Saisi par erreur",
    },
    "allergy-intolerance-criticality": {
      low: "Risque faible",
      high: "Risque élevé",
      "unable-to-assess": "Évaluation impossible",
    },
    sct: {
      "394802001": "Médecine générale (généraliste)",
      "24484000": "Sévère",
      "6736007": "Modéré",
      "255604002": "Léger",
    },
  },
};

/** Labels of the long lists; they come with the value sets, after the first screen. */
let longListLabels: CodeLabels = {};
/** Code and French label → English label. */
let englishLabels = new Map<string, string>();
const { announce, subscribe } = announcer();

/** Tells when more codes have a French label. */
export const subscribeFrenchLabels = subscribe;

/** `codings` have the English labels of the same codes. */
export function fillFrenchLabels(labels: CodeLabels, codings: readonly Coding[] = []) {
  if (labels === longListLabels) return;
  longListLabels = labels;
  englishLabels = new Map(
    codings.flatMap(({ system, code = "", display }) => {
      const french =
        ownEntry(CODE_LABELS.fr[segment(system)], code) ?? ownEntry(labels[segment(system)], code);
      return french && display ? [[`${code} ${french}`, display]] : [];
    }),
  );
  announce();
}

/** The last "/"-separated segment of a code system's URI. */
export const segment = (system?: string) => system?.split("/").at(-1) ?? "";

/**
 * A code's label in the interface language, when we know one. In English only the catalogues name codes, whose
 * records were often written in French; of all others the coding's own display is shown.
 */
export function localizedCodeDisplay(system: string | undefined, code: string | undefined) {
  if (!code) return undefined;
  const language = fhirContext.language?.split("-")[0] || "en";
  if (language === "en") return catalogueEntryFor(system, code)?.display;
  const tables = CODE_LABELS[language];
  if (!tables) return undefined;
  return (
    ownEntry(tables[segment(system)], code) ??
    (language === "fr" ? frenchLabel(system, code) : undefined) ??
    labelInAnySystem(tables, code)
  );
}

/** What somebody chose in French, to an English reader. */
export const englishOfFrenchLabel = (code: string | undefined, label: string) =>
  fhirContext.language?.startsWith("en") ? englishLabels.get(`${code} ${label}`) : undefined;

const frenchLabel = (system: string | undefined, code: string) =>
  ownEntry(longListLabels[segment(system)], code) ?? catalogueEntryFor(system, code)?.fr;

/**
 * Many stored codings lack their system. A single letter means something else in every system, though: an
 * abnormal result, "A", must not read as an annulled marriage.
 */
function labelInAnySystem(tables: CodeLabels, code: string) {
  if (code.length === 1) return undefined;
  return Object.values(tables).find((labels) => Object.hasOwn(labels, code))?.[code];
}
