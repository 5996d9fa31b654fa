/*
 * Reads and replaces a practitioner's biography, which is kept as an extension; both directions
 * share one url, so what is written here is found again.
 */
import type { Extension, Practitioner } from "fhir/r4";
import { codeableConceptDisplay } from "#/fhir/display";
import { extensionAbout } from "#/fhir/extensions";

const URL = "biography";

export function biographyText(doctor: Practitioner): string {
  const biography = extensionAbout(doctor, URL);
  return biography?.valueString ?? codeableConceptDisplay(biography?.valueCodeableConcept);
}

/**
 * The given record isn't changed. An existing entry is replaced in its place, otherwise one is
 * added at the end.
 */
export function withBiography(doctor: Practitioner, valueString: string): Practitioner {
  const extension: Extension[] = doctor.extension ?? [];
  return {
    ...doctor,
    extension: extension.some(({ url }) => url === URL)
      ? extension.map((entry) => (entry.url === URL ? { ...entry, valueString } : entry))
      : [...extension, { url: URL, valueString }],
  };
}
