/*
 * Draws one number field per claimed item and gathers the amounts in a single map keyed by item
 * sequence. It holds no state: each edit sends a merged copy through `onChange`, and the owner has
 * to pass that back as `value`. With `{ 1: 5000 }` held, typing 2000 for item 2 reports `{ 1:
 * 5000, 2: 2000 }`.
 */
import { useTranslation } from "react-i18next";
import type { AdjudicationForm } from "#/components/billing/claims/adjudication";
import { claimCurrency, claimedItems, type ListedClaim } from "#/components/billing/claims/claimAmounts";
import { NumberInput } from "#/components/inputs/NumberInput";
import { useLocalized } from "#/core/hooks/useLocalized";
import { formatMoney } from "#/fhir/money";

type Approved = NonNullable<AdjudicationForm["approved"]>;

interface ApprovedAmountsProps {
  claim: ListedClaim;
  value?: Approved;
  onChange?: (approved: Approved) => void;
}

/** How much of each claimed item the insurer approves. */
export function ApprovedAmounts({ claim, value = {}, onChange }: ApprovedAmountsProps) {
  const { t } = useTranslation();
  const moneyText = useLocalized(formatMoney);
  const currency = claimCurrency(claim);
  // Keys, ids and entries use `sequence` rather than the array index, so an amount stays tied to
  // its item.
  return claimedItems(claim).map(({ sequence, claimed }) => (
    <NumberInput
      key={sequence}
      bordered
      controls={false}
      currency={currency}
      id={`featureclaim-adjudication-modal-approved-${sequence}`}
      name={`approved-${sequence}`}
      label={t("feature_claim.clearing.form.approved_label", {
        sequence,
        claimed: moneyText({ value: claimed, currency }),
      })}
      placeholder={t("feature_claim.clearing.form.approved_placeholder")}
      value={value[sequence]}
      onChange={(amount) => onChange?.({ ...value, [sequence]: amount })}
    />
  ));
}
