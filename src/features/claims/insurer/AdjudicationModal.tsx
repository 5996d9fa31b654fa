/*
 * Collects the insurer's answer to a claim in a dialog whose fields depend on the outcome chosen
 * outside it. A refusal asks for a reason, a partial approval for amounts per item, and the
 * disposition field is there for each outcome. `useDecisionForm` holds the entries and provides
 * saving and closing, while `build` turns them into the body for `onSubmit`.
 */
import { useTranslation } from "react-i18next";
import {
  type AdjudicationBody,
  type AdjudicationForm,
  buildAdjudication,
  type Outcome,
} from "#/components/billing/claims/adjudication";
import type { ListedClaim } from "#/components/billing/claims/claimAmounts";
import { referredName } from "#/components/cards/recordTexts";
import { FormField } from "#/components/inputs/FormField";
import { ApprovedAmounts } from "./ApprovedAmounts";
import { DecisionModal } from "./DecisionModal";
import { DenialReasonInput } from "./DenialReasonInput";
import { DispositionInput } from "./DispositionInput";
import { OUTCOMES } from "./outcomes";
import { useDecisionForm } from "./useDecisionForm";

interface AdjudicationModalProps {
  claim: ListedClaim;
  /** What is answered; the dialog is open while there is one. */
  outcome?: Outcome;
  setOutcome: (outcome?: Outcome) => void;
  onSubmit: (body: AdjudicationBody) => Promise<unknown>;
}

const ID = "featureclaim-adjudication-modal";
/**
 * `Required` makes the compiler demand a start value for each form field; the outcome is left out
 * because it comes from the prop.
 */
const EMPTY: Required<Omit<AdjudicationForm, "outcome">> = { reasonCode: "", disposition: "", approved: {} };

/** Answers a claim. */
export function AdjudicationModal({ claim, outcome, setOutcome, onSubmit }: AdjudicationModalProps) {
  const { t } = useTranslation();
  const form = useDecisionForm({
    empty: EMPTY,
    // Adds the outcome to the entries; with none chosen there is no body to build.
    build: (entries) => outcome && buildAdjudication({ ...entries, outcome }, claim),
    onSubmit,
    // Clearing the outcome is what closes the dialog, as `show` is derived from it.
    onClose: () => setOutcome(undefined),
  });

  return (
    <DecisionModal
      id={ID}
      form={form}
      show={!!outcome}
      title={outcome && t(OUTCOMES[outcome].titleKey)}
      subtitle={referredName(claim.patient)}
    >
      {outcome === "error" && (
        <FormField control={form.control} name="reasonCode" input={DenialReasonInput} id={`${ID}-reason`} />
      )}
      {outcome === "partial" && (
        <FormField control={form.control} name="approved" input={ApprovedAmounts} claim={claim} />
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
