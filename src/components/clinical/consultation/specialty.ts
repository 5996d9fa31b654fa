/*
 * Fits a consultation to the specialty of whoever is signed in: a table decides which sections are
 * hidden, and templates meant for other specialties are left out. The specialty is read from the
 * store at each call unless the caller passes one. Without one, nothing is hidden or left out.
 */
import type { CodeableConcept, Practitioner, PractitionerRole, Questionnaire } from "fhir/r4";
import type { Resolved } from "#/components/cards/resolved";
import { general$ } from "#/core/stores";
import { extensionAbout, getExtension } from "#/fhir/extensions";
import { ownEntry } from "#/fhir/ownEntry";

type HideableSection = "immunizations" | "hospitalization" | "referrals" | "vision-prescription";

/** What a specialty has no use for. */
const SPECIALTY_SECTIONS: Readonly<Record<string, readonly HideableSection[]>> = {
  ophthalmology: ["immunizations", "hospitalization"],
  "medical ophthalmology": ["immunizations", "hospitalization"],
  optometry: ["immunizations", "hospitalization", "referrals"],
  dentistry: ["immunizations", "vision-prescription"],
  pediatrics: ["vision-prescription"],
  "pediatric medicine": ["vision-prescription"],
  "gynecology-obstetrics": ["vision-prescription"],
  surgery: ["vision-prescription", "immunizations"],
  "surgery-general": ["vision-prescription", "immunizations"],
};

/**
 * Keys of the table above must be written in this form, or they are never found.
 */
const normalized = (specialty = "") => specialty.trim().toLowerCase();

/** Of the practitioner who is signed in. */
function currentSpecialty(): string | undefined {
  const role = getExtension(general$.userProfile.get(), "role")?.valueReference as
    | Resolved<Omit<PractitionerRole, "practitioner"> & { practitioner?: Resolved<Practitioner> }>
    | undefined;
  // An empty string becomes undefined, which `templatesForSpecialty` takes as no specialty.
  return extensionAbout(role?.resource?.practitioner?.resource, "specialty")?.valueString || undefined;
}

export const isSectionHidden = (section: HideableSection, specialty = currentSpecialty()) =>
  !!ownEntry(SPECIALTY_SECTIONS, normalized(specialty))?.includes(section);

const contextText = (concept?: CodeableConcept) => {
  // Further codings are ignored, and this one counts only if the concept has no text.
  const coding = concept?.coding?.[0];
  return normalized(concept?.text || coding?.display || coding?.code);
};

/** The health templates for everybody and those for this specialty. */
export function templatesForSpecialty(
  templates: Questionnaire[] | undefined,
  specialty = currentSpecialty(),
): Questionnaire[] | undefined {
  if (!specialty) return templates;
  return templates?.filter(({ useContext = [] }) => {
    const specialties = useContext
      .map(({ valueCodeableConcept }) => contextText(valueCodeableConcept))
      .filter(Boolean);
    // Contexts without a readable text were dropped before, so a template that has only such ones
    // is shown to everybody.
    return specialties.length === 0 || specialties.includes(normalized(specialty));
  });
}
