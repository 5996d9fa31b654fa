/*
 * Collects a new claim in a full-screen form. All entries live in one state object, which the
 * policy, billing and invoice sections change piece by piece. Saving turns them into a claim for
 * the host, and only a successful save empties the form and closes it.
 */
import type { Claim } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { Form } from "#/components/foundation/Form";
import { succeeds } from "#/components/foundation/succeeds";
import { Modal } from "#/components/overlays/Modal";
import { BillingEntity } from "../BillingEntity";
import { ContractInfo } from "../ContractInfo";
import { Invoice } from "../Invoice";
import { beneficiaryOf, type ClaimEntries, enteredClaim, NO_ENTRIES } from "./enteredClaim";

interface InsurerClaimAddProps {
  show: boolean;
  setShow: (show: boolean) => void;
  onSave?: (claim: Claim) => unknown;
}

/** Enters a claim by hand. */
export function InsurerClaimAdd({ show, setShow, onSave }: InsurerClaimAddProps) {
  const { t } = useTranslation();
  const [entries, setEntries] = useState(NO_ENTRIES);
  // Merges into the latest state and not into that of the render, so two changes in quick
  // succession both last.
  const change = (changes: Partial<ClaimEntries>) => setEntries((latest) => ({ ...latest, ...changes }));
  const { policy, items, organization, doctor } = entries;
  // A single entry is enough to offer saving, and an empty list of items counts as none.
  const hasEntries = !!(policy || organization || doctor || items.length);

  // The entries are held outside the dialog's content, so without this reset they could be there
  // again at the next opening. The dialog and the cancel button both close through here.
  function close() {
    setEntries(NO_ENTRIES);
    setShow(false);
  }

  // On failure the dialog and its entries stay as they are for another try, and the result is
  // false.
  async function save() {
    if (!(await succeeds(() => onSave?.(enteredClaim(entries))))) return false;
    close();
    Toast.show({ type: "success", text1: t("feature_claim.insurer_claim_add.success") });
  }

  return (
    <Modal
      fullScreen
      show={show}
      setShow={close}
      title={t("feature_claim.insurer_claim_add.title")}
      cancelConfirmation={t("feature_claim.insurer_claim_add.cancel_confirmation")}
    >
      <Form id="claim-insurerclaimadd-form">
        <ContractInfo
          borderless
          policy={policy}
          // The beneficiaries belong to the policy.
          setPolicy={(id) => change({ policy: id, coverage: undefined })}
          beneficiary={beneficiaryOf(entries)}
          setBeneficiary={(_id, coverage) => change({ coverage })}
        />
        <BillingEntity organization={organization} doctor={doctor} onChange={change} />
        <Invoice
          borderless
          items={items}
          setItems={(update) => setEntries((latest) => ({ ...latest, items: update(latest.items) }))}
        />
        <CancelSaveDelete
          id="featureclaim-insurerclaimadd-cancelsavedelete"
          onCancel={close}
          onSave={hasEntries ? save : undefined}
        />
      </Form>
    </Modal>
  );
}
