import { createInstance } from "i18next";
import english from "./en/dosage.json";
import french from "./fr/dosage.json";

const instance = createInstance();
instance.init({
  lng: "en",
  fallbackLng: "en",
  initAsync: false,
  nsSeparator: false,
  interpolation: { escapeValue: false },
  showSupportNotice: false,
  resources: {
    en: { translation: { ui: { dosage: english } } },
    fr: { translation: { ui: { dosage: french } } },
  },
});

export const DOSAGE_LANGUAGES = ["en", "fr"] as const;

/**
 * The texts about dosages in any language, whichever the interface has loaded. They stand apart from all others, which
 * the first page waits for.
 */
export const dosageTexts = (language = "en") => instance.getFixedT(language);

export type DosageTexts = ReturnType<typeof dosageTexts>;
