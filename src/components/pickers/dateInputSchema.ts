import type { TFunction } from "i18next";
import { z } from "zod";
import { readDate } from "#/fhir/dates";

const WHOLE_DAY = /^\d{4}-\d{2}-\d{2}/;

/** A day or an instant of the calendar; forms add rules of their own. */
export const dateInputSchema = (t: TFunction) =>
  z.string().refine((text) => WHOLE_DAY.test(text) && readDate(text) !== undefined, {
    error: t("ui.date_input.error"),
  });
