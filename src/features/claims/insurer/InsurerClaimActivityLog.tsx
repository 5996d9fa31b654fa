/*
 * Maps the tasks of a claim to timeline entries with localized dates and status names, and sorts
 * them by their authoring date.
 */
import type { Task } from "fhir/r4";
import { taskStatusColor } from "#/components/billing/claims/claimStatusColors";
import { useLocalized } from "#/core/hooks/useLocalized";
import { formatDate } from "#/fhir/dates";
import { i18n } from "#/i18n/i18n";
import { taskStatusKey } from "#/i18n/keys";
import { type Activity, ActivityTimeline } from "../ActivityTimeline";

/**
 * A task without a status gets an empty label and the warning colour.
 */
const activityOf = ({ id, status, authoredOn, description }: Task): Activity => ({
  id,
  date: formatDate(authoredOn, "LLL"),
  status: status ? i18n.t(taskStatusKey(status)) : "",
  color: status ? taskStatusColor(status) : "warning",
  text: description,
});

/** The steps of processing a claim, newest first. */
export function InsurerClaimActivityLog({ tasks = [] }: { tasks?: readonly Task[] }) {
  const activity = useLocalized(activityOf);
  // Sorting works in place, so a copy spares the caller's array. Dates compare as text, and a
  // missing one counts as empty and goes last.
  const newestFirst = [...tasks].sort((a, b) => (b.authoredOn ?? "").localeCompare(a.authoredOn ?? ""));
  return (
    <ActivityTimeline
      id="featureclaim-insurerclaimactivitylog"
      activities={newestFirst.map((task) => activity(task))}
    />
  );
}
