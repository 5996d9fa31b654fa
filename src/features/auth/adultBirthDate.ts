import dayjs from "dayjs";
import type { TFunction } from "i18next";
import { dateInputSchema } from "#/components/pickers/dateInputSchema";

const ADULT_AGE = 18;

/** The last day on which somebody was born who is an adult today, as "YYYY-MM-DD". */
export const latestAdultBirthDate = () => dayjs().subtract(ADULT_AGE, "year").format("YYYY-MM-DD");

export const adultBirthDateSchema = (t: TFunction, latest: string) =>
  dateInputSchema(t).refine((day) => day <= latest, { error: t("auth.patientSignIn.birthDate.error") });
