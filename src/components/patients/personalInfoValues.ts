/*
 * Translates between a patient or practitioner and the flat values of their administrative form.
 * `personalValues` reads them, with empty text for what is absent, and `withPersonalValues` writes
 * back only what differs from the values the form started with. Occupation, ethnicity and race
 * live in the extension list, the rest in fields of the record. The caller has to pass the same
 * `shown` that the form was filled from, as every decision to write rests on that comparison.
 */
import type { CodeableConcept, HumanName, Patient, Practitioner } from "fhir/r4";
import { codeableConceptCode } from "#/fhir/display";
import { extensionAbout, withExtension } from "#/fhir/extensions";
import { chosenName, FhirHumanName, renamed } from "#/fhir/humanName";
import { withoutAbsent } from "#/fhir/withoutAbsent";
import { checkPatient } from "./demographicSchemas";

export type Person = Patient | Practitioner;

/** A person's administrative data as their form shows them. */
export interface PersonalValues {
  gender: string;
  birthdate: string;
  /**
   * Also true where only a place is stored: a `multipleBirthInteger` of 2 reads as true here and 2
   * below.
   */
  multipleBirthBoolean: boolean;
  /** The place in the order of birth. */
  multipleBirth?: number;
  firstName: string;
  lastName: string;
  maritalStatus: string;
  occupation: string;
  ethnicity: string;
  race: string;
}

export function personalValues(person: Person): PersonalValues {
  // Marital status and multiple birth are read from patients only; for a practitioner they come
  // out empty, false and undefined.
  const patient = checkPatient(person) ? person : undefined;
  const codeAbout = (word: string) => codeableConceptCode(extensionAbout(person, word)?.valueCodeableConcept);
  return {
    gender: person.gender ?? "",
    birthdate: person.birthDate ?? "",
    multipleBirthBoolean: !!patient?.multipleBirthBoolean || patient?.multipleBirthInteger !== undefined,
    multipleBirth: patient?.multipleBirthInteger,
    firstName: FhirHumanName.firstName(person.name, "official"),
    lastName: FhirHumanName.lastName(person.name, "official"),
    maritalStatus: codeableConceptCode(patient?.maritalStatus),
    occupation: extensionAbout(person, "occupation")?.valueString ?? "",
    ethnicity: codeAbout("ethnicity"),
    race: codeAbout("race"),
  };
}

/** The concepts of the chosen codes. */
type ChosenConcepts = Record<"maritalStatus" | "ethnicity" | "race", CodeableConcept>;

/** The person with the values that differ from `shown`, what the form started with; all else stays. */
export function withPersonalValues(
  person: Person,
  shown: PersonalValues,
  values: PersonalValues,
  concepts: ChosenConcepts,
): Person {
  // True as soon as one of the named values differs, so that values stored together, such as both
  // names, are written together.
  const isChanged = (...names: (keyof PersonalValues)[]) =>
    names.some((name) => values[name] !== shown[name]);
  const extension = changedExtensions();
  // Keys set to undefined are dropped at the end. This is how `birthOrder` removes the stored one
  // of the two multiple birth fields when the other takes its place.
  return withoutAbsent({
    ...person,
    ...(isChanged("gender") && { gender: values.gender }),
    ...(isChanged("birthdate") && { birthDate: values.birthdate }),
    ...(isChanged("firstName", "lastName") && { name: withOfficialName(person.name, values) }),
    ...(extension !== person.extension && { extension }),
    ...(isChanged("maritalStatus") && { maritalStatus: concepts.maritalStatus }),
    ...(isChanged("multipleBirthBoolean", "multipleBirth") && birthOrder(values)),
  } as Person);

  function changedExtensions() {
    // Starts with the stored array itself and never alters it. If nothing changed, the same
    // reference comes back, and the caller's `!==` then leaves the extensions alone.
    let list = person.extension;
    if (isChanged("occupation")) {
      // An occupation emptied or left blank removes its extension instead of storing an empty
      // text.
      const valueString = values.occupation.trim();
      list = valueString
        ? withExtension(list, { url: "occupation", valueString })
        : list?.filter(({ url }) => url !== "occupation");
    }
    // Each step works on the list the previous one returned, so several changes add up.
    for (const url of ["ethnicity", "race"] as const) {
      if (isChanged(url)) list = withExtension(list, { url, valueCodeableConcept: concepts[url] });
    }
    return list;
  }
}

/** Where the shown name isn't the official one, it stays, and what was entered becomes that. */
function withOfficialName(names: HumanName[] = [], values: PersonalValues): HumanName[] {
  const shown = chosenName(names, "official");
  const changed = renamed(shown, values);
  // The name is found by identity, so `shown` has to be an element of `names` itself; the others
  // keep their place and content.
  if (shown?.use === "official") return names.map((name) => (name === shown ? changed : name));
  // With only a nickname stored, the list becomes that nickname followed by the changed name
  // marked official.
  return [...names, { ...changed, use: "official" }];
}

/** A patient has either the mere fact or the place in the order. */
const birthOrder = ({ multipleBirthBoolean, multipleBirth }: PersonalValues) =>
  multipleBirthBoolean && multipleBirth !== undefined
    ? { multipleBirthInteger: multipleBirth, multipleBirthBoolean: undefined }
    : { multipleBirthBoolean, multipleBirthInteger: undefined };
