import { catalogueOf } from "./catalogues";
import * as english from "./en";
import dosageInEnglish from "./en/dosage.json";
import { es } from "./es";
import * as french from "./fr";
import dosageInFrench from "./fr/dosage.json";
import { pt } from "./pt";

export { es, pt };

export const en = catalogueOf({ ...english, ui: { ...english.ui, dosage: dosageInEnglish } });
export const fr = catalogueOf({ ...french, ui: { ...french.ui, dosage: dosageInFrench } });

/** All languages at once, for use outside the app, which itself loads the one in use. */
export const resources = {
  en: { translation: en },
  es: { translation: es },
  fr: { translation: fr },
  pt: { translation: pt },
};
