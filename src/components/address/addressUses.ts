/*
 * Pairs each code for the use of an address with its translated label.
 */
import type { TFunction } from "i18next";
import type { OptionsMap } from "#/fhir/display";

export const addressUseOptions = (t: TFunction): OptionsMap => ({
  postal: t("postal"),
  physical: t("physical"),
  both: t("both"),
});
