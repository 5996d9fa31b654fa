/*
 * Takes the six-digit code and sends it with the reason to have the account deleted. The dialog
 * doesn't move on by itself: it calls `onDeleted` after the server has agreed, and stays open with
 * a message after a failure. A new code can be requested from here as well, and the two requests
 * keep separate running states.
 */
import { useTranslation } from "react-i18next";
import { StyleSheet } from "react-native";
import Toast from "react-native-toast-message";
import { Button } from "#/components/foundation/Button";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useRunning } from "#/components/foundation/useRunning";
import { PinCodeInput } from "#/components/inputs/PinCodeInput";
import { Modal } from "#/components/overlays/Modal";
import { useClient } from "#/core/ClientProvider";
import { useResettingState } from "#/core/hooks/useResettingState";
import { showFailed } from "#/core/showOutcome";
import { accountService } from "#/services/accountService";
import { obstacleOf } from "#/services/obstacle";

interface DeleteAccountConfirmProps {
  show: boolean;
  setShow: (show: boolean) => void;
  /**
   * Undefined when the user chose to write their own words but left the text empty.
   */
  reason?: string;
  /** A code to begin with. */
  initialCode?: string;
  /** The server has deleted the account. */
  onDeleted: () => void;
}

/** Whatever length the tenant's PINs have. */
const CODE_LENGTH = 6;

/** Says what goes and what stays, and deletes the account with the code that was sent. */
export function DeleteAccountConfirm({
  show,
  setShow,
  reason,
  initialCode,
  onDeleted,
}: DeleteAccountConfirmProps) {
  const { t } = useTranslation();
  const client = useClient();
  const [code, setCode] = useResettingState(initialCode);
  const { isRunning: isDeleting, run: runDeletion } = useRunning();
  // Kept apart from the deletion, so that sending a new code shows its spinner on the resend
  // button alone and doesn't mark the modal as saving.
  const { isRunning: isSending, run: runSending } = useRunning();

  // Only the request sits inside the `try`, so an error thrown by `onDeleted` is not mistaken for
  // a refusal by the server.
  async function confirm() {
    try {
      await accountService.deleteAccount(client)(code ?? "", reason);
    } catch (error) {
      // `obstacleOf` gets the first say, for causes that have nothing to do with the code, such as
      // a lost connection or a 503. When it finds none, as with a 422, the code itself is named as
      // the problem. Returning here keeps `onDeleted` from being reached.
      return showFailed(
        t(obstacleOf(error) ?? "feature_user.patient_management.delete.confirm.invalid_code"),
        error,
      );
    }
    // Of an earlier try.
    Toast.hide();
    // Reached only when the deletion went through.
    onDeleted();
  }

  async function resend() {
    try {
      const answer = await accountService.requestDeletionCode(client)();
      // Without a code in the answer the field keeps what it holds, and the user types in the one
      // they receive.
      if (answer?.devCode) setCode(answer.devCode);
    } catch {
      showFailed(t("feature_user.patient_management.delete.confirm.code_error"));
    }
  }

  // The delete button stays disabled until the code has exactly `CODE_LENGTH` characters: with
  // five typed, or with none at all, nothing can be sent.
  return (
    <Modal
      show={show}
      setShow={setShow}
      isSaving={isDeleting}
      size="sm"
      direction="center"
      title={t("feature_user.patient_management.delete.confirm.title")}
      bodyStyle={styles.body}
    >
      <Typography>{t("feature_user.patient_management.delete.confirm.what_deleted")}</Typography>
      <Typography>{t("feature_user.patient_management.delete.confirm.what_retained")}</Typography>
      <Typography family="SEMIBOLD">
        {t("feature_user.patient_management.delete.confirm.code_sent")}
      </Typography>
      <PinCodeInput
        id="featureuser-patientmanagement-delete-code"
        name="deletion-code"
        cellCount={CODE_LENGTH}
        value={code}
        onChange={setCode}
      />
      <Button
        id="featureuser-patientmanagement-delete-confirm"
        color="error"
        title={t("feature_user.patient_management.delete.confirm.button")}
        disabled={code?.length !== CODE_LENGTH}
        loading={isDeleting}
        onPress={() => runDeletion(confirm)}
      />
      <Button
        id="featureuser-patientmanagement-delete-resend"
        type="clear"
        title={t("feature_user.patient_management.delete.confirm.resend")}
        loading={isSending}
        onPress={() => runSending(resend)}
      />
    </Modal>
  );
}

const styles = StyleSheet.create({ body: { gap: space.lg } });
