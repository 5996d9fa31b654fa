/*
 * Defines what the form for a new dependent starts with, when its entries are valid, and how they
 * become a FHIR Patient. The schema trims names and clears a phone entry that has only a calling
 * code, whereas toPatient writes what it is given. The guardianship entries take part in
 * validation but not in the Patient.
 */
import type { Patient } from "fhir/r4";
import type { TFunction } from "i18next";
import { z } from "zod";
import { phoneNumberInputSchema } from "#/components/inputs/phoneNumberInputSchema";
import type { PersonEntries } from "#/components/patients/PersonFields";
import { isAdultBirthDate } from "#/fhir/adulthood";
import { type GuardianshipFormState, NO_GUARDIANSHIP } from "./guardianshipRequest";

/** What the user enters about a new dependent. */
export interface DependentEntries extends PersonEntries {
  firstName: string;
  /**
   * May stay empty; toPatient then leaves the extension out.
   */
  relationship: string;
  /** Of an adult alone. */
  guardianship: GuardianshipFormState;
}

/**
 * Not valid as it stands, since names and birth date are empty. The gender needs a preset because
 * the schema has no empty choice.
 */
export const NO_DEPENDENT: DependentEntries = {
  gender: "male",
  firstName: "",
  lastName: "",
  birthdate: "",
  phoneNumber: "",
  relationship: "",
  guardianship: NO_GUARDIANSHIP,
};

/** The phone field leaves the calling code behind when its number is erased. */
export const enteredPhone = (phoneNumber: string) => (phoneNumber.endsWith(" ") ? "" : phoneNumber);

/**
 * Built for a translator because the error texts are fixed when the schema is made.
 */
export const dependentSchema = (t: TFunction) => {
  const phoneSchema = phoneNumberInputSchema(t);
  // The last rule demands a number of an adult who is to get a code: "237 " counts as empty and
  // fails there, but passes for a minor or with the way "guardianship". Its "when" lets it run
  // although other fields have failed, so the user sees all errors together. The guardianship
  // entry is accepted unchecked here.
  return z
    .object({
      gender: z.enum(["male", "female"]),
      firstName: z.string().trim().min(1),
      lastName: z.string().trim().min(1),
      birthdate: z.string().min(1),
      // Under a wrong number an adult's record would stay closed for good.
      phoneNumber: z
        .string()
        .transform(enteredPhone)
        .refine((phone) => !phone || phoneSchema.safeParse(phone).success, {
          error: t("ui.phone_number_input.error"),
        }),
      relationship: z.string(),
      guardianship: z.custom<GuardianshipFormState>(),
    })
    .refine(
      ({ birthdate, phoneNumber, guardianship }) =>
        enteredPhone(phoneNumber) || !isAdultBirthDate(birthdate) || guardianship.way !== "code",
      { path: ["phoneNumber"], error: t("field_required"), when: () => true },
    );
};

export function toPatient(entries: DependentEntries): Patient {
  const { gender, firstName, lastName, birthdate, phoneNumber, relationship } = entries;
  // Spreading an empty string adds no property, so an empty phone number or relationship leaves no
  // trace in the Patient.
  return {
    resourceType: "Patient",
    name: [{ family: lastName, given: [firstName] }],
    gender,
    birthDate: birthdate,
    ...(phoneNumber && { telecom: [{ system: "phone", value: phoneNumber }] }),
    ...(relationship && { extension: [{ url: "relationship", valueString: relationship }] }),
  };
}
