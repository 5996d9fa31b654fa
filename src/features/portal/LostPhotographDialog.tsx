/*
 * Asks once, when it is mounted, whether a photograph was lost, and keeps the answer as the state
 * that shows the dialog. Both the button and the modal's own closing set that state back, after
 * which nothing asks again until the next mount.
 */
import { useEffect, useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { Modal } from "#/components/overlays/Modal";
import { useAppLayout } from "#/components/shell/layoutContext";
import { dropLostPhotograph } from "#/platform/lostPhotograph";

/** Tells who comes back from the camera to an application begun anew why the form isn't there. */
export function LostPhotographDialog() {
  const { t } = useTranslation();
  const { isLocked } = useAppLayout();
  const [isLost, setIsLost] = useState(false);

  useEffect(() => {
    // A failed check is only logged: `isLost` stays false and the user sees nothing.
    dropLostPhotograph().then(setIsLost, (error) => console.warn("No answer about a photograph:", error));
  }, []);

  // The lock only hides the dialog. `isLost` is kept meanwhile, so the message appears once the
  // application is unlocked.
  if (!isLost || isLocked) return null;
  return (
    <Modal show setShow={setIsLost} size="sm" title={t("app_patient.lost_photograph.title")}>
      <View style={styles.content}>
        <Typography>{t("app_patient.lost_photograph.text")}</Typography>
        <Button id="lost-photograph-read" title={t("refused_writes.read")} onPress={() => setIsLost(false)} />
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({ content: { gap: space.lg } });
