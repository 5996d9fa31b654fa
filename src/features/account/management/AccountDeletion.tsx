/*
 * Runs account deletion as a sequence of three dialogs of which at most one is shown, picked by
 * the `step` the parent holds. The reason, the free text and the code live here, above the
 * dialogs, because the first dialog collects the reason and the second sends it. Requesting a code
 * moves the sequence to the confirmation, and the server's consent moves it to the notice.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { useRunning } from "#/components/foundation/useRunning";
import { useClient } from "#/core/ClientProvider";
import { showFailed } from "#/core/showOutcome";
import { accountService } from "#/services/accountService";
import { DeleteAccountConfirm } from "./DeleteAccountConfirm";
import { DeleteAccountDialog } from "./DeleteAccountDialog";
import { DeletedNotice } from "./DeletedNotice";
import { type DeletionReason, OWN_WORDS } from "./deletionReasons";

export type DeletionStep = "reason" | "confirmation" | "deleted";

interface AccountDeletionProps {
  /** The dialog on the screen, if any. */
  step?: DeletionStep;
  setStep: (step?: DeletionStep) => void;
}

/** The way out: a reason, a code sent to the user's phone, and a last notice that signs out. */
export function AccountDeletion({ step, setStep }: AccountDeletionProps) {
  const { t } = useTranslation();
  const client = useClient();
  const { run } = useRunning();
  const [reason, setReason] = useState<DeletionReason>();
  const [ownWords, setOwnWords] = useState("");
  const [initialCode, setInitialCode] = useState<string>();
  // Calling `setStep` without a step leaves no dialog open. The reason and the text stay in state,
  // so they are still filled in when the user starts again.
  const close = () => setStep();

  // The step changes only after the request has succeeded; on a failure the reason dialog stays
  // open and the user can press again.
  async function sendCode() {
    try {
      const answer = await accountService.requestDeletionCode(client)();
      // The answer may carry no code, in which case the PIN field has nothing to begin with.
      setInitialCode(answer?.devCode);
      setStep("confirmation");
    } catch {
      showFailed(t("feature_user.patient_management.delete.confirm.code_error"));
    }
  }

  return (
    <>
      <DeleteAccountDialog
        show={step === "reason"}
        setShow={close}
        reason={reason}
        onReason={setReason}
        ownWords={ownWords}
        onOwnWords={setOwnWords}
        onDelete={() => run(sendCode)}
      />
      <DeleteAccountConfirm
        show={step === "confirmation"}
        setShow={close}
        reason={reason === OWN_WORDS ? ownWords || undefined : reason}
        initialCode={initialCode}
        onDeleted={() => setStep("deleted")}
      />
      <DeletedNotice show={step === "deleted"} />
    </>
  );
}
