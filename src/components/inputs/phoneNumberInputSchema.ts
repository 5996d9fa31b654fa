import type { TFunction } from "i18next";
import { z } from "zod";
import { isPhoneEntry } from "./isPhoneEntry";
import { phonePlans } from "./phonePlans";

/** Needed by forms without a phone field too. */
export const phoneNumberInputSchema = (t: TFunction) => {
  phonePlans();
  return z.string().refine(isPhoneEntry, { error: t("ui.phone_number_input.error") });
};
