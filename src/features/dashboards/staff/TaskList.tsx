/*
 * Presents tasks as a table or as cards, with differences between facility and insurer kept in one
 * record, LOOKS. The worker prop selects the entry, which sets the date shown, the description,
 * the badge's colour and whether columns can sort and filter. taskRow builds the texts of a row
 * from that entry, and searches elsewhere use it too, so they match what the table displays.
 * Values for sorting are added to the row beside the visible ones.
 */
import type { Task } from "fhir/r4";
import type { ComponentType } from "react";
import { useTranslation } from "react-i18next";
import { taskStatusColor } from "#/components/billing/claims/claimStatusColors";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { Badge } from "#/components/foundation/Badge";
import { type ListBodyProps, ListWrapper } from "#/components/lists/ListWrapper";
import type { SearchedTexts } from "#/components/lists/matchesSearch";
import { OpenButton } from "#/components/lists/OpenButton";
import { useLocalized } from "#/core/hooks/useLocalized";
import type { ThemeColorKey } from "#/core/tenant";
import { formatDate } from "#/fhir/dates";
import { ownEntry } from "#/fhir/ownEntry";
import { i18n } from "#/i18n/i18n";
import { taskStatusKey } from "#/i18n/keys";
import { relativeTime, taskText } from "./taskTexts";

interface TaskLook {
  date: (task: Task) => string;
  description: (task: Task) => string;
  /**
   * Gets the status code, not its translated text.
   */
  color: (status: Task["status"]) => ThemeColorKey;
  /** The columns sort the table, and that of the status filters it. */
  hasColumnTools: boolean;
}

/**
 * Partial on purpose: a status that is not listed, such as on-hold, gets the warning colour below.
 */
const FACILITY_COLORS: Partial<Record<Task["status"], ThemeColorKey>> = {
  requested: "primary",
  accepted: "secondary",
  "in-progress": "secondary",
  rejected: "error",
  cancelled: "error",
  completed: "disabled",
};

/** What differs between those who work through tasks. */
const LOOKS = {
  facility: {
    // Facility staff see when the work is due to start, relative to now; a task without a period
    // passes undefined on.
    date: ({ executionPeriod }) => relativeTime(executionPeriod?.start),
    description: taskText,
    color: (status) => ownEntry(FACILITY_COLORS, status) ?? "warning",
    hasColumnTools: false,
  },
  insurer: {
    // Insurers see when the task was written, as a full date.
    date: ({ authoredOn }) => formatDate(authoredOn, "LL"),
    // The description serves as a translation key here. An empty one is returned as it is and
    // never looked up.
    description: ({ description = "" }) => description && i18n.t(description),
    color: taskStatusColor,
    hasColumnTools: true,
  },
} satisfies Record<string, TaskLook>;

/**
 * Derived from the record, so a new entry in LOOKS becomes a valid worker by itself.
 */
type TaskWorker = keyof typeof LOOKS;

/**
 * Gives an empty text without a status, which the filter choices and the badge below both test
 * for.
 */
export const taskStatusText = (status?: Task["status"]) => (status ? i18n.t(taskStatusKey(status)) : "");

/** What a task looks like, and what a search looks through. */
export const taskRow = (task: Task, worker: TaskWorker) => ({
  date: LOOKS[worker].date(task),
  description: LOOKS[worker].description(task),
  statusText: taskStatusText(task.status),
});

/**
 * The omitted props are set by TaskList itself, so a caller can't override them; onDetail returns
 * as a required callback that takes a task.
 */
type TaskListProps = Omit<ListBodyProps<Task>, "id" | "fields" | "tableMapFn" | "itemLabel" | "onDetail"> & {
  searchable?: boolean;
  searchedTexts: SearchedTexts<Task>;
  worker: TaskWorker;
  CardComponent: ComponentType<ResourceCardProps<Task>>;
  onDetail: (task: Task) => void;
};

/** Work that waits, as a table or as cards. */
export function TaskList({ worker, onDetail, ...list }: TaskListProps) {
  const { t } = useTranslation();
  const rowOf = useLocalized(taskRow);
  const { color, hasColumnTools } = LOOKS[worker];
  // Built from the translated texts because the column filters by statusText. Two statuses with
  // the same translation become one choice, and the empty text of a task without a status is
  // dropped.
  const statuses = [...new Set((list.data ?? []).map(({ status }) => taskStatusText(status)))].filter(
    Boolean,
  );

  return (
    <ListWrapper
      {...list}
      id={`featuredashboard-${worker}-tasks`}
      itemLabel={t("feature_dashboard.insurer_dashboard.tasks.count")}
      onDetail={onDetail}
      fields={[
        {
          key: "date",
          label: t("feature_dashboard.insurer_dashboard.date"),
          width: 200,
          ...(hasColumnTools && { orderBy: "authored" }),
        },
        {
          key: "description",
          label: t("feature_dashboard.insurer_dashboard.description"),
          numberOfLines: 0,
          ...(hasColumnTools && { orderBy: "description" }),
        },
        {
          key: "status",
          label: t("feature_dashboard.insurer_dashboard.status"),
          width: 140,
          ...(hasColumnTools && {
            orderBy: "statusText",
            filterBy: "statusText",
            filter: statuses.map((text) => ({ value: text, label: text })),
          }),
        },
        { key: "action", label: "", width: 60 },
      ]}
      tableMapFn={(task) => {
        // The same worker gives the texts here and the colour below, so a row never mixes two
        // looks.
        const row = rowOf(task, worker);
        // Adds to the texts what the columns need. The raw authoredOn is there for sorting, since
        // ISO dates of equal precision and zone sort correctly as text while written-out dates
        // don't: "April" would come before "January". A task without a status text gets no badge.
        return {
          ...row,
          authored: task.authoredOn ?? "",
          status: row.statusText && <Badge type="bulk" status={color(task.status)} value={row.statusText} />,
          action: <OpenButton record={row.description} onPress={() => onDetail(task)} />,
        };
      }}
    />
  );
}
