import type { TFunction } from "i18next";
import type { OptionsMap } from "#/fhir/display";
import { regionKey } from "#/i18n/keys";

/** Code and French name; addresses store the name. */
export const CAMEROON_REGIONS = {
  AD: "Adamaoua",
  CE: "Centre",
  EN: "Extrême-Nord",
  ES: "Est",
  LT: "Littoral",
  NO: "Nord",
  NW: "Nord-Ouest",
  OU: "Ouest",
  SU: "Sud",
  SW: "Sud-Ouest",
} as const;

const NAMES = ["cm", "cameroon", "cameroun"];

/** Older addresses hold the country's name in place of its code. */
export const isCameroon = (country = "") => NAMES.includes(country.trim().toLowerCase());

export const cameroonRegionOptions = (t: TFunction): OptionsMap =>
  Object.fromEntries(Object.entries(CAMEROON_REGIONS).map(([code, name]) => [name, t(regionKey(code))]));
