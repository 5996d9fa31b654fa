/*
 * Renders the insurer's side of a claim exchange as summary lines, or a single hint in their
 * place. An exchange that wasn't routed is sorted out first, then one without a response; only
 * then is the response read. Outcome, reason and disposition come first, totals follow where they
 * apply, and the single payments close the list. The fragment has no container of its own, so the
 * caller supplies the layout.
 */
import { useTranslation } from "react-i18next";
import { denialReasonKey } from "#/components/billing/claims/adjudication";
import type { ClaimExchange } from "#/components/billing/claims/claimExchange";
import { paidTotal, remainingToPay } from "#/components/billing/claims/insurerPayments";
import { WHOLE_LINE } from "#/components/foundation/Facts";
import { Typography } from "#/components/foundation/Typography";
import { READ } from "#/components/foundation/typeScale";
import { useLocalized } from "#/core/hooks/useLocalized";
import { formatDate } from "#/fhir/dates";
import { codedKey } from "#/i18n/keys";
import { SummaryLine } from "./SummaryLine";

interface InsurerResponseProps {
  id: string;
  exchange: ClaimExchange;
  /**
   * Has to accept undefined, since a response may carry no total benefit and a payment no amount.
   */
  amountText: (amount?: number) => string;
}

/** What the insurer decided and paid, or why there is nothing to tell. */
export function InsurerResponse({ id, exchange, amountText }: InsurerResponseProps) {
  const { t } = useTranslation();
  const dateText = useLocalized(formatDate);
  const { routed, kind, response, payments = [] } = exchange;
  // Comes before the test for a response, so an exchange that wasn't routed shows this hint even
  // if it holds one. Both early returns stand after the hooks, which React needs in the same order
  // on every render.
  if (!routed)
    return (
      <Typography style={[READ.plain, WHOLE_LINE]}>{t("feature_claim.clearing.off_network_hint")}</Typography>
    );
  if (!response)
    return (
      <Typography style={[READ.plain, WHOLE_LINE]}>{t("feature_claim.clearing.no_response")}</Typography>
    );

  const { outcome, reasonCode, disposition, totalBenefit } = response;
  // An agreement to cover planned care owes nothing yet.
  const hasAmounts = outcome !== "queued" && outcome !== "error" && kind !== "preauthorization";
  // The three totals depend on `hasAmounts`, the payments don't: a queued response with one
  // payment shows that payment but no totals. A response without an outcome does show totals,
  // unless it is for a preauthorization.
  return (
    <>
      <SummaryLine
        id={`${id}-outcome`}
        label={t("feature_claim.clearing.fields.outcome")}
        value={outcome && t(codedKey("feature_claim.clearing.outcome", outcome))}
      />
      <SummaryLine
        id={`${id}-reason`}
        label={t("feature_claim.clearing.fields.reason")}
        value={reasonCode && t(denialReasonKey(reasonCode))}
      />
      <SummaryLine
        id={`${id}-disposition`}
        label={t("feature_claim.clearing.fields.disposition")}
        value={disposition}
      />
      {hasAmounts && (
        <>
          <SummaryLine
            id={`${id}-approved`}
            label={t("feature_claim.clearing.fields.approved_total")}
            value={amountText(totalBenefit)}
          />
          <SummaryLine
            id={`${id}-paid`}
            label={t("feature_claim.clearing.fields.paid_total")}
            value={amountText(paidTotal(exchange))}
          />
          <SummaryLine
            id={`${id}-remaining`}
            label={t("feature_claim.clearing.fields.remaining")}
            value={amountText(remainingToPay(exchange))}
          />
        </>
      )}
      {payments.map(({ amount, date }, index) => {
        // Payments are told apart by their place: with the id "x" the first becomes "x-payment-0".
        // One whose date gives no text is labelled with the general word for a payment.
        const paymentId = `${id}-payment-${index}`;
        return (
          <SummaryLine
            key={paymentId}
            id={paymentId}
            label={dateText(date, "LL") || t("feature_claim.clearing.fields.payment")}
            value={amountText(amount)}
          />
        );
      })}
    </>
  );
}
