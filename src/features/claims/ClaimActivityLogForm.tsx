/*
 * Draws a modal with two controlled inputs, a select and a radio choice. Their values live in the
 * state of this component, while the caller holds whether the modal is open.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Form } from "#/components/foundation/Form";
import { RadioButton } from "#/components/inputs/RadioButton";
import { Modal } from "#/components/overlays/Modal";
import { Select } from "#/components/pickers/Select";

interface ClaimActivityLogFormProps {
  show: boolean;
  /**
   * Handed to the modal as it is, so closing takes effect through the caller's state.
   */
  setShow: (show: boolean) => void;
}

/**
 * Prefix that keeps the ids of the form and its inputs distinct from each other.
 */
const ID = "claim-claimactivitylogform";

/** Holds the place of a form to come. No page shows it. */
export function ClaimActivityLogForm({ show, setShow }: ClaimActivityLogFormProps) {
  const { t } = useTranslation();
  // Empty until something is picked. It then holds the key of the option, such as "option1", and
  // not the label "Claim1".
  const [relatedClaim, setRelatedClaim] = useState("");
  const [assigner, setAssigner] = useState("");
  return (
    <Modal show={show} setShow={setShow} title={t("feature_claim.ClaimActivityLogForm.title")}>
      <Form id={ID}>
        <Select
          id={`${ID}-relatedclaim`}
          name="relatedClaim"
          label={t("feature_claim.ClaimActivityLogForm.related_claim.label")}
          placeholder={t("feature_claim.ClaimActivityLogForm.related_claim.placeholder")}
          options={{ option1: "Claim1", option2: "Claim2" }}
          value={relatedClaim}
          onChange={setRelatedClaim}
        />
        <RadioButton
          id={`${ID}-assign`}
          label={t("feature_claim.ClaimActivityLogForm.assigner.label")}
          options={{ assign: "asign to yourself", notassign: "Not asign to yourself" }}
          value={assigner}
          onChange={setAssigner}
        />
      </Form>
    </Modal>
  );
}
