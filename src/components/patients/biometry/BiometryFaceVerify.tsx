import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { FieldRow } from "#/components/foundation/FieldRow";
import { space } from "#/components/foundation/spacing";
import { Modal } from "#/components/overlays/Modal";
import { biometricsSettings } from "#/config/settings";
import { useActions } from "#/services/biometricsService";
import { FacePicture } from "./FacePicture";
import { useFacePicture } from "./useFacePicture";

interface BiometryFaceVerifyProps {
  /** What the service knows the patient's face by. Another patient needs a step of their own: give it a `key`. */
  template: string;
  /** `false` tells that the outcome wasn't kept and can be confirmed again. */
  onConfirm: (result: { matched: boolean }) => unknown;
  /** Lets the user go on without a picture. */
  proceed?: boolean;
  onCancel?: () => void;
}

/** Compares a patient's face with the one that is on record. */
export function BiometryFaceVerify({
  template,
  onConfirm,
  proceed = true,
  onCancel,
}: BiometryFaceVerifyProps) {
  const { t } = useTranslation();
  const { extract, match } = useActions();
  const [isOpen, setIsOpen] = useState(false);
  const face = useFacePicture({
    unexamined: true,
    async examine(picture) {
      const taken = (await extract(picture)).Extract?.Template;
      const score = taken ? (await match(template, taken)).Match?.Score : undefined;
      if (score === undefined) throw new Error("not compared");
      return score >= biometricsSettings.BIOMETRICS_THRESHOLD;
    },
  });
  const report = () => onConfirm({ matched: !!face.taken?.finding });

  const buttons = (onCapture: () => void) => (
    <FieldRow>
      <Button
        id="ui-biometryfaceverify-capture"
        title={t("ui.biometry_face_verify.capture")}
        loading={face.isBusy}
        onPress={onCapture}
      />
      {proceed && (
        <Button
          id="ui-biometryfaceverify-proceed"
          color="secondary"
          title={t("ui.biometry_face_verify.proceed")}
          loading={face.isConfirming}
          onPress={() => face.confirm(report)}
        />
      )}
    </FieldRow>
  );

  return (
    <>
      {buttons(() => setIsOpen(true))}
      <Modal show={isOpen} setShow={setIsOpen} title={t("ui.biometry")}>
        <View style={styles.step}>
          {buttons(face.start)}
          <FacePicture
            id="ui-biometryfaceverify"
            face={face}
            onCancel={onCancel}
            onSave={report}
            style={styles.picture}
          />
        </View>
      </Modal>
    </>
  );
}

const styles = StyleSheet.create({ step: { gap: space.md }, picture: { height: 100 } });
