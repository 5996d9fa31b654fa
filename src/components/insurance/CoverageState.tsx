/*
 * Turns a coverage's status and period into one coloured badge, or into nothing without a status.
 */
import type { ResolvedCoverage } from "#/components/cards/resolved";
import { StatusBadge } from "#/components/cards/StatusBadge";
import type { ThemeColorKey } from "#/core/tenant";
import { hasEnded } from "#/fhir/dates";

/** Whether it still pays: many stay active after their last day. */
export function CoverageState({ coverage: { id, status, period } }: { coverage: ResolvedCoverage }) {
  if (!status) return null;
  // Only an active coverage is overruled by its period; a cancelled one keeps its own badge after
  // its end.
  if (status === "active" && hasEnded(period))
    return <StatusBadge recordId={id} code="inactive" status="disabled" />;
  return <StatusBadge recordId={id} code={status} status={STATUS_COLORS[status]} />;
}

/**
 * `satisfies` makes the compiler ask for a colour when a status is added to the type.
 */
const STATUS_COLORS = {
  active: "success",
  draft: "warning",
  cancelled: "error",
  "entered-in-error": "error",
} as const satisfies Record<ResolvedCoverage["status"], ThemeColorKey>;
