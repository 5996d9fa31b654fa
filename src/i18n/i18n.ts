import dayjs from "dayjs";
import english from "dayjs/locale/en";
import spanish from "dayjs/locale/es";
import french from "dayjs/locale/fr";
import portuguese from "dayjs/locale/pt";
import i18n from "i18next";
import { initReactI18next } from "react-i18next";
import { fhirContext } from "#/fhir/context";
import { isLanguage, type Language, loadCatalogues } from "./catalogues";
import firstInEnglish from "./en/first.json";
import firstInFrench from "./fr/first.json";
import { pseudoLocalisation } from "./pseudoLocalisation";
import { schemaErrorMap } from "./schemaErrorMap";

export const defaultNS = "translation";

/** Day before month, as the date fields have it: no date may be read as another one. */
const dayFirstEnglish: ILocale = { ...english, formats: { ...english.formats, L: "DD/MM/YYYY" } };

/** "1er mars", but "2 mars". */
const ordinalFrench: ILocale = {
  ...french,
  formats: {
    ...french.formats,
    LL: "Do MMMM YYYY",
    LLL: "Do MMMM YYYY HH:mm",
    LLLL: "dddd Do MMMM YYYY HH:mm",
  },
};

const DATE_LOCALES: Record<Language, ILocale> = {
  en: dayFirstEnglish,
  es: spanish,
  fr: ordinalFrench,
  pt: portuguese,
};

i18n
  .use(pseudoLocalisation)
  .use(initReactI18next)
  .init({
    fallbackLng: "en",
    defaultNS,
    // What the pages before the sign-in say. The others' texts are as large as the application's own code.
    resources: { en: { translation: firstInEnglish }, fr: { translation: firstInFrench } },
    // Rather nothing for a moment than a bare key.
    parseMissingKeyHandler: (key, fallback) => fallback ?? (textsInUse() === "first" ? "" : key),
    // Keys may be whole sentences or codes sent by the server, colons included.
    nsSeparator: false,
    postProcess: [pseudoLocalisation.name],
    interpolation: { escapeValue: false },
    react: { useSuspense: false },
    showSupportNotice: false,
  });

// As the library's own `config` does it, which would bring all of it along, though few pages have schemas.
const shared = globalThis as { __zod_globalConfig?: object };
shared.__zod_globalConfig = Object.assign(shared.__zod_globalConfig ?? {}, { customError: schemaErrorMap });

i18n.on("languageChanged", (code) => {
  fhirContext.language = code;
  dayjs.locale(isLanguage(code) ? DATE_LOCALES[code] : dayFirstEnglish);
});

const switchLanguage = i18n.changeLanguage.bind(i18n);
const completeLanguages = new Set<string>();
let wantedLanguage: string | undefined;

/** Which texts there are in the language in use: all, those of the first pages, or none before there is a language. */
export function textsInUse(): "all" | "first" | undefined {
  if (completeLanguages.has(i18n.language)) return "all";
  return wantedLanguage ? "first" : undefined;
}

/**
 * Switches once the texts are there, so that no screen ever shows bare keys; at the start those of the first pages
 * will do. Rejects, and keeps the language in use, when they can't be loaded. Of overlapping switches the last one
 * wins.
 */
i18n.changeLanguage = async (code = "en") => {
  wantedLanguage = code;
  if (textsInUse() !== "all") await switchLanguage(code);
  await loadTexts(code);
  return wantedLanguage === code ? switchLanguage(code) : i18n.t;
};

async function loadTexts(code: string) {
  const catalogues = await loadCatalogues(code);
  for (const [language, texts] of Object.entries(catalogues)) {
    i18n.addResourceBundle(language, defaultNS, texts, true, true);
  }
  completeLanguages.add(code);
}

/** Shows another language until the texts of the wanted one arrive. */
export async function bridgeWith(code: string) {
  await loadTexts(code);
  if (textsInUse() !== "all") await switchLanguage(code);
}

export { i18n };
