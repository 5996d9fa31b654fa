/*
 * Lists a facility's upcoming tasks with a search and two filters, by progress and by type. The
 * tasks are narrowed to the upcoming ones first, and TaskList gets the result with the filters.
 * When nothing is upcoming, a titled box with a placeholder takes the list's place. Opening a task
 * hands the caller the reference to what the task is about, not the task itself.
 */
import type { Task } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Placeholder } from "#/components/foundation/Placeholder";
import { Section } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import type { ListFilterOption } from "#/components/lists/filterRecords";
import { useGroupFilter } from "#/components/lists/useGroupFilter";
import { useLocalized } from "#/core/hooks/useLocalized";
import { FacilityTask } from "./FacilityTask";
import { TaskList, taskRow } from "./TaskList";
import { taskProgress, taskType, upcomingTasks } from "./taskTexts";

/** In line with the calendar's title, which has a button beside it. */
const BESIDE_CALENDAR = { style: { minHeight: 32 } };

interface FacilityTasksProps {
  tasks: readonly Task[];
  /**
   * Gets an empty text when the task has no focus or the focus has no reference.
   */
  onDetail: (reference: string) => void;
}

/** What a facility has to do from today on. */
export function FacilityTasks({ tasks, onDetail }: FacilityTasksProps) {
  const { t } = useTranslation();
  // Supplies the search with the date, description and status text that the facility's table also
  // shows, so what can be read there can be found.
  const rowOf = useLocalized(taskRow);
  // Called before the early return below, since the hooks inside must run even when there is
  // nothing to list.
  const filters = useTaskFilters();
  const upcoming = upcomingTasks(tasks);

  // Looks at the tasks before any filter, so a filter that matches nothing does not bring up this
  // box.
  if (upcoming.length === 0) {
    return (
      <View style={styles.none}>
        <Typography role="heading" family="BOLD">
          {t("tasks")}
        </Typography>
        <Section style={styles.box}>
          <Placeholder bordered={false} size="lg" text="tasks" icons={["home"]} />
        </Section>
      </View>
    );
  }
  return (
    <Section size="sm" borderless titleText={t("tasks")} titleProps={BESIDE_CALENDAR}>
      <TaskList
        worker="facility"
        data={upcoming}
        CardComponent={FacilityTask}
        filters={filters}
        searchable
        searchedTexts={(task) => Object.values(rowOf(task, "facility"))}
        onDetail={({ focus }) => onDetail(focus?.reference ?? "")}
      />
    </Section>
  );
}

/**
 * Both filters keep their choice in state inside this hook, so it lasts as long as the component
 * is mounted.
 */
function useTaskFilters(): ListFilterOption<Task>[] {
  const { t } = useTranslation();
  // The keys are the groups that taskProgress sorts tasks into, and the values are their labels.
  const byProgress = useGroupFilter<Task>(
    { pending: t("pending"), "in-progress": t("in-progress"), completed: t("completed") },
    taskProgress,
  );
  // The keys are compared with what taskType returns; a type missing here could not be chosen.
  const types = {
    consultation: t("consultation"),
    pharmacy: t("pharmacy"),
    laboratory: t("laboratory"),
    imaging: t("imaging"),
    optic: t("optic"),
    appointment: t("appointment"),
  };
  // Tasks without a type have no choice of their own, and are there until the first one is made.
  const [chosen, setChosen] = useState([...Object.keys(types), "default"]);
  return [
    { ...byProgress, label: t("feature_dashboard.insurer_dashboard.status") },
    {
      label: t("type"),
      options: types,
      value: chosen.filter((type) => type !== "default"),
      onChange: setChosen,
      // Tests the full state, not the value above, from which "default" is removed because no
      // option stands for it. Choosing pharmacy alone makes the state ["pharmacy"], and tasks of
      // type "default" then drop out.
      fn: (task) => chosen.includes(taskType(task)),
    },
  ];
}

/**
 * The box is at least as high as the calendar's notice for an empty day, also 219.
 */
const styles = StyleSheet.create({
  none: { gap: space.md },
  box: { minHeight: 219, justifyContent: "center" },
});
