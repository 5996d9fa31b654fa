import dayjs from "dayjs";

const ADULT_AGE = 18;

/** The last day on which somebody was born who is an adult today, as "YYYY-MM-DD". */
export const latestAdultBirthDate = () => dayjs().subtract(ADULT_AGE, "year").format("YYYY-MM-DD");

/** Nobody without a known birth date counts as one. */
export function isAdultBirthDate(birthDate?: string, now = new Date()): boolean {
  const majority = new Date(birthDate || Number.NaN);
  majority.setUTCFullYear(majority.getUTCFullYear() + ADULT_AGE);
  return majority <= now;
}
