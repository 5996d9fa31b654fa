import type { Patient } from "fhir/r4";
import { embedded } from "#/components/cards/resolved";
import type { ConsultationEncounter } from "#/fhir/consultation";
import { FhirHumanName } from "#/fhir/humanName";

/** Words that the speech recogniser should expect. */
const dictationVocabulary = (...words: (string | undefined)[]): string[] => [
  ...new Set(words.filter((word): word is string => !!word?.trim())),
];

/** The patient's names, which no recogniser knows. */
export function consultationVocabulary({ subject }: ConsultationEncounter): string[] {
  const names = embedded<Patient>(subject)?.name ?? [];
  return dictationVocabulary(
    FhirHumanName.fullName(names),
    ...names.flatMap(({ family, given = [] }) => [family, ...given]),
  );
}
