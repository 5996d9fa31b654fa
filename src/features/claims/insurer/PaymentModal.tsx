/*
 * Takes the amount, date and reference of a payment in a dialog. The shared decision form holds
 * these entries and hands them to buildPayment together with the claim's exchange. The body that
 * results goes to the host through onSubmit.
 */
import { useTranslation } from "react-i18next";
import { claimCurrency, type ListedClaim } from "#/components/billing/claims/claimAmounts";
import type { ClaimExchange } from "#/components/billing/claims/claimExchange";
import { buildPayment, type PaymentBody } from "#/components/billing/claims/insurerPayments";
import { referredName } from "#/components/cards/recordTexts";
import { TextInput } from "#/components/foundation/TextInput";
import { FormField } from "#/components/inputs/FormField";
import { NumberInput } from "#/components/inputs/NumberInput";
import { DateInput } from "#/components/pickers/DateInput";
import { DecisionModal } from "./DecisionModal";
import { useDecisionForm } from "./useDecisionForm";

interface PaymentModalProps {
  show: boolean;
  setShow: (show: boolean) => void;
  /** Tells what is left to pay. */
  exchange?: ClaimExchange;
  /**
   * Gives the patient's name for the subtitle and the currency of the amount field. It isn't part
   * of what buildPayment receives.
   */
  claim: ListedClaim;
  onSubmit: (body: PaymentBody) => Promise<unknown>;
}

/**
 * What the fields hold before it is built into a body. The amount is undefined until a number is
 * entered, so that nothing entered differs from 0, while date and reference are empty text.
 */
interface PaymentEntries {
  amount?: number;
  date: string;
  reference: string;
}

const ID = "featureclaim-adjudication-payment";
const EMPTY: PaymentEntries = { amount: undefined, date: "", reference: "" };

/** Records what the insurer paid for a claim. */
export function PaymentModal({ show, setShow, exchange, claim, onSubmit }: PaymentModalProps) {
  const { t } = useTranslation();
  const form = useDecisionForm({
    empty: EMPTY,
    // The entries alone don't tell what has been paid already, so the exchange is passed along. It
    // is the one from the current render, not a copy from when the dialog opened.
    build: (entries) => buildPayment(entries, exchange),
    onSubmit,
    // The parent owns the open state, so closing is a request to it.
    onClose: () => setShow(false),
  });

  return (
    <DecisionModal
      id={ID}
      form={form}
      show={show}
      title={t("feature_claim.clearing.actions.pay")}
      subtitle={referredName(claim.patient)}
    >
      <FormField
        control={form.control}
        name="amount"
        input={NumberInput}
        controls={false}
        currency={claimCurrency(claim)}
        bordered
        id={`${ID}-amount`}
        label={t("feature_claim.clearing.form.amount_label")}
        placeholder={t("feature_claim.clearing.form.amount_placeholder")}
      />
      <FormField
        control={form.control}
        name="date"
        input={DateInput}
        bordered
        id={`${ID}-date`}
        label={t("feature_claim.clearing.form.date_label")}
        placeholder={t("feature_claim.clearing.form.date_placeholder")}
      />
      <FormField
        control={form.control}
        name="reference"
        input={TextInput}
        bordered
        id={`${ID}-reference`}
        label={t("feature_claim.clearing.form.reference_label")}
        placeholder={t("feature_claim.clearing.form.reference_placeholder")}
      />
    </DecisionModal>
  );
}
