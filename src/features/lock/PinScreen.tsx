/*
 * Asks for the PIN and reports success through `onUnlock`, leaving it to the caller to show the
 * pages. Typing the last digit and pressing the unlock button lead to the same check, which first
 * makes sure of a session and then asks the server. A wrong PIN or a failed request gives a
 * message and an empty field, while a lost session is marked as expired instead. Forgetting the
 * PIN and signing out are the two ways on without it.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { ScrollView, StyleSheet, View } from "react-native";
import Toast from "react-native-toast-message";
import { Button } from "#/components/foundation/Button";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useRunning } from "#/components/foundation/useRunning";
import { PinCodeInput } from "#/components/inputs/PinCodeInput";
import { useLockedShell } from "#/components/shell/useLockedShell";
import { statusOf } from "#/core/answers";
import { useClient } from "#/core/ClientProvider";
import { useConfig } from "#/core/hooks/useConfig";
import { usePinCodeLength } from "#/core/hooks/usePinCodeLength";
import { expireSession } from "#/core/stores";
import { accountService } from "#/services/accountService";
import { obstacleOf } from "#/services/obstacle";

export function PinScreen({ onUnlock }: { onUnlock: () => void }) {
  const { t } = useTranslation();
  useLockedShell();
  const { getColor } = useConfig();
  const { client, ensureAuthenticated, mutate, signOut } = useClient();
  const [pin, setPin] = useState("");
  const pinLength = usePinCodeLength();
  // Checking and forgetting are tracked apart, so each button shows just its own progress.
  const { isRunning: isVerifying, run: runVerification } = useRunning();
  const { isRunning: isForgetting, run: runForgetting } = useRunning();

  /** Whoever signs in next finds the same screen. */
  function endSession() {
    // Emptied here because the early returns in `verify` skip its own clearing.
    setPin("");
    expireSession();
  }

  async function verify(typed: string) {
    // Without a session the server can tell nothing about the PIN: the right one would seem wrong for ever.
    if (!(await ensureAuthenticated())) return endSession();
    try {
      const answer = await accountService.checkPin({ mutate })(typed);
      if (answer?.valid === true) {
        // What an earlier try was told no longer holds.
        Toast.hide();
        return onUnlock();
      }
      Toast.show({ type: "error", text1: t("feature_user.pin_lock.error") });
    } catch (error) {
      // A 401 is about the session, not the PIN, so it must not be reported as a wrong one. For
      // other failures the obstacle's own text is shown, for instance for a status of 429, and the
      // wrong-PIN text where none is known.
      if (statusOf(error) === 401) return endSession();
      Toast.show({ type: "error", text1: t(obstacleOf(error) ?? "feature_user.pin_lock.error") });
    }
    // Reached after a refusal or a failed request, but not after success or an ended session.
    setPin("");
  }

  function type(typed: string) {
    setPin(typed);
    // The new text is passed on directly, because `pin` keeps its old value until the next
    // drawing. With a length of 4, "123" is merely stored and "1234" is checked at once.
    if (typed.length === pinLength) runVerification(() => verify(typed));
  }

  async function forget() {
    // Prepared before signing out, while the client still has its session, and called only
    // afterwards. Turning the order round would leave the later request without its authorisation.
    // Without a client, this just signs out.
    const forgetPin = client && accountService.forgetPin(client);
    await signOut();
    // The PIN can be forgotten again after the next sign-in.
    await forgetPin?.().catch(() => undefined);
  }

  // With taps "handled", a button reacts to the first press while the keyboard is open; otherwise
  // that press would just close the keyboard.
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      style={{ backgroundColor: getColor("background") }}
      contentContainerStyle={styles.page}
    >
      <View style={styles.column}>
        <Typography role="heading" aria-level={1} family="BOLD" size="lg" align="center" color="primary">
          {t("feature_user.pin_lock.title")}
        </Typography>
        <Typography align="center">{t("feature_user.pin_lock.subtitle")}</Typography>
        <PinCodeInput autoFocus name="pin" id="featureuser-pinlock-code" value={pin} onChange={type} />
        <Button
          id="featureuser-pinlock-unlock"
          color="secondary"
          title={t("feature_user.pin_lock.unlock")}
          disabled={pin.length !== pinLength}
          loading={isVerifying}
          onPress={() => runVerification(() => verify(pin))}
        />
        <Button
          id="featureuser-pinlock-forgot"
          type="clear"
          color="secondary"
          title={t("feature_user.pin_lock.forgot")}
          loading={isForgetting}
          onPress={() => runForgetting(forget)}
        />
        <Button
          id="featureuser-pinlock-signout"
          type="clear"
          color="warning"
          title={t("feature_user.pin_lock.sign_out")}
          onPress={signOut}
        />
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: "center", padding: space.xl },
  column: { width: "100%", maxWidth: 400, alignSelf: "center", gap: space.xl },
});
