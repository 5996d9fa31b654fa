import type { TFunction } from "i18next";
import { z } from "zod";
import { phoneCheck } from "./phoneCheck";

/** Needed by forms without a phone field too. Until the numbering plans are here, a number of any country's length will do. */
export const phoneNumberInputSchema = (t: TFunction) => {
  phoneCheck();
  return z.string().refine(isPhone, { error: t("ui.phone_number_input.error") });
};

const POSSIBLE = /^\+\d[\d-]*( \d{4,14}|\d{7,14})$/;

function isPhone(text: string) {
  const international = text.startsWith("+") ? text : `+${text}`;
  return (phoneCheck() ?? POSSIBLE.test.bind(POSSIBLE))(international);
}
