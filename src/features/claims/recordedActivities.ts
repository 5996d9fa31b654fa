/*
 * Turns the ActivityDefinition resources contained in a claim into entries for the timeline. Other
 * contained resources are dropped, and a missing claim gives an empty list. Labels come from the
 * global `i18n`, so they are in the language set at the time of the call.
 */
import type { ActivityDefinition, Claim, FhirResource } from "fhir/r4";
import type { ThemeColorKey } from "#/core/tenant";
import { formatDate } from "#/fhir/dates";
import { i18n } from "#/i18n/i18n";
import type { Activity } from "./ActivityTimeline";

/**
 * A status without an entry, such as "unknown", gets the color "disabled".
 */
const COLORS: Partial<Record<ActivityDefinition["status"], ThemeColorKey>> = {
  active: "success",
  draft: "warning",
  retired: "error",
};

const isActivity = (resource: FhirResource): resource is ActivityDefinition =>
  resource.resourceType === "ActivityDefinition";

/** What the claim itself records of its progress, in its order. */
export const recordedActivities = (claim?: Claim): Activity[] =>
  (claim?.contained ?? []).filter(isActivity).map(({ id, date, status, title, name, author }) => ({
    id,
    date: formatDate(date, "LLL"),
    status: status && i18n.t(status),
    color: COLORS[status] ?? "disabled",
    text: title || name,
    recordedBy: author?.[0]?.name,
  }));
