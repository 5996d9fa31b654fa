import dayjs from "dayjs";

const ADULT_AGE = 18;

/** The last day on which somebody was born who is an adult today, as "YYYY-MM-DD". */
export const latestAdultBirthDate = () => dayjs().subtract(ADULT_AGE, "year").format("YYYY-MM-DD");
