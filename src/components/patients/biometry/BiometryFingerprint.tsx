/*
 * Offers two steps around `useFingerprint`: one that reports whether a finger was captured, and
 * one that merely tries the reader. In the first, a capture only sets `matched`; nothing is
 * reported until the user presses the proceed button. Both show the same warning while the hook
 * says that the reader is missing.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { FieldRow } from "#/components/foundation/FieldRow";
import { useHeldDialog } from "#/components/foundation/saving";
import { space } from "#/components/foundation/spacing";
import { succeeds } from "#/components/foundation/succeeds";
import { Typography } from "#/components/foundation/Typography";
import { useRunning } from "#/components/foundation/useRunning";
import { useFingerprint } from "./useFingerprint";

interface BiometryFingerprintVerifyProps {
  /**
   * With `false` there is no button that calls `onConfirm`, so a capture then stays within this
   * component.
   */
  proceed?: boolean;
  onConfirm?: (result: { matched: boolean }) => unknown;
}

/** Takes a patient's fingerprint as a sign that they are there; there is none on record to compare it with. */
export function BiometryFingerprintVerify({ proceed = true, onConfirm }: BiometryFingerprintVerifyProps) {
  const { t } = useTranslation();
  // Means that a capture took place, not that fingers were compared. Proceeding without one
  // reports `matched: false`, and once true it stays so until the component is unmounted.
  const [matched, setMatched] = useState(false);
  const { capture, isMissing } = useFingerprint(() => setMatched(true));
  // `isRunning` serves twice: it shows the button as loading and is passed to `useHeldDialog`, so
  // both follow the same confirmation.
  const { isRunning, run } = useRunning();
  useHeldDialog(isRunning);
  return (
    <View style={styles.step}>
      <FieldRow>
        <Button id="ui-biometryfingerprintverify-capture" title={t("capture_fingers")} onPress={capture} />
        {proceed && (
          <Button
            id="ui-biometryfingerprintverify-proceed"
            color="secondary"
            title={t("proceed")}
            loading={isRunning}
            onPress={() => run(() => succeeds(() => onConfirm?.({ matched })))}
          />
        )}
      </FieldRow>
      {isMissing && <MissingReader />}
    </View>
  );
}

/** Tries the reader out. */
export function BiometryFingerprintEnroll() {
  const { t } = useTranslation();
  // Without a callback a capture changes nothing here; only a missing reader shows.
  const { capture, isMissing } = useFingerprint();
  return (
    <View style={styles.step}>
      <Button id="ui-biometryfingerprintenroll-capture" title={t("capture_fingers")} onPress={capture} />
      {isMissing && <MissingReader />}
    </View>
  );
}

function MissingReader() {
  const { t } = useTranslation();
  return (
    <Typography role="alert" color="warning">
      {t("ui.biometry_fingerprint.no_reader")}
    </Typography>
  );
}

const styles = StyleSheet.create({ step: { gap: space.md } });
