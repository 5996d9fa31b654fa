import type { Extension, Practitioner } from "fhir/r4";
import { codeableConceptDisplay } from "#/fhir/display";

const URL = "biography";

/** Other systems write it under a longer address; what was edited here comes first. */
export function biographyText({ extension = [] }: Practitioner): string {
  const biography =
    extension.find(({ url }) => url === URL) ?? extension.find(({ url }) => url.includes(URL));
  return biography?.valueString ?? codeableConceptDisplay(biography?.valueCodeableConcept);
}

export function withBiography(doctor: Practitioner, valueString: string): Practitioner {
  const extension: Extension[] = doctor.extension ?? [];
  return {
    ...doctor,
    extension: extension.some(({ url }) => url === URL)
      ? extension.map((entry) => (entry.url === URL ? { ...entry, valueString } : entry))
      : [...extension, { url: URL, valueString }],
  };
}
