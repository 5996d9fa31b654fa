/*
 * Checks what the specialty of the signed-in practitioner hides and which words the recogniser is
 * given. The first test takes the shared store through three states, so its order matters: no
 * sign-in, a specialty as a string, then one as a concept.
 */
import type { Encounter, Questionnaire } from "fhir/r4";
import { general$ } from "#/core/stores";
import { consultationVocabulary } from "./dictationVocabulary";
import { isSectionHidden, templatesForSpecialty } from "./specialty";

const signIn = (specialty: object) =>
  general$.userProfile.set({
    extension: [
      {
        url: "role",
        valueReference: {
          reference: "PractitionerRole/1",
          resource: {
            practitioner: { resource: { extension: [{ url: "https://x/specialty", ...specialty }] } },
          },
        },
      } as object as { url: string },
    ],
  });

const templateFor = (...texts: string[]): Questionnaire => ({
  resourceType: "Questionnaire",
  status: "active",
  title: texts.join(),
  useContext: texts.map((text) => ({ code: {}, valueCodeableConcept: { text } })),
});

test("a doctor sees the sections and templates of the own specialty", () => {
  const templates = [templateFor(), templateFor("General surgery"), templateFor("Dentistry", " surgery")];
  expect(isSectionHidden("immunizations")).toBe(false);
  expect(templatesForSpecialty(templates)).toEqual(templates);

  // Trimmed and in lower case this is "surgery". It drops the second template, as "general
  // surgery" is compared whole, and keeps the third for its " surgery".
  signIn({ valueString: " Surgery " });
  expect(isSectionHidden("immunizations")).toBe(true);
  expect(isSectionHidden("referrals")).toBe(false);
  expect(templatesForSpecialty(templates)).toEqual([templates[0], templates[2]]);

  // Only a string value is read, so a concept counts as no specialty.
  signIn({ valueCodeableConcept: { text: "Surgery" } });
  expect(isSectionHidden("immunizations")).toBe(false);
});

test("the recogniser is told each of the patient's names once", () => {
  const patient = {
    name: [
      { family: "NGONO", given: ["Marie", " "] },
      { family: "Ngono", given: ["Marie"] },
    ],
  };
  const consultation = { subject: { resource: patient } } as object as Encounter;
  // The blank given name adds the extra spaces to the full name but is no word itself. The second
  // "Marie" goes as a duplicate, while "Ngono" stays because case counts.
  expect(consultationVocabulary(consultation)).toEqual(["Marie   NGONO", "NGONO", "Marie", "Ngono"]);
  expect(consultationVocabulary({} as Encounter)).toEqual([]);
});
