import type { CodeableConcept, Extension, HumanName, Patient, Practitioner } from "fhir/r4";
import { codeableConceptCode } from "#/fhir/display";
import { getExtension, withExtension } from "#/fhir/extensions";
import { FhirHumanName } from "#/fhir/humanName";
import { withoutAbsent } from "#/fhir/withoutAbsent";
import { checkPatient } from "./demographicSchemas";
import { givenNames } from "./emergencyContact";

export type Person = Patient | Practitioner;

/** A person's administrative data as their form shows them. */
export interface PersonalValues {
  gender: string;
  birthdate: string;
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

/** Other systems' records name these extensions by longer addresses. */
const extensionAbout = (person: Person, word: string): Extension | undefined =>
  getExtension(person, word) ?? person.extension?.find(({ url }) => url.includes(word));

/** The name that a save changes, if there is one: else a nickname would overwrite the official name. */
const shownUse = ({ name }: Person) => (name?.some(({ use }) => use === "official") ? "official" : undefined);

export function personalValues(person: Person): PersonalValues {
  const patient = checkPatient(person) ? person : undefined;
  const use = shownUse(person);
  const codeAbout = (word: string) => codeableConceptCode(extensionAbout(person, word)?.valueCodeableConcept);
  return {
    gender: person.gender ?? "",
    birthdate: person.birthDate ?? "",
    multipleBirthBoolean: !!patient?.multipleBirthBoolean || patient?.multipleBirthInteger !== undefined,
    multipleBirth: patient?.multipleBirthInteger,
    firstName: FhirHumanName.firstName(person.name, use),
    lastName: FhirHumanName.lastName(person.name, use),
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
  const isChanged = (...names: (keyof PersonalValues)[]) =>
    names.some((name) => values[name] !== shown[name]);
  const extension = changedExtensions();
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
    let list = person.extension;
    if (isChanged("occupation")) {
      const valueString = values.occupation.trim();
      list = valueString
        ? withExtension(list, { url: "occupation", valueString })
        : list?.filter(({ url }) => url !== "occupation");
    }
    for (const url of ["ethnicity", "race"] as const) {
      if (isChanged(url)) list = withExtension(list, { url, valueCodeableConcept: concepts[url] });
    }
    return list;
  }
}

function withOfficialName(names: HumanName[] = [], { firstName, lastName }: PersonalValues): HumanName[] {
  const parts = { family: lastName.trim(), given: givenNames(firstName) };
  const place = names.findIndex(({ use }) => use === "official");
  if (place < 0) return [...names, { use: "official", ...parts }];
  return names.map((name, index) => {
    if (index !== place) return name;
    // The full text would still say the old name.
    const { text: _text, ...others } = name;
    return { ...others, ...parts };
  });
}

/** A patient has either the mere fact or the place in the order. */
const birthOrder = ({ multipleBirthBoolean, multipleBirth }: PersonalValues) =>
  multipleBirthBoolean && multipleBirth !== undefined
    ? { multipleBirthInteger: multipleBirth, multipleBirthBoolean: undefined }
    : { multipleBirthBoolean, multipleBirthInteger: undefined };
