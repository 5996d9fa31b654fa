import { useState } from "react";
import { useTranslation } from "react-i18next";
import type { OptionsMap } from "#/fhir/display";
import type { ListFilterOption } from "./filterRecords";

/** Narrows a list by the groups that its records fall into. At first all groups are chosen. */
export function useGroupFilter<Row>(
  /** Group → what it is called. */
  options: OptionsMap,
  groupOf: (row: Row) => string | undefined,
): ListFilterOption<Row> {
  const { t } = useTranslation();
  const [chosen, setChosen] = useState(Object.keys(options));
  return {
    label: t("status"),
    options,
    value: chosen,
    onChange: setChosen,
    fn: (row) => chosen.includes(groupOf(row) ?? ""),
  };
}
