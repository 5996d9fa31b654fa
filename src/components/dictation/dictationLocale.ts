import { ownEntry } from "#/fhir/ownEntry";

const LOCALES: Record<string, string> = { en: "en-US", fr: "fr-FR", pt: "pt-BR", es: "es-ES" };

/** The first language that can be dictated in, else English. */
export function dictationLocale(...candidates: (string | undefined)[]) {
  const languages = candidates.map((candidate = "") => candidate.split("-")[0]);
  const language = languages.find((code) => ownEntry(LOCALES, code)) ?? "en";
  return { language, locale: LOCALES[language] };
}
