import type { CodeableConcept, PatientCommunication } from "fhir/r4";
import { codeableConceptCode } from "#/fhir/display";
import { getExtension } from "#/fhir/extensions";

/** A patient's languages say how they are used, a practitioner's are the mere concepts. */
export type SpokenLanguage = PatientCommunication | CodeableConcept;

interface LanguageDraft {
  code: string;
  preferred: boolean;
  interpreter: boolean;
}

const INTERPRETER = "interpreter-required";

export const isPatientLanguage = (entry: SpokenLanguage): entry is PatientCommunication =>
  "language" in entry;

export const languageOf = (entry: SpokenLanguage): CodeableConcept =>
  isPatientLanguage(entry) ? entry.language : entry;

export const languageDraft = (entry: SpokenLanguage): LanguageDraft => ({
  code: codeableConceptCode(languageOf(entry)),
  preferred: isPatientLanguage(entry) && !!entry.preferred,
  interpreter: isPatientLanguage(entry) && !!getExtension(entry, INTERPRETER)?.valueBoolean,
});

/** The entry with what the draft changed; all else that it holds stays. */
export function withLanguageDraft(
  entry: SpokenLanguage,
  draft: LanguageDraft,
  label: string,
): SpokenLanguage {
  const stored = languageDraft(entry);
  const coding = [{ code: draft.code, display: label }];
  const language = draft.code === stored.code ? languageOf(entry) : { coding };
  // A new one that wasn't stored is saved again as it is: that needs an entry of its own.
  if (!isPatientLanguage(entry)) return { ...language };

  const { extension, ...rest } = entry;
  const others = extension?.filter(({ url }) => url !== INTERPRETER) ?? [];
  const interpreter = draft.interpreter ? [{ url: INTERPRETER, valueBoolean: true }] : [];
  const extensions = draft.interpreter === stored.interpreter ? extension : [...others, ...interpreter];
  return {
    ...rest,
    language,
    ...(draft.preferred !== stored.preferred && { preferred: draft.preferred }),
    ...(extensions?.length && { extension: extensions }),
  };
}

export function newLanguage(code: string, label: string, isPractitioner: boolean): SpokenLanguage {
  const language = { coding: [{ code, display: label }], text: label };
  return isPractitioner ? language : { language, preferred: false };
}
