import { catalogueOf } from "./catalogues";
import * as english from "./en";
import { es } from "./es";
import * as french from "./fr";
import { pt } from "./pt";

export { es, pt };

export const en = catalogueOf(english);
export const fr = catalogueOf(french);

/** All languages at once, for use outside the app, which itself loads the one in use. */
export const resources = {
  en: { translation: en },
  es: { translation: es },
  fr: { translation: fr },
  pt: { translation: pt },
};
