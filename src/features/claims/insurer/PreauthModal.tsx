/*
 * Takes the insurer's decision on planned care, with one dialog for both granting and refusing.
 * The parent's decision opens the dialog and picks its title and fields: percentage, ceiling and
 * end date for a grant, a reason for a refusal, and a message for either. The entries are joined
 * with that decision and the claim to build the body for the host.
 */
import { useTranslation } from "react-i18next";
import { claimCurrency, claimMoney, type ListedClaim } from "#/components/billing/claims/claimAmounts";
import {
  buildPreauth,
  type PreauthDecisionBody,
  type PreauthForm,
} from "#/components/billing/claims/preauthorization";
import { referredName } from "#/components/cards/recordTexts";
import { FormField } from "#/components/inputs/FormField";
import { NumberInput } from "#/components/inputs/NumberInput";
import { DateInput } from "#/components/pickers/DateInput";
import { useLocalized } from "#/core/hooks/useLocalized";
import { formatMoney } from "#/fhir/money";
import { DecisionModal } from "./DecisionModal";
import { DenialReasonInput } from "./DenialReasonInput";
import { DispositionInput } from "./DispositionInput";
import { PREAUTH_DECISIONS, type PreauthDecision } from "./preauthDecisions";
import { useDecisionForm } from "./useDecisionForm";

interface PreauthModalProps {
  claim: ListedClaim;
  /** The dialog is open while there is one. */
  decision?: PreauthDecision;
  /**
   * Called with nothing to close the dialog. The parent must then clear its decision, or the
   * dialog stays open.
   */
  setDecision: (decision?: PreauthDecision) => void;
  onSubmit: (body: PreauthDecisionBody) => Promise<unknown>;
}

const ID = "featureclaim-review-preauth";
/**
 * Holds the fields of both decisions, since one form serves them and only the shown fields differ.
 */
const EMPTY: PreauthForm = {
  coveragePercent: undefined,
  ceiling: undefined,
  validUntil: "",
  reasonCode: "",
  disposition: "",
};

/** Grants or refuses the cover of planned care. */
export function PreauthModal({ claim, decision, setDecision, onSubmit }: PreauthModalProps) {
  const { t } = useTranslation();
  const moneyText = useLocalized(formatMoney);
  const form = useDecisionForm({
    empty: EMPTY,
    // The decision is no field of the form but comes from the parent, so it is added here. Being
    // spread last, it wins over an entry of the same name.
    build: (entries) => buildPreauth({ ...entries, decision }, claim),
    onSubmit,
    // There is no separate flag for being open, so clearing the decision is what closes the
    // dialog.
    onClose: () => setDecision(undefined),
  });
  // Without a decision nothing is found, and the dialog is closed. A new kind of decision needs an
  // entry in PREAUTH_DECISIONS before it can open anything.
  const chosen = PREAUTH_DECISIONS.find(({ code }) => code === decision);

  // The subtitle joins the patient's name and the amount claimed with a dot. An empty name is
  // filtered out so that no dot stands alone, and a claim without an amount shows 0 in XAF.
  return (
    <DecisionModal
      id={ID}
      form={form}
      show={!!chosen}
      title={chosen && t(chosen.titleKey)}
      subtitle={[referredName(claim.patient), moneyText(claimMoney(claim) ?? { value: 0, currency: "XAF" })]
        .filter(Boolean)
        .join(" · ")}
    >
      {decision === "grant" && (
        <>
          <FormField
            control={form.control}
            name="coveragePercent"
            input={NumberInput}
            controls={false}
            bordered
            id={`${ID}-percent`}
            label={t("feature_claim.review.fields.coverage_percent")}
            placeholder={t("feature_claim.review.form.percent_placeholder")}
          />
          <FormField
            control={form.control}
            name="ceiling"
            input={NumberInput}
            currency={claimCurrency(claim)}
            controls={false}
            bordered
            id={`${ID}-ceiling`}
            label={t("feature_claim.review.fields.ceiling")}
            placeholder={t("feature_claim.review.form.ceiling_placeholder")}
          />
          <FormField
            control={form.control}
            name="validUntil"
            input={DateInput}
            bordered
            id={`${ID}-valid-until`}
            label={t("feature_claim.review.fields.valid_until")}
            placeholder={t("feature_claim.review.form.valid_until_placeholder")}
          />
        </>
      )}
      {decision === "refuse" && (
        <FormField control={form.control} name="reasonCode" input={DenialReasonInput} id={`${ID}-reason`} />
      )}
      <FormField
        control={form.control}
        name="disposition"
        input={DispositionInput}
        id={`${ID}-disposition`}
      />
    </DecisionModal>
  );
}
