import { useTranslation } from "react-i18next";
import type { OptionsMap } from "#/fhir/display";
import { DURATION_PRESETS, ROUTES } from "#/fhir/dosage";
import { codedKey } from "#/i18n/keys";

/** "10d": a duration as one code. */
export const durationKey = (value = 1, unit = "d") => `${value || 1}${unit}`;

export function useDosageOptions(): Record<"routes" | "units" | "presets", OptionsMap> {
  const { t } = useTranslation();
  return {
    routes: Object.fromEntries(
      Object.keys(ROUTES).map((code) => [code, t(codedKey("ui.dosage.routes", code))]),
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
        `${value} ${t(codedKey("ui.dosage.units", unit))}`,
      ]),
    ),
  };
}
