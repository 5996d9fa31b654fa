import dayjs from "dayjs";
import type { PractitionerRole } from "fhir/r4";
import type { ListedClaim } from "#/components/billing/claimAmounts";
import type { ClaimExchange } from "#/components/billing/claimExchange";
import { embedded } from "#/components/cards/resolved";
import { paid, preauthorized, responded, reviewed, sent, submitted } from "./clearing";
import { keepRecord } from "./memory";
import { resolved, resolvedRole } from "./resolved";
import { reviewPolicy } from "./reviewPolicy";
import { useHost } from "./useHost";

/** A claim as the server gives it: with the records that it names, and where it stands with the insurer. */
function withContent(claim: ListedClaim): ListedClaim {
  const provider = resolved(claim.provider);
  const role = embedded<PractitionerRole>(provider);
  return {
    ...claim,
    patient: resolved(claim.patient),
    insurer: resolved(claim.insurer),
    provider: role?.resourceType === "PractitionerRole" ? resolved(provider, resolvedRole(role)) : provider,
    insurance: claim.insurance.map((entry) => ({ ...entry, coverage: resolved(entry.coverage) })),
    exchange: withAge(sent(claim), claim.created),
  };
}

const OPEN: readonly unknown[] = ["submitted", "in-review", "awaiting-medical-review", "medically-reviewed"];
const DAYS_TO_ANSWER = 30;

function withAge(exchange: ClaimExchange, created: string): ClaimExchange {
  const ageDays = dayjs().diff(created, "day");
  return { ...exchange, ageDays, overdue: OPEN.includes(exchange.status) && ageDays > DAYS_TO_ANSWER };
}

/** What the insurer reads in the claim's activity log. */
const recordStep = (claim: ListedClaim, description: string) =>
  keepRecord({
    resourceType: "Task",
    status: "completed",
    intent: "order",
    focus: { reference: `Claim/${claim.id}` },
    authoredOn: new Date().toISOString(),
    description,
  });

/** The claims between facilities and insurers, with the steps that both take. */
export function useClaimHost() {
  const { data, onSave } = useHost("Claim");
  const tasks = useHost("Task").data;
  const stored = (claim: ListedClaim) => data.find(({ id }) => id === claim.id) ?? claim;

  /** Answers with where the claim then stands, as the server does. */
  const step =
    <Body>(name: string, change: (claim: ListedClaim, body: Body) => ListedClaim, claim: ListedClaim) =>
    async (body: Body): Promise<ClaimExchange | undefined> => {
      const saved: ListedClaim | undefined = await onSave(change(stored(claim), body));
      if (saved) recordStep(saved, name);
      return saved?.exchange && withAge(saved.exchange, saved.created);
    };

  return {
    claims: data.map(withContent),
    tasks,
    /** The insurer's own file, which nobody clears. */
    enter: onSave,
    async submit(claim: ListedClaim) {
      const saved = await onSave(submitted(claim, reviewPolicy.get()));
      if (saved) recordStep(saved, "Claim received");
      return saved;
    },
    stepsFor: (claim: ListedClaim) => ({
      onRespond: step("Decision", responded, claim),
      onPay: step("Payment", paid, claim),
      onOpinion: step("Medical opinion", reviewed, claim),
      onPreauth: step("Decision about cover", preauthorized, claim),
    }),
  };
}
