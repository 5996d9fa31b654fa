/*
 * Gives tasks and claims their theme colours by status, with grey for a missing one.
 */
import type { Claim, Task } from "fhir/r4";
import type { ThemeColorKey } from "#/core/tenant";
import { ownEntry } from "#/fhir/ownEntry";

/**
 * Partial on purpose of the fallback: statuses left out, such as on-hold, become warning.
 */
const TASK_COLORS: Partial<Record<Task["status"], ThemeColorKey>> = {
  completed: "success",
  "in-progress": "primary",
  accepted: "primary",
  ready: "primary",
  rejected: "error",
  failed: "error",
  cancelled: "error",
  "entered-in-error": "error",
};

/**
 * A full record, so the type checker asks for a colour for each claim status.
 */
const CLAIM_COLORS: Record<Claim["status"], ThemeColorKey> = {
  active: "success",
  draft: "warning",
  cancelled: "error",
  "entered-in-error": "error",
};

/** A task that nobody has begun waits. */
export const taskStatusColor = (status?: Task["status"]): ThemeColorKey =>
  status ? (ownEntry(TASK_COLORS, status) ?? "warning") : "disabled";

export const claimStatusColor = (status?: Claim["status"]): ThemeColorKey =>
  ownEntry(CLAIM_COLORS, status ?? "") ?? "disabled";
