/*
 * Flattens a stored contact into the plain fields of a card and merges an edited draft back into
 * it. `contactDraft` serves both directions: `withContactDraft` runs it again on the stored
 * contact and rewrites relationship, name and telecom only where the draft differs. Names or
 * concepts that nobody touched thus keep details that the draft can't hold.
 */
import type { CodeableConcept, ContactPoint, PatientContact } from "fhir/r4";
import { filledTelecom } from "#/components/organization/telecomEntries";
import { compareArrays } from "#/fhir/compare";
import { FhirHumanName, renamed } from "#/fhir/humanName";
import { conceptKey } from "#/fhir/pickedCodings";

/** An emergency contact as its card shows it. */
interface ContactDraft {
  firstName: string;
  lastName: string;
  gender: string;
  /** The code of the first one. */
  relationship: string;
  telecom: ContactPoint[];
}

export const contactDraft = ({ name, gender, relationship, telecom }: PatientContact): ContactDraft => ({
  firstName: FhirHumanName.firstName(name && [name]),
  lastName: FhirHumanName.lastName(name && [name]),
  gender: gender ?? "",
  relationship: conceptKey(relationship?.[0]),
  telecom: telecom ?? [],
});

/** The contact with what the draft changed; all else that it holds stays. */
export function withContactDraft(
  contact: PatientContact,
  draft: ContactDraft,
  conceptOf: (code: string) => CodeableConcept,
): PatientContact {
  const stored = contactDraft(contact);
  // Gender is taken out of the rest, so that an empty one in the draft removes it. Spreading the
  // whole contact would bring the old value back.
  const { gender: _gender, ...others } = contact;
  const gender = draft.gender as PatientContact["gender"] | "";
  const isRenamed = draft.firstName !== stored.firstName || draft.lastName !== stored.lastName;
  // Only the first relationship is replaced: of [A, B], a newly picked C makes [C, B].
  return {
    ...others,
    ...(gender && { gender }),
    ...(draft.relationship !== stored.relationship && {
      relationship: [conceptOf(draft.relationship), ...(contact.relationship ?? []).slice(1)],
    }),
    ...(isRenamed && { name: renamed(contact.name, draft) }),
    ...(!compareArrays(draft.telecom, stored.telecom) && { telecom: filledTelecom(draft.telecom) }),
  };
}

export const newContact = (code: string, label: string): PatientContact => ({
  id: String(Math.random()),
  relationship: [{ coding: [{ code, display: label }], text: label }],
});
