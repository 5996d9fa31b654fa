/*
 * Takes a picture of a face, has the biometrics service derive a template from it and passes both
 * to `onConfirm`. `useFacePicture` holds the state that the buttons and `FacePicture` share, while
 * `examine` supplies the finding for each picture. The second button skips all this and confirms
 * an enrolment without picture or template.
 */
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { FieldRow } from "#/components/foundation/FieldRow";
import { space } from "#/components/foundation/spacing";
import { useActions } from "#/services/biometricsService";
import { FacePicture } from "./FacePicture";
import { useFacePicture } from "./useFacePicture";

export interface FaceEnrolment {
  /** The picture as a data URL; empty when the user went on without one. */
  cropped: string;
  /** What the service knows the face by. */
  template?: string;
}

interface BiometryFaceEnrollProps {
  /** `false` tells that it wasn't kept and can be confirmed again. */
  onConfirm: (enrolment: FaceEnrolment) => unknown;
  onCancel?: () => void;
}

/** Takes a first picture of a patient's face. */
export function BiometryFaceEnroll({ onConfirm, onCancel }: BiometryFaceEnrollProps) {
  const { t } = useTranslation();
  const { detect, extract } = useActions();
  const face = useFacePicture<Pick<FaceEnrolment, "template">>({
    unexamined: {},
    // Detection comes first, so a picture without a face fails before `extract` is called. An
    // absent or empty template throws as well, so a finding returned from here has one.
    async examine(picture) {
      const { DetectedFaces } = await detect(picture);
      if (!DetectedFaces?.FaceRects?.length) throw new Error("no face detected");
      const template = (await extract(picture)).Extract?.Template;
      if (!template) throw new Error("no template");
      return { template };
    },
  });

  // Drops a picture taken earlier before confirming. With both strings empty,
  // `biometricPhotoEntries` yields no entries.
  function proceed() {
    face.clear();
    return face.confirm(() => onConfirm({ cropped: "", template: "" }));
  }

  // `onSave` does nothing until a picture is taken. It returns what `onConfirm` gives, so a
  // `false` gets through to `FacePicture`.
  return (
    <View style={styles.step}>
      <FieldRow>
        <Button
          id="ui-biometryfaceenroll-capture"
          title={face.error ? t("retry") : t("ui.biometry_face_enroll.capture")}
          loading={face.isBusy}
          onPress={face.start}
        />
        <Button
          id="ui-biometryfaceenroll-proceed"
          color="secondary"
          title={t("ui.biometry_face_enroll.proceed")}
          loading={face.isConfirming}
          onPress={proceed}
        />
      </FieldRow>
      <FacePicture
        id="ui-biometryfaceenroll"
        face={face}
        onCancel={onCancel}
        onSave={() => face.taken && onConfirm({ cropped: face.taken.picture, ...face.taken.finding })}
        style={styles.picture}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  step: { flexGrow: 1, gap: space.md },
  picture: { flexGrow: 1, minHeight: 300 },
});
