import { fhirContext } from "./context";

/** Words that rules write into their texts. */
export type Bilingual = readonly [english: string, french: string];

export const inLanguage = ([english, french]: Bilingual) =>
  fhirContext.language?.startsWith("fr") ? french : english;
