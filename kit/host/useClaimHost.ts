import dayjs from "dayjs";
import type { PractitionerRole } from "fhir/r4";
import type { ListedClaim } from "#/components/billing/claimAmounts";
import type { ClaimExchange } from "#/components/billing/claimExchange";
import { embedded } from "#/components/cards/resolved";
import { paid, preauthorized, responded, reviewed, sent } from "./clearing";
import { resolved, resolvedRole } from "./resolved";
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

/** The claims between facilities and insurers, with the steps that both take. */
export function useClaimHost() {
  const { data, onSave } = useHost("Claim");
  const stored = (claim: ListedClaim) => data.find(({ id }) => id === claim.id) ?? claim;

  /** Answers with where the claim then stands, as the server does. */
  const step =
    <Body>(change: (claim: ListedClaim, body: Body) => ListedClaim, claim: ListedClaim) =>
    async (body: Body): Promise<ClaimExchange | undefined> => {
      const saved: ListedClaim | undefined = await onSave(change(stored(claim), body));
      return saved?.exchange;
    };

  return {
    claims: data.map(withContent),
    submit(claim: ListedClaim) {
      const submitted: ListedClaim = { ...claim, exchange: sent(claim) };
      return onSave(submitted);
    },
    stepsFor: (claim: ListedClaim) => ({
      onRespond: step(responded, claim),
      onPay: step(paid, claim),
      onOpinion: step(reviewed, claim),
      onPreauth: step(preauthorized, claim),
    }),
  };
}
