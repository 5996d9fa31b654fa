/*
 * Shows the history of one claim as a timeline, with its activities worked out from the claim on
 * each drawing.
 */
import type { ListedClaim } from "#/components/billing/claims/claimAmounts";
import { useLocalized } from "#/core/hooks/useLocalized";
import { ActivityTimeline } from "../ActivityTimeline";
import { claimActivities } from "./claimActivities";

export function ClaimActivityLog({ claim }: { claim: ListedClaim }) {
  const activitiesOf = useLocalized(claimActivities);
  return <ActivityTimeline activities={activitiesOf(claim)} />;
}
