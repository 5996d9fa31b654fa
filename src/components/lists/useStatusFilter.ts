import { useState } from "react";
import { useTranslation } from "react-i18next";
import type { ListFilterOption } from "./filterRecords";

/** Narrows a list by groups of statuses, whose names are translation keys. At first all are chosen. */
export function useStatusFilter<Row extends { status: string }>(
  groups: Readonly<Record<string, readonly Row["status"][]>>,
): ListFilterOption<Row> {
  const { t } = useTranslation();
  const [chosen, setChosen] = useState(Object.keys(groups));
  return {
    label: t("status"),
    options: Object.fromEntries(Object.keys(groups).map((group) => [group, t(group)])),
    value: chosen,
    onChange: setChosen,
    fn: ({ status }) => chosen.some((group) => groups[group].includes(status)),
  };
}
