/*
 * Validates the patient sign-in entries for react-hook-form by hand. Both fields are checked on
 * each run, so that both errors can show at once.
 */
import type { TFunction } from "i18next";
import type { FieldErrors, Resolver } from "react-hook-form";
import { isPhoneEntry } from "#/components/inputs/isPhoneEntry";
import { isDateEntry } from "#/components/pickers/isDateEntry";
import type { PatientLoginRequest } from "#/services/signInRequests";
import { oneSpelling } from "./eitherSpelling";

/** Written out, because every visitor waits for this page and would wait for the schema library too. */
export const signInResolver =
  (t: TFunction, latestBirthDate: string): Resolver<PatientLoginRequest> =>
  (values) => {
    const { phoneNumber, birthDate } = values;
    const errors: FieldErrors<PatientLoginRequest> = {};
    // Judged without the home zero, so 33 0612345671 is checked as 33 612345671, while the values
    // passed on keep what was typed.
    if (!isPhoneEntry(oneSpelling(phoneNumber)))
      errors.phoneNumber = { type: "custom", message: t("ui.phone_number_input.error") };
    // Days written as year-month-day sort as text just as they do in time, and the latest day
    // itself passes.
    if (!isDateEntry(birthDate)) errors.birthDate = { type: "custom", message: t("ui.date_input.error") };
    else if (birthDate > latestBirthDate)
      errors.birthDate = { type: "custom", message: t("auth.patientSignIn.birthDate.error") };
    return Object.keys(errors).length > 0 ? { values: {}, errors } : { values, errors: {} };
  };
