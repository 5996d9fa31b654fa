/*
 * Turns the exchange between a claim and its insurer into a section of labelled lines. The
 * exchange is the one passed in or, failing that, the one read from the claim; without either
 * nothing is drawn. Small helpers turn numbers into text, and `InsurerResponse` gets the same
 * amount helper, so that its amounts share the claim's currency and format. Blocks for the medical
 * review and the prior agreement appear depending on what the exchange holds.
 */
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { claimCurrency, type ListedClaim } from "#/components/billing/claims/claimAmounts";
import { type ClaimExchange, exchangeOf } from "#/components/billing/claims/claimExchange";
import { ExchangeBadge } from "#/components/billing/claims/ExchangeBadge";
import { reviewStateKey } from "#/components/billing/claims/medicalReview";
import { Facts, WHOLE_LINE } from "#/components/foundation/Facts";
import { Section } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useLocalized } from "#/core/hooks/useLocalized";
import { formatDate } from "#/fhir/dates";
import { formatMoney } from "#/fhir/money";
import { formatNumber } from "#/fhir/numbers";
import { codedKey } from "#/i18n/keys";
import { InsurerResponse } from "./InsurerResponse";
import { SummaryLine } from "./SummaryLine";

interface ClaimExchangeSummaryProps {
  /**
   * Prefix for the ids of the lines. Two summaries on one page need different ones, or their ids
   * coincide.
   */
  id?: string;
  /**
   * Needed even when `exchange` is given, because the currency is taken from here.
   */
  claim: ListedClaim;
  /** Newer than the one that the claim came with. */
  exchange?: ClaimExchange;
  /**
   * Takes the place of the translated standard title.
   */
  title?: string;
  /** Follows the summary inside its section. */
  children?: ReactNode;
}

/** A claim submitted today has no days to count. */
const ageKey = (ageDays: number) =>
  ageDays <= 0 ? "feature_claim.clearing.age_today" : "feature_claim.clearing.age";

/** Where a claim stands with its insurer: cover, medical opinion, decision and payments. */
export function ClaimExchangeSummary({
  id = "featureclaim-exchangesummary",
  claim,
  exchange = exchangeOf(claim),
  title,
  children,
}: ClaimExchangeSummaryProps) {
  const { t } = useTranslation();
  const dateText = useLocalized(formatDate);
  const numberText = useLocalized(formatNumber);
  const moneyText = useLocalized(formatMoney);
  // Also leaves out `children`, since they are drawn inside the section. The return has to stay
  // below the hooks, which must run on each render.
  if (!exchange) return null;

  const { ageDays, kind, circuit, costSharing, medicalReview, preauth } = exchange;
  // The amounts in the exchange are bare numbers, so the currency has to come from the claim.
  const currency = claimCurrency(claim);
  // Compares with undefined and not by truthiness, because 0 is a real amount: a patient share of
  // 0 is formatted, while an unknown one gives an empty text.
  const amountText = (value?: number) => (value === undefined ? "" : moneyText({ value, currency }));
  // 80 becomes "80 %", and 0 becomes "0 %" for the same reason as with amounts.
  const percentText = (value?: number) => (value === undefined ? "" : `${numberText(value)} %`);
  // Either entry may be undefined. They are filtered out before joining, so one alone is shown
  // without a stray " · ".
  const kinds = [
    kind && t(codedKey("feature_claim.review.kind", kind)),
    circuit && t(codedKey("feature_claim.review.circuit", circuit)),
  ];

  // An age of 0 is shown too, since it is compared with undefined: 0 reads as today, 3 as an age
  // with 3 filled in. The review lines drop out only for the state "not-required"; an exchange
  // without a review still passes them, with undefined values. The validity of a prior agreement
  // reads "from → until", followed by " · " and the expired note if it has lapsed.
  return (
    <Section
      borderless
      size="sm"
      id={id}
      titleText={title ?? t("feature_claim.clearing.response_title")}
      bodyStyle={styles.lines}
    >
      <View style={styles.standing}>
        <ExchangeBadge id={`${id}-status`} exchange={exchange} />
        {ageDays !== undefined && <Typography size="sm">{t(ageKey(ageDays), { days: ageDays })}</Typography>}
      </View>
      <Facts>
        <SummaryLine
          id={`${id}-kind`}
          label={t("feature_claim.review.fields.kind")}
          value={kinds.filter(Boolean).join(" · ")}
        />
        <SummaryLine
          id={`${id}-pec-number`}
          label={t("feature_claim.review.fields.pec_number")}
          value={costSharing?.preAuthRef}
        />
        <SummaryLine
          id={`${id}-coverage-percent`}
          label={t("feature_claim.review.fields.coverage_percent")}
          value={percentText(costSharing?.coveragePercent)}
        />
        <SummaryLine
          id={`${id}-insurer-share`}
          label={t("feature_claim.review.fields.insurer_share")}
          value={amountText(costSharing?.insurerShare)}
        />
        <SummaryLine
          id={`${id}-patient-share`}
          label={t("feature_claim.review.fields.patient_share")}
          value={amountText(costSharing?.patientShare)}
        />
        {medicalReview?.state !== "not-required" && (
          <>
            <SummaryLine
              id={`${id}-review-state`}
              label={t("feature_claim.review.fields.state")}
              value={medicalReview?.state && t(reviewStateKey(medicalReview.state))}
            />
            <SummaryLine
              id={`${id}-review-request`}
              label={t("feature_claim.review.fields.request")}
              value={medicalReview?.request}
            />
          </>
        )}
        {preauth && (
          <Facts id={`${id}-preauth`}>
            <Typography family="SEMIBOLD" style={WHOLE_LINE}>
              {t("feature_claim.review.preauth_title")}
            </Typography>
            <SummaryLine
              id={`${id}-preauth-ref`}
              label={t("feature_claim.review.fields.pec_number")}
              value={preauth.preAuthRef}
            />
            <SummaryLine
              id={`${id}-preauth-percent`}
              label={t("feature_claim.review.fields.coverage_percent")}
              value={percentText(preauth.coveragePercent)}
            />
            <SummaryLine
              id={`${id}-preauth-ceiling`}
              label={t("feature_claim.review.fields.ceiling")}
              value={amountText(preauth.ceiling)}
            />
            <SummaryLine
              id={`${id}-preauth-validity`}
              label={t("feature_claim.review.fields.validity")}
              value={[
                `${dateText(preauth.validFrom, "LL")} → ${dateText(preauth.validUntil, "LL")}`,
                ...(preauth.expired ? [t("feature_claim.review.expired")] : []),
              ].join(" · ")}
            />
          </Facts>
        )}
        <InsurerResponse id={id} exchange={exchange} amountText={amountText} />
      </Facts>
      {children}
    </Section>
  );
}

/**
 * The badge and the age share a row that wraps, so a long text moves below the badge on a narrow
 * window.
 */
const styles = StyleSheet.create({
  lines: { gap: space.md },
  standing: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: space.md },
});
