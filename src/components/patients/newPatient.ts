/*
 * Holds the form for registering somebody: its empty start values, its validation schema and the
 * conversion into a FHIR `Patient`. `toPatient` expects entries that meet the schema, trims the
 * names itself and leaves the address to `intakeAddress`, which decides whether there is one at
 * all.
 */
import type { Address, Patient } from "fhir/r4";
import type { TFunction } from "i18next";
import { z } from "zod";
import { phoneNumberInputSchema } from "#/components/inputs/phoneNumberInputSchema";
import { dateInputSchema } from "#/components/pickers/dateInputSchema";
import { firstNameSchema, lastNameSchema } from "#/fhir/nameSchemas";
import { withoutAbsent } from "#/fhir/withoutAbsent";
import type { PersonEntries } from "./PersonFields";

/** What is entered about somebody who has no record yet. */
export interface PatientEntries extends PersonEntries {
  city: string;
  district: string;
  region: string;
}

export const NO_PATIENT: PatientEntries = {
  firstName: "",
  lastName: "",
  gender: "female",
  birthdate: "",
  phoneNumber: "",
  city: "",
  district: "",
  region: "",
};

export const newPatientSchema = (t: TFunction) => {
  // The parts of an address may stay empty; only their length is limited, to 100 characters.
  const place = z.string().max(100);
  return z.object({
    firstName: firstNameSchema(t("ui.patient_add.new.first_name.error")),
    lastName: lastNameSchema(t("ui.patient_add.new.last_name.error")),
    gender: z.enum(["male", "female"]),
    birthdate: dateInputSchema(t),
    phoneNumber: phoneNumberInputSchema(t),
    city: place,
    district: place,
    region: place,
  });
};

/** A list of one address; nothing where no part of it was entered, even though the country is known. */
export function intakeAddress(
  { city, district, region }: Pick<PatientEntries, "city" | "district" | "region">,
  country?: string,
): Address[] | undefined {
  // A part of mere blanks counts as not entered. Its key has to vanish, since the next check
  // counts keys: " Buea ", " " and "" leave only `city: "Buea"`.
  const place = withoutAbsent({
    city: city.trim() || undefined,
    district: district.trim() || undefined,
    state: region.trim() || undefined,
  });
  if (Object.keys(place).length === 0) return undefined;
  // An unknown or empty country becomes "CM"; a known one is put in capitals, "cm" as "CM".
  return [{ use: "home", type: "physical", ...place, country: country?.toUpperCase() || "CM" }];
}

export function toPatient(entries: PatientEntries, country?: string): Patient {
  const { firstName = "", lastName, gender, birthdate, phoneNumber } = entries;
  // Without an address the key is left out of the record, rather than being set to undefined.
  const address = intakeAddress(entries, country);
  return {
    resourceType: "Patient",
    name: [{ family: lastName.trim(), given: firstName.trim().split(" ") }],
    gender,
    birthDate: birthdate,
    telecom: [{ use: "mobile", system: "phone", value: phoneNumber }],
    ...(address && { address }),
  };
}
