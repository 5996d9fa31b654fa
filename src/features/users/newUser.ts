/*
 * Defines what is entered about a new user, checks it and converts it for saving. NO_USER is the
 * empty starting state; the entries are kept as the inputs give them, so the specialty is a code
 * and the birth year a text. newUserSchema checks them, and toNewUser then drops the repeated
 * password and converts those two. It leaves out an invalid year without reporting it, so the
 * check has to come first.
 */
import type { Coding } from "fhir/r4";
import type { TFunction } from "i18next";
import { z } from "zod";
import { emailInputSchema } from "#/components/inputs/EmailInput";
import { passwordInputSchema } from "#/components/inputs/passwordInputSchema";
import { phoneNumberInputSchema } from "#/components/inputs/phoneNumberInputSchema";
import type { OptionsMap } from "#/fhir/display";
import { parseBirthYear, specialtyCoding } from "./practitionerFields";

/** What an administrator enters about a new user. */
export interface UserEntries {
  /** Absent until it is typed in. */
  firstName?: string;
  lastName: string;
  gender: "female" | "male";
  roles: string[];
  features: string[];
  /** Id of its Organization. */
  department: string;
  /**
   * A code, looked up among the specialties in toNewUser; empty where none is chosen.
   */
  specialty: string;
  birthYear: string;
  email: string;
  phoneNumber: string;
  password: string;
  passwordConfirmation: string;
  active: boolean;
}

/**
 * Specialty and birth year are absent here, not empty, where nothing was entered.
 */
export type NewUser = Omit<UserEntries, "specialty" | "birthYear" | "passwordConfirmation"> & {
  specialty?: Coding;
  birthYear?: number;
};

export const NO_USER: UserEntries = {
  firstName: undefined,
  lastName: "",
  gender: "male",
  roles: [],
  features: [],
  department: "",
  specialty: "",
  birthYear: "",
  email: "",
  phoneNumber: "",
  password: "",
  passwordConfirmation: "",
  active: true,
};

/**
 * The messages are translated while the schema is built, so another language needs a new schema.
 */
export const newUserSchema = (t: TFunction) =>
  z
    .object({
      firstName: z.string().trim().optional(),
      lastName: z.string().trim(),
      gender: z.enum(["female", "male"]),
      roles: z.array(z.string()).min(1),
      features: z.array(z.string()).min(1),
      department: z.string(),
      specialty: z.string(),
      birthYear: z.string().refine((text) => parseBirthYear(text) !== "invalid", {
        error: t("feature_user.practitioner_profile.birth_year.error"),
      }),
      email: emailInputSchema(t).transform((address) => address.trim()),
      phoneNumber: phoneNumberInputSchema(t),
      password: passwordInputSchema(t),
      passwordConfirmation: passwordInputSchema(t),
      active: z.boolean(),
    })
    .refine(({ password, passwordConfirmation }) => password === passwordConfirmation, {
      path: ["passwordConfirmation"],
      error: t("feature_user.facility_user_detail.change_password.confirm_password.error"),
      // Runs the comparison even if fields have failed already, so that a mismatch shows together
      // with the other errors.
      when: () => true,
    });

export function toNewUser(entries: UserEntries, specialties: OptionsMap): NewUser {
  // The confirmation is taken out just to keep it from user, and firstName so that an undefined
  // one leaves no key behind.
  const { specialty, birthYear, passwordConfirmation: _, firstName, ...user } = entries;
  const coding = specialtyCoding(specialty, specialties);
  const year = parseBirthYear(birthYear);
  return {
    ...user,
    ...(firstName !== undefined && { firstName }),
    ...(coding && { specialty: coding }),
    ...(typeof year === "number" && { birthYear: year }),
  };
}
