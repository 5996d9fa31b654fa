/*
 * Shows an insurer's staff their tasks in a searchable list with a filter by status. The filter
 * offers the statuses found in the data and starts with all of them chosen. useListPage receives
 * the data, the filter and the searched texts, and what it returns is spread into TaskList.
 */
import type { Task } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { InsurerTask } from "#/components/billing/claims/InsurerTask";
import { Section } from "#/components/foundation/Section";
import { useListPage } from "#/components/shell/useListPage";
import { useLocalized } from "#/core/hooks/useLocalized";
import { TaskList, taskRow, taskStatusText } from "./TaskList";

interface InsurerDashboardProps {
  data: readonly Task[];
  onDetail: (task: Task) => void;
}

interface StatusChoice {
  /** What was there to choose from; with other tasks all of them are shown again. */
  data: readonly Task[];
  statuses: string[];
}

/**
 * Fixes the worker to insurer, so the search covers the same texts as the insurer's table.
 */
const insurerTexts = (task: Task) => Object.values(taskRow(task, "insurer"));

/** What waits for an insurer's staff. */
export function InsurerDashboard({ data, onDetail }: InsurerDashboardProps) {
  const { t } = useTranslation();
  const statusText = useLocalized(taskStatusText);
  // Undefined until the first change of the filter.
  const [choice, setChoice] = useState<StatusChoice>();
  // Tasks without a status add nothing, and repeated ones collapse: active, none, active, draft
  // gives active and draft.
  const present = [...new Set(data.flatMap(({ status }) => status ?? []))];
  // Compares the arrays by identity, so a new array resets the filter even if it holds the same
  // tasks.
  const chosen = choice?.data === data ? choice.statuses : present;

  const list = useListPage({
    label: t("feature_dashboard.insurer_dashboard.tasks.title"),
    data,
    filters: [
      {
        label: t("status"),
        options: Object.fromEntries(present.map((status) => [status, statusText(status)])),
        value: chosen,
        // Stores the statuses together with the data they were chosen from, which is what the
        // comparison above relies on.
        onChange: (statuses) => setChoice({ data, statuses }),
        // A task without a status has no option to bring it back, so it passes whatever is chosen.
        fn: ({ status }: Task) => !status || (chosen as string[]).includes(status),
      },
    ],
    searchedTexts: useLocalized(insurerTexts),
  });

  return (
    <Section
      size="sm"
      fullHeight
      style={{ flex: 1, minHeight: 0 }}
      titleText={t("feature_dashboard.insurer_dashboard.tasks.title")}
      subtitleText={t("feature_dashboard.insurer_dashboard.tasks.subtitle")}
    >
      <TaskList {...list} worker="insurer" scrollEnabled CardComponent={InsurerTask} onDetail={onDetail} />
    </Section>
  );
}
