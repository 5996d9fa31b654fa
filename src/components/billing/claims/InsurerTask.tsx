/*
 * Draws a task as a card whose icon follows the task's type and whose badge follows its status.
 * Both are looked up in tables with a fallback, so an unlisted status still gets a badge.
 */
import type { Task } from "fhir/r4";
import { useTranslation } from "react-i18next";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { momentText } from "#/components/cards/recordTexts";
import { serviceIcon } from "#/components/cards/serviceIcon";
import { Badge } from "#/components/foundation/Badge";
import { ItemCard } from "#/components/foundation/ItemCard";
import { useLocalized } from "#/core/hooks/useLocalized";
import type { ThemeColorKey } from "#/core/tenant";
import { codeableConceptCode } from "#/fhir/display";
import { getExtension } from "#/fhir/extensions";
import type { IconName } from "#/icons/Icon";

/**
 * Asked only when serviceIcon has no icon for the type.
 */
const ICONS = new Map<string, IconName>([
  ["optic", "vision-prescription"],
  ["enrollment", "folder-2"],
  ["removal", "folder-2"],
  ["claim", "money"],
  ["default", "clock"],
]);

/**
 * Statuses not listed here, such as "requested", are shown as pending.
 */
const PROGRESS: Partial<Record<Task["status"], { label: string; color: ThemeColorKey }>> = {
  "in-progress": { label: "in-progress", color: "success" },
  completed: { label: "completed", color: "disabled" },
};
const WAITING = { label: "pending", color: "warning" } as const;

/** A piece of work that waits for the insurer's staff. */
export function InsurerTask({ item, value: _value, ...card }: ResourceCardProps<Task>) {
  const { t } = useTranslation();
  const dateText = useLocalized(momentText);
  // A missing or empty code becomes "default", which has the clock in ICONS.
  const type = codeableConceptCode(getExtension(item, "type")?.valueCodeableConcept) || "default";
  const progress = item?.status && (PROGRESS[item.status] ?? WAITING);

  // The card props are spread last, so a caller can replace the icon, title, date or addon set
  // here.
  return (
    <ItemCard
      icon={serviceIcon(type) ?? ICONS.get(type)}
      title={item?.description && t(item.description)}
      date={dateText(item?.authoredOn)}
      addon={
        progress && (
          <Badge type="bulk" id={`badge-${item.id}`} status={progress.color} value={t(progress.label)} />
        )
      }
      {...card}
    />
  );
}
