import type { CodeableConcept, ContactPoint, HumanName, PatientContact } from "fhir/r4";
import { filledTelecom } from "#/components/organization/telecomEntries";
import { compareArrays } from "#/fhir/compare";
import { codeableConceptCode } from "#/fhir/display";

/** An emergency contact as its card shows it. */
interface ContactDraft {
  firstName: string;
  lastName: string;
  gender: string;
  /** The code. */
  relationship: string;
  telecom: ContactPoint[];
}

export const contactDraft = ({ name, gender, relationship, telecom }: PatientContact): ContactDraft => ({
  firstName: name?.given?.filter(Boolean).join(" ") ?? "",
  lastName: name?.family?.toUpperCase() ?? "",
  gender: gender ?? "",
  relationship: codeableConceptCode(relationship?.[0]),
  telecom: telecom ?? [],
});

export const givenNames = (text: string) => text.split(" ").filter(Boolean);

/** The contact with what the draft changed; all else that it holds stays. */
export function withContactDraft(
  contact: PatientContact,
  draft: ContactDraft,
  conceptOf: (code: string) => CodeableConcept,
): PatientContact {
  const stored = contactDraft(contact);
  const { gender: _gender, ...others } = contact;
  const gender = draft.gender as PatientContact["gender"] | "";
  const isRenamed = draft.firstName !== stored.firstName || draft.lastName !== stored.lastName;
  return {
    ...others,
    ...(gender && { gender }),
    ...(draft.relationship !== stored.relationship && { relationship: [conceptOf(draft.relationship)] }),
    ...(isRenamed && { name: renamed(contact.name, draft) }),
    ...(!compareArrays(draft.telecom, stored.telecom) && { telecom: filledTelecom(draft.telecom) }),
  };
}

/** A name's full text would still say the old one. */
function renamed({ text: _text, ...name }: HumanName = {}, { firstName, lastName }: ContactDraft): HumanName {
  return { ...name, given: givenNames(firstName), family: lastName };
}

export const newContact = (code: string, label: string): PatientContact => ({
  id: String(Math.random()),
  relationship: [{ coding: [{ code, display: label }], text: label }],
});
