/*
 * Turns the dosage catalogues into maps from code to label in the language of the interface, ready
 * to be offered as options.
 */
import { useTranslation } from "react-i18next";
import type { OptionsMap } from "#/fhir/display";
import { DURATION_PRESETS, ROUTES } from "#/fhir/dosage";
import { DOSE_UNITS } from "#/fhir/doseUnits";
import { codedKey } from "#/i18n/keys";
import { useDosageTexts } from "./useDosageTexts";

/** "10d": a duration as one code. */
export const durationKey = (value = 1, unit = "d") => `${value || 1}${unit}`;

/**
 * The maps are built anew on each call. Dose units are worded with a count of 2, as plurals.
 * Presets are keyed through durationKey, so 10 and "d" give "10d"; a lookup must form its key the
 * same way.
 */
export function useDosageOptions(): Record<"routes" | "units" | "doseUnits" | "presets", OptionsMap> {
  const { t } = useTranslation();
  const say = useDosageTexts();
  return {
    routes: Object.fromEntries(
      Object.keys(ROUTES).map((code) => [code, say(codedKey("ui.dosage.routes", code))]),
    ),
    doseUnits: Object.fromEntries(
      Object.keys(DOSE_UNITS).map((unit) => [
        unit,
        say(codedKey("ui.dosage.doses", unit), { count: 2, number: "" }).trim(),
      ]),
    ),
    units: {
      d: t("days").toLowerCase(),
      wk: t("weeks").toLowerCase(),
      mo: t("months").toLowerCase(),
      a: t("years").toLowerCase(),
    },
    presets: Object.fromEntries(
      DURATION_PRESETS.map(({ value, unit }) => [
        durationKey(value, unit),
        `${value} ${say(codedKey("ui.dosage.units", unit))}`,
      ]),
    ),
  };
}
