/*
 * Shows the medical opinions on a routed claim and offers the steps of giving an opinion and
 * deciding on cover. A button needs both the host's callback and permission from `reviewActions`;
 * it only opens a dialog, which does the submitting. The exchange isn't kept here: `telling` is
 * given `onChange`, through which the owner learns the new one and passes it back as a prop.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import type { ListedClaim } from "#/components/billing/claims/claimAmounts";
import type { ClaimExchange } from "#/components/billing/claims/claimExchange";
import { type OpinionBody, opinionKey, reviewActions } from "#/components/billing/claims/medicalReview";
import type { PreauthDecisionBody } from "#/components/billing/claims/preauthorization";
import { Button } from "#/components/foundation/Button";
import { elementId } from "#/components/foundation/elementId";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useLocalized } from "#/core/hooks/useLocalized";
import { formatDate } from "#/fhir/dates";
import { type ClaimStep, telling } from "./claimStep";
import { OpinionModal } from "./OpinionModal";
import { PreauthModal } from "./PreauthModal";
import { PREAUTH_DECISIONS, type PreauthDecision } from "./preauthDecisions";

export interface ReviewCallbacks {
  /**
   * Leaving a callback out removes both the button and the dialog of that step, so the same view
   * can serve for reading only.
   */
  onOpinion?: ClaimStep<OpinionBody>;
  onPreauth?: ClaimStep<PreauthDecisionBody>;
}

interface ClaimReviewProps extends ReviewCallbacks {
  claim: ListedClaim;
  exchange?: ClaimExchange;
  /**
   * `ClaimAdjudication` passes its `setExchange` here, which refreshes the whole panel and not
   * just the review.
   */
  onChange: (exchange: ClaimExchange) => void;
}

const ID = "featureclaim-review";

/** What the insurer's medical adviser says of a claim, and whether planned care is covered. */
export function ClaimReview({ claim, exchange, onOpinion, onPreauth, onChange }: ClaimReviewProps) {
  const { t } = useTranslation();
  const dateText = useLocalized(formatDate);
  const [isJudging, setIsJudging] = useState(false);
  // Holds which decision is being made and so which dialog text applies; undefined means that none
  // is under way.
  const [decision, setDecision] = useState<PreauthDecision>();
  // Covers a missing exchange as well as a claim that isn't routed. It comes after the hooks so
  // that their order stays the same if the claim becomes routed later.
  if (!exchange?.routed) return null;

  const actions = reviewActions(exchange);
  // Without a medical review the list is empty, and the hint that there is no opinion yet is drawn
  // instead.
  const opinions = exchange.medicalReview?.opinions ?? [];

  return (
    <View {...elementId(ID)} style={styles.review}>
      <Typography size="sm" family="SEMIBOLD">
        {t("feature_claim.review.title")}
      </Typography>
      {exchange.status === "awaiting-medical-review" && (
        <Typography id={`${ID}-required`} size="sm" color="warning">
          {t("feature_claim.review.required_hint")}
        </Typography>
      )}
      {opinions.length === 0 && <Typography size="sm">{t("feature_claim.review.no_opinion")}</Typography>}
      {opinions.map(({ date, opinion, note }, index) => {
        // Built from the index, since the fields read here include no id; it serves as both React
        // key and element id.
        const id = `${ID}-opinion-${index}`;
        // Empty parts are dropped before joining, so an opinion without a note reads "date ·
        // opinion" with no separator left hanging.
        return (
          <Typography key={id} id={id} size="sm">
            {[dateText(date, "LL"), t(opinionKey(opinion)), note].filter(Boolean).join(" · ")}
          </Typography>
        );
      })}
      <View style={styles.actions}>
        {onOpinion && actions.opinion && (
          <Button
            id={`${ID}-give-opinion`}
            size="sm"
            color="secondary"
            title={t("feature_claim.review.actions.give_opinion")}
            onPress={() => setIsJudging(true)}
          />
        )}
        {onPreauth &&
          actions.preauth &&
          PREAUTH_DECISIONS.map(({ code, color, titleKey }) => (
            <Button
              key={code}
              id={`${ID}-${code}`}
              size="sm"
              color={color}
              title={t(titleKey)}
              onPress={() => setDecision(code)}
            />
          ))}
      </View>
      {onOpinion && (
        <OpinionModal
          claim={claim}
          show={isJudging}
          setShow={setIsJudging}
          onSubmit={telling(onOpinion, onChange)}
        />
      )}
      {onPreauth && (
        <PreauthModal
          claim={claim}
          decision={decision}
          setDecision={setDecision}
          onSubmit={telling(onPreauth, onChange)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  review: { gap: space.sm, marginTop: space.md },
  actions: { flexDirection: "row", flexWrap: "wrap", gap: space.md },
});
