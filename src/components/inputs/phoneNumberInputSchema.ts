import type { TFunction } from "i18next";
import { z } from "zod";
import { isPhoneEntry } from "./isPhoneEntry";
import { phoneCheck } from "./phoneCheck";

/** Needed by forms without a phone field too. */
export const phoneNumberInputSchema = (t: TFunction) => {
  phoneCheck();
  return z.string().refine(isPhoneEntry, { error: t("ui.phone_number_input.error") });
};
