/*
 * Draws one task as a card with its date, icon, text and a badge for its progress. The wording and
 * the grouping come from taskTexts; the remaining card props pass through to ItemCard.
 */
import type { Task } from "fhir/r4";
import { useTranslation } from "react-i18next";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { Badge } from "#/components/foundation/Badge";
import { ItemCard } from "#/components/foundation/ItemCard";
import { Typography } from "#/components/foundation/Typography";
import { useLocalized } from "#/core/hooks/useLocalized";
import { relativeTime, taskIcon, taskProgress, taskText } from "./taskTexts";

/**
 * Keyed by the results of taskProgress, not by the task's own status.
 */
const COLORS = { "in-progress": "secondary", completed: "disabled", pending: "warning" } as const;

/** A piece of work that waits for a facility's staff. */
export function FacilityTask({ item, value: _value, ...card }: ResourceCardProps<Task>) {
  const { t } = useTranslation();
  const dateText = useLocalized(relativeTime);
  const textOf = useLocalized(taskText);
  // Stands after the hooks, which have to run in the same order on each render.
  if (!item) return null;
  // Picks both the badge's colour and its text, so the two can't disagree.
  const progress = taskProgress(item);
  return (
    <ItemCard
      {...card}
      date={dateText(item.authoredOn)}
      icon={taskIcon(item)}
      title={
        <Typography family="SEMIBOLD" numberOfLines={2}>
          {textOf(item)}
        </Typography>
      }
      addon={item.status && <Badge type="bulk" status={COLORS[progress]} value={t(progress)} />}
    />
  );
}
