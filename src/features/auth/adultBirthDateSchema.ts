/*
 * Narrows the shared date rule to days up to and including the latest one given.
 */
import type { TFunction } from "i18next";
import { dateInputSchema } from "#/components/pickers/dateInputSchema";

export const adultBirthDateSchema = (t: TFunction, latest: string) =>
  dateInputSchema(t).refine((day) => day <= latest, { error: t("auth.patientSignIn.birthDate.error") });
