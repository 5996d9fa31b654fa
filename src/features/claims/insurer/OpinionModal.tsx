/*
 * Asks for an opinion and a note on one claim in a dialog. The shared decision form holds the
 * entries, has buildOpinion make the body from them and passes it to the host's onSubmit. The
 * dialog shell gets that same form object, while the fields here are bound to its control.
 */
import { useTranslation } from "react-i18next";
import type { ListedClaim } from "#/components/billing/claims/claimAmounts";
import {
  buildOpinion,
  OPINIONS,
  type OpinionBody,
  opinionKey,
} from "#/components/billing/claims/medicalReview";
import { referredName } from "#/components/cards/recordTexts";
import { TextAreaInput } from "#/components/foundation/TextAreaInput";
import { FormField } from "#/components/inputs/FormField";
import { Select } from "#/components/pickers/Select";
import { DecisionModal } from "./DecisionModal";
import { useDecisionForm } from "./useDecisionForm";

interface OpinionModalProps {
  /**
   * Only names the patient in the subtitle. The body is built from the entries alone, so a host
   * that needs the claim has to add it in onSubmit.
   */
  claim: ListedClaim;
  show: boolean;
  setShow: (show: boolean) => void;
  onSubmit: (body: OpinionBody) => Promise<unknown>;
}

const ID = "featureclaim-review-opinion";

/** Takes a medical adviser's opinion of a claim. */
export function OpinionModal({ claim, show, setShow, onSubmit }: OpinionModalProps) {
  const { t } = useTranslation();
  // The keys of the empty entries have to match the names of the fields below, and buildOpinion
  // reads the entries by them.
  const form = useDecisionForm({
    empty: { opinion: "", note: "" },
    build: buildOpinion,
    onSubmit,
    onClose: () => setShow(false),
  });

  return (
    <DecisionModal
      id={ID}
      form={form}
      show={show}
      title={t("feature_claim.review.actions.give_opinion")}
      subtitle={referredName(claim.patient)}
    >
      <FormField
        control={form.control}
        name="opinion"
        input={Select}
        bordered
        id={`${ID}-opinion`}
        label={t("feature_claim.review.fields.opinion")}
        placeholder={t("feature_claim.review.form.opinion_placeholder")}
        options={Object.fromEntries(OPINIONS.map((opinion) => [opinion, t(opinionKey(opinion))]))}
      />
      <FormField
        control={form.control}
        name="note"
        input={TextAreaInput}
        bordered
        id={`${ID}-note`}
        label={t("feature_claim.review.fields.note")}
        placeholder={t("feature_claim.review.form.note_placeholder")}
      />
    </DecisionModal>
  );
}
