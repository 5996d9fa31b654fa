import { useRef } from "react";
import { useTranslation } from "react-i18next";
import { Button } from "#/components/foundation/Button";
import { useLoaded } from "#/components/foundation/useLoaded";
import { useRunning } from "#/components/foundation/useRunning";
import { CameraWindow } from "#/components/inputs/CameraWindow";
import type { FaceCameraHandle, FaceCameraProps } from "./FaceCamera";

interface FaceCaptureProps {
  show: boolean;
  /** Gets the picture as a data URL. */
  onCapture: (picture: string) => void;
  /** Nothing was taken: the user closed the camera, or it can't be used. */
  onFailure: (error: unknown) => void;
}

/** Lets the user take one picture of a face. The caller closes it after either outcome. */
export function FaceCapture({ show, onCapture, onFailure }: FaceCaptureProps) {
  const { t } = useTranslation();
  const camera = useRef<FaceCameraHandle>(null);
  const { isRunning, run } = useRunning();

  async function take() {
    try {
      const picture = await camera.current?.take();
      if (picture) onCapture(picture);
    } catch (error) {
      onFailure(error);
    }
  }

  return (
    <CameraWindow
      id="ui-facecapture"
      show={show}
      onClose={() => onFailure("generic/operation_canceled")}
      controls={
        <Button
          id="ui-facecapture-take"
          color="secondary"
          icon="camera"
          title={t("ui.biometry_face_enroll.capture")}
          loading={isRunning}
          onPress={() => run(take)}
        />
      }
    >
      <LoadedCamera ref={camera} onFailure={onFailure} />
    </CameraWindow>
  );
}

const loadCamera = () => import("./FaceCamera").then(({ FaceCamera }) => FaceCamera);

function LoadedCamera(props: FaceCameraProps) {
  const FaceCamera = useLoaded(loadCamera);
  return FaceCamera && <FaceCamera {...props} />;
}
