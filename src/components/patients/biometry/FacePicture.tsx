/*
 * Draws the state of a face-picture hook that the caller hands in, and holds none of its own. An
 * error, a loading line or the taken picture appears as that state tells, while the camera
 * component stays mounted and shows itself by the props in `camera`. Cancelling clears the hook's
 * state and then tells the parent. Saving goes through the hook's `confirm`, and the save handler
 * is withdrawn once that has succeeded.
 */
import { useTranslation } from "react-i18next";
import { Image, type ImageStyle, type StyleProp, StyleSheet, View } from "react-native";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { FaceCapture } from "./FaceCapture";
import type { useFacePicture } from "./useFacePicture";

interface FacePictureProps {
  id: string;
  /**
   * The finding is typed as unknown, so the result of any examiner fits: the picture is all that
   * is read of `taken`.
   */
  face: ReturnType<typeof useFacePicture<unknown>>;
  onCancel?: () => void;
  onSave: () => unknown;
  style?: StyleProp<ImageStyle>;
}

/** The camera while it is open, then the picture to keep or to drop, or why there is none. */
export function FacePicture({ id, face, onCancel, onSave, style }: FacePictureProps) {
  const { t } = useTranslation();
  const { taken, error, isExamining, isConfirmed, clear, confirm, camera } = face;
  return (
    <>
      {error && (
        <View role="alert" style={styles.error}>
          <Typography family="SEMIBOLD" color="error">
            {t("camera_error")}
          </Typography>
          <Typography>{t(error)}</Typography>
        </View>
      )}
      {isExamining && <Typography>{`${t("loading")}...`}</Typography>}
      {taken && (
        <>
          <Image source={{ uri: taken.picture }} resizeMode="contain" style={style} />
          <CancelSaveDelete
            icons
            id={`${id}-cancelsavedelete`}
            onCancel={() => {
              // Clears first, so the picture goes away even where no `onCancel` is given.
              clear();
              onCancel?.();
            }}
            onSave={isConfirmed ? undefined : () => confirm(onSave)}
            style={styles.buttons}
          />
        </>
      )}
      <FaceCapture {...camera} />
    </>
  );
}

const styles = StyleSheet.create({
  error: { gap: space.sm },
  buttons: { justifyContent: "center" },
});
