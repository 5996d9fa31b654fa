/*
 * Turns a FHIR task into what a card shows of it and picks the tasks that are still to come. The
 * type is read from an extension and leads to the icon, while the text is put together from the
 * description, the person and the reason. The functions keep no state and leave the given tasks
 * unchanged.
 */
import dayjs from "dayjs";
import type { HumanName, Reference, Task } from "fhir/r4";
import { fromNow } from "#/components/cards/recordTexts";
import { embedded } from "#/components/cards/resolved";
import { dayKey } from "#/fhir/dates";
import { codeableConceptCode, codeableConceptDisplay } from "#/fhir/display";
import { getExtension } from "#/fhir/extensions";
import { FhirHumanName } from "#/fhir/humanName";
import { i18n } from "#/i18n/i18n";
import type { IconName } from "#/icons/Icon";

/**
 * "default" serves tasks without a type. A type that is missing here gets no icon at all, as the
 * lookup doesn't fall back.
 */
const ICONS = new Map<string, IconName>([
  ["consultation", "folder-favorite"],
  ["pharmacy", "medication-request"],
  ["laboratory", "lab-analysis"],
  ["imaging", "radiology"],
  ["optic", "vision-prescription"],
  ["appointment", "calendar"],
  ["default", "clock"],
]);

export const taskType = (task: Task) =>
  codeableConceptCode(getExtension(task, "type")?.valueCodeableConcept) || "default";

export const taskIcon = (task: Task) => ICONS.get(taskType(task));

/** How far a facility is with it. */
export const taskProgress = ({ status }: Task) =>
  status === "in-progress" || status === "completed" ? status : "pending";

/**
 * The name written in the reference wins over the one of the embedded record.
 */
const nameOf = (reference?: Reference) =>
  reference?.display || FhirHumanName.fullName(embedded<{ name?: HumanName[] }>(reference)?.name);

/** What is to be done, for whom and why. */
export function taskText({ description = "", for: subject, reasonCode }: Task) {
  // The description is itself the translation key; an empty one is not looked up.
  const what = description && i18n.t(description);
  const whom = nameOf(subject);
  // "Blood test" for Ngono begins "Blood test — Ngono : "; without a person the dash goes too, as
  // in "Untyped : ".
  return `${what}${whom ? ` — ${whom}` : ""} : ${codeableConceptDisplay(reasonCode)}`;
}

export const relativeTime = (time?: string) => (time ? fromNow(dayjs(time)) : "");

/** What is carried out today or later, latest first. */
export function upcomingTasks(tasks: readonly Task[]) {
  const startOf = ({ executionPeriod }: Task) => executionPeriod?.start ?? "";
  // Days are compared, not times, so a task from this morning still counts this evening. Undated
  // tasks are gone before the sort, which would otherwise compare with NaN. `filter` makes a new
  // array, so sorting in place doesn't touch the caller's list.
  return tasks
    .filter((task) => startOf(task) && dayKey(startOf(task)) >= dayKey())
    .sort((a, b) => Date.parse(startOf(b)) - Date.parse(startOf(a)));
}
