/*
 * Merges translated types, fixed local labels and the facility's stored terms into one map of
 * options.
 */
import { useTranslation } from "react-i18next";
import { useLocalTerms } from "#/core/hooks/useLocalTerms";
import type { OptionsMap } from "#/fhir/display";
import { addLocalTerm } from "#/fhir/localTerms";
import { SPECIMEN_LOCAL_TYPES, SPECIMEN_TYPES } from "#/fhir/specimens";
import { codedKey } from "#/i18n/keys";

const TERM_LIST = "specimen-type";

/** The kinds of specimen to choose from; a facility adds its own. */
export function useSpecimenTypes() {
  const { t } = useTranslation();
  const terms = useLocalTerms(TERM_LIST);
  // Later entries win: a stored term with the code of a listed type replaces its label. Without a
  // display text, the code is shown.
  const options: OptionsMap = Object.fromEntries([
    ...Object.keys(SPECIMEN_TYPES).map((code) => [code, t(codedKey("ui.specimen.types", code))]),
    ...SPECIMEN_LOCAL_TYPES.map((label) => [label, label]),
    ...terms.map(({ code = "", display }) => [code, display || code]),
  ]);
  return {
    options,
    // Stores one text, preferring the display over the code.
    onAdd: ({ display, code }: { display?: string; code?: string }) =>
      addLocalTerm(TERM_LIST, display || code || ""),
  };
}
