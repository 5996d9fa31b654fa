import { catalogueOf, joined } from "./catalogues";
import * as english from "./en";
import dosageInEnglish from "./en/dosage.json";
import firstInEnglish from "./en/first.json";
import { es } from "./es";
import * as french from "./fr";
import dosageInFrench from "./fr/dosage.json";
import firstInFrench from "./fr/first.json";
import { pt } from "./pt";

export { es, pt };

export const en = joined(
  firstInEnglish,
  catalogueOf({ ...english, ui: { ...english.ui, dosage: dosageInEnglish } }),
);
export const fr = joined(
  firstInFrench,
  catalogueOf({ ...french, ui: { ...french.ui, dosage: dosageInFrench } }),
);

/** All languages at once, for use outside the app, which itself loads the one in use. */
export const resources = {
  en: { translation: en },
  es: { translation: es },
  fr: { translation: fr },
  pt: { translation: pt },
};
