/*
 * Brings together an insurer's steps on one claim: medical review, decision and payment. The
 * exchange decides which buttons appear; pressing one opens its dialog, and the host's callback is
 * wrapped by `telling` together with `setExchange`. An accepted exchange then replaces the one in
 * the draft, so the summary, review and buttons are all drawn from the same newer state.
 */
import type { ClaimItem } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import {
  type AdjudicationBody,
  availableActions,
  type Outcome,
} from "#/components/billing/claims/adjudication";
import { claimCurrency, claimedTotal, type ListedClaim } from "#/components/billing/claims/claimAmounts";
import { type ClaimExchange, exchangeOf } from "#/components/billing/claims/claimExchange";
import { withCorrections } from "#/components/billing/claims/claimLines";
import type { PaymentBody } from "#/components/billing/claims/insurerPayments";
import { closedStepsKey } from "#/components/billing/closedSteps";
import { Button } from "#/components/foundation/Button";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useDraftOf } from "#/components/foundation/useDraftOf";
import { useLocalized } from "#/core/hooks/useLocalized";
import { formatMoney } from "#/fhir/money";
import { ClaimExchangeSummary } from "../ClaimExchangeSummary";
import { AdjudicationModal } from "./AdjudicationModal";
import { ClaimReview, type ReviewCallbacks } from "./ClaimReview";
import { type ClaimStep, telling } from "./claimStep";
import { OUTCOMES } from "./outcomes";
import { PaymentModal } from "./PaymentModal";

export interface ClaimAdjudicationProps extends ReviewCallbacks {
  /**
   * Its id is the key of the panel: another claim mounts a fresh one, which drops the accepted
   * exchange, the chosen outcome and any open dialog of the claim before.
   */
  claim: ListedClaim;
  /** What the insurer has made of the claim's items; it goes with the decision. */
  correctedItems?: ClaimItem[];
  /**
   * Receives the decision, with the corrected items added when there are some.
   */
  onRespond: ClaimStep<AdjudicationBody>;
  onPay: ClaimStep<PaymentBody>;
}

const ID = "featureclaim-adjudication";

/** Where the insurer decides about a claim and pays it. */
export const ClaimAdjudication = (props: ClaimAdjudicationProps) => (
  // What was accepted here is newer than the claim, but only ever that claim's own.
  <AdjudicationPanel key={props.claim.id} {...props} />
);

/**
 * The remaining props are the review callbacks; they are handed to `ClaimReview` untouched.
 */
function AdjudicationPanel({ claim, correctedItems, onRespond, onPay, ...review }: ClaimAdjudicationProps) {
  const { t } = useTranslation();
  // What was accepted here shows at once, until the host hands in a newer state.
  const { draft, change } = useDraftOf(exchangeOf(claim), (given) => ({ exchange: given }));
  const { exchange } = draft;
  // Shared by review, decision and payment, so a step accepted in one of them updates what the
  // others offer.
  const setExchange = (accepted: ClaimExchange) => change({ exchange: accepted });
  // Doubles as the open flag of the decision dialog: an offered button sets it, and closing puts
  // it back to undefined.
  const [outcome, setOutcome] = useState<Outcome>();
  const [isPaying, setIsPaying] = useState(false);
  // `respond` lists the outcomes that can be given now, one button each; when it is empty and
  // `pay` is falsy, the button row isn't drawn.
  const { respond, pay } = availableActions(exchange);
  // The claim as the insurer corrected it. Both the total in the hint and the decision dialog use
  // it, so partial amounts are entered against corrected items; the summary keeps showing the
  // claim as handed in.
  const judged = withCorrections(claim, correctedItems);
  const moneyText = useLocalized(formatMoney);
  const closedSteps = closedStepsKey(exchange);
  // Has to stay below the hooks, because React needs the same hooks in the same order on each
  // render. The helpers above therefore also run without an exchange.
  if (!exchange) return null;

  return (
    <ClaimExchangeSummary
      id={ID}
      claim={claim}
      exchange={exchange}
      title={t("feature_claim.clearing.panel_title")}
    >
      <ClaimReview {...review} claim={claim} exchange={exchange} onChange={setExchange} />
      {correctedItems && respond.length > 0 && (
        <Typography id={`${ID}-corrected`} size="sm">
          {t("feature_claim.clearing.corrected_hint", {
            total: moneyText({ value: claimedTotal(judged), currency: claimCurrency(claim) }),
          })}
        </Typography>
      )}
      {(respond.length > 0 || pay) && (
        <View style={styles.actions}>
          {respond.map((offered) => (
            <Button
              key={offered}
              id={`${ID}-${offered}`}
              size="sm"
              color={OUTCOMES[offered].color}
              title={t(OUTCOMES[offered].titleKey)}
              onPress={() => setOutcome(offered)}
            />
          ))}
          {pay && (
            <Button
              id={`${ID}-pay`}
              size="sm"
              color="secondary"
              icon="add-circle"
              title={t("feature_claim.clearing.actions.pay")}
              onPress={() => setIsPaying(true)}
            />
          )}
        </View>
      )}
      {closedSteps && (
        <Typography id={`${ID}-closed`} size="sm" style={styles.closed}>
          {t(closedSteps)}
        </Typography>
      )}
      <AdjudicationModal
        claim={judged}
        outcome={outcome}
        setOutcome={setOutcome}
        onSubmit={(body) =>
          telling(onRespond, setExchange)(correctedItems ? { ...body, correctedItems } : body)
        }
      />
      <PaymentModal
        show={isPaying}
        setShow={setIsPaying}
        exchange={exchange}
        claim={claim}
        onSubmit={telling(onPay, setExchange)}
      />
    </ClaimExchangeSummary>
  );
}

const styles = StyleSheet.create({
  actions: { flexDirection: "row", flexWrap: "wrap", gap: space.md, marginTop: space.md },
  closed: { marginTop: space.md, opacity: 0.6 },
});
