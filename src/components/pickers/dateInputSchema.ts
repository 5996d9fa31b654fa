import type { TFunction } from "i18next";
import { z } from "zod";
import { isDateEntry } from "./isDateEntry";

/** Forms add rules of their own. */
export const dateInputSchema = (t: TFunction) =>
  z.string().refine(isDateEntry, { error: t("ui.date_input.error") });
