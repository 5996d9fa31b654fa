import dayjs from "dayjs";
import type { PractitionerRole } from "fhir/r4";
import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import type { ListedClaim } from "#/components/billing/claims/claimAmounts";
import type { ClaimExchange } from "#/components/billing/claims/claimExchange";
import { embedded } from "#/components/cards/resolved";
import type { HostAnswer } from "#/components/foundation/succeeds";
import { fetch } from "#/services/fetch";
import { type ClaimStep, decideCover, giveOpinion, pay, refusalOf, respond } from "./claimSteps";
import { sent, submitted } from "./clearing";
import { changeRecord, keepRecord, recordOf, recordsOf } from "./memory";
import { answerLater } from "./pace";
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
  const { t } = useTranslation();
  const { data, onSave } = useHost("Claim");
  const tasks = useHost("Task").data;

  /**
   * Answers with where the claim then stands, as the server does, or says why the step is refused. The claim is looked
   * at when the step arrives: what was asked for twice is done once.
   */
  const taking =
    <Body>(step: ClaimStep<Body>, { id = "" }: ListedClaim) =>
    (body: Body): HostAnswer<ClaimExchange> =>
      fetch(() =>
        answerLater(() => {
          const refusal = refusalOf(step, recordOf("Claim", id), body);
          if (refusal) {
            Toast.show({ type: "error", text1: t(refusal) });
            return false;
          }
          const saved: ListedClaim = changeRecord("Claim", id, (claim) => step.change(claim, body));
          recordStep(saved, t(step.successKey));
          Toast.show({ type: "success", text1: t(step.successKey) });
          return saved.exchange && withAge(saved.exchange, saved.created);
        }),
      );

  return {
    claims: data.map(withContent),
    tasks,
    /** The insurer's own file, which nobody clears. */
    enter: onSave,
    submit: (claim: ListedClaim) =>
      fetch(() =>
        answerLater(() => {
          const others = recordsOf("Claim");
          const number = `R-${dayjs().year()}-${String(others.length + 1).padStart(4, "0")}`;
          const saved = keepRecord(
            submitted({ ...claim, identifier: [{ value: number }] }, reviewPolicy.get(), others),
          );
          recordStep(saved, t("feature_claim.clearing.status.submitted"));
          return saved;
        }),
      ),
    stepsFor: (claim: ListedClaim) => ({
      onRespond: taking(respond, claim),
      onPay: taking(pay, claim),
      onOpinion: taking(giveOpinion, claim),
      onPreauth: taking(decideCover, claim),
    }),
  };
}
