/*
 * Shows a dialog for as long as a patient's id is given, and sends the entered code to the server
 * together with that id. Pressing the button runs `verify` through `run`, whose `isRunning` also
 * marks the dialog as saving. A code that isn't granted leaves the dialog open with an error; a
 * granted one closes it and then updates the profile. The code and the error live in this
 * component, and `DependentDialogs` gives it the id as its key, so another patient starts with an
 * empty entry.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet } from "react-native";
import Toast from "react-native-toast-message";
import { Button } from "#/components/foundation/Button";
import { FieldError } from "#/components/foundation/FieldError";
import { useInputStyles } from "#/components/foundation/inputStyles";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useRunning } from "#/components/foundation/useRunning";
import { PinCodeInput } from "#/components/inputs/PinCodeInput";
import { Modal } from "#/components/overlays/Modal";
import { useClient } from "#/core/ClientProvider";
import { fetch } from "#/services/fetch";
import { recordsService } from "#/services/recordsService";

/** Of the code that an adult gets to allow access; not a tenant's setting. */
const CODE_LENGTH = 6;

/** Opens an adult's record with the code that they were sent. */
export function DependentUnlock({ patientId, onClose }: { patientId?: string; onClose: () => void }) {
  const { t } = useTranslation();
  const client = useClient();
  const inputs = useInputStyles();
  const [code, setCode] = useState("");
  const [isRefused, setIsRefused] = useState(false);
  const { isRunning, run } = useRunning();

  async function verify() {
    // A code that is too short goes nowhere and shows no error: "12345" has five characters, below
    // the six of `CODE_LENGTH`.
    if (!patientId || code.length < CODE_LENGTH) return;
    const answer = await fetch(() => recordsService.verifyGuardianship(client)(patientId, code));
    // Without an answer the code stays in its cells and can be sent again, whereas a refused one
    // is emptied below.
    if (!answer) return;
    if (answer.status !== "granted") {
      setCode("");
      return setIsRefused(true);
    }
    Toast.show({ type: "success", text1: t("feature_record.dependent_add.guardianship.unlock.success") });
    onClose();
    // The profile says which records are open.
    const { user } = answer;
    // This runs after `onClose`, so the dialog doesn't wait for the profile, and an answer without
    // a user leaves the profile as it was.
    if (user) await fetch(() => client.updateProfile(user));
  }

  return (
    <Modal
      show={Boolean(patientId)}
      setShow={onClose}
      isSaving={isRunning}
      size="sm"
      icon="health-records"
      title={t("feature_record.dependent_add.guardianship.unlock.title")}
      subtitle={t("feature_record.dependent_add.guardianship.unlock.subtitle")}
      bodyStyle={styles.body}
    >
      <Typography size="sm">{t("feature_record.dependent_add.guardianship.unlock.explanation")}</Typography>
      <PinCodeInput
        id="patient-dependent-unlock-code"
        name="code"
        cellCount={CODE_LENGTH}
        value={code}
        onChange={(entry) => {
          // The error was about the previous code, so it goes with the first change of the entry.
          setIsRefused(false);
          setCode(entry);
        }}
      />
      <FieldError error={isRefused && t("auth.verify_code.error")} style={inputs.error} />
      <Button
        id="patient-dependent-unlock-submit"
        color="secondary"
        title={t("feature_record.dependent_add.guardianship.unlock.submit")}
        loading={isRunning}
        onPress={() => run(verify)}
      />
    </Modal>
  );
}

const styles = StyleSheet.create({ body: { gap: space.lg } });
