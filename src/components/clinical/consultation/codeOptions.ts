import type { TFunction } from "i18next";
import type { OptionsMap } from "#/fhir/display";

/** Options of codes that are their own text keys. */
export const codeOptions = (codes: readonly string[], t: TFunction): OptionsMap =>
  Object.fromEntries(codes.map((code) => [code, t(code)]));
