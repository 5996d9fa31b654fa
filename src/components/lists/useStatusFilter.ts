import { useTranslation } from "react-i18next";
import type { ListFilterOption } from "./filterRecords";
import { useGroupFilter } from "./useGroupFilter";

/** Narrows a list by groups of statuses, whose names are translation keys. At first all are chosen. */
export function useStatusFilter<Row extends { status: string }>(
  groups: Readonly<Record<string, readonly Row["status"][]>>,
): ListFilterOption<Row> {
  const { t } = useTranslation();
  const names = Object.keys(groups);
  return useGroupFilter<Row>(Object.fromEntries(names.map((name) => [name, t(name)])), ({ status }) =>
    names.find((name) => groups[name].includes(status)),
  );
}
