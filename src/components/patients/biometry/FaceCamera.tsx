import { Camera, CameraView } from "expo-camera";
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from "react";
import { StyleSheet } from "react-native";
import { useLatest } from "#/components/foundation/useLatest";

export interface FaceCameraHandle {
  /** Gives the picture as a data URL. */
  take: () => Promise<string>;
}

export interface FaceCameraProps {
  ref: Ref<FaceCameraHandle>;
  /** The camera can't be used. */
  onFailure: (error: unknown) => void;
}

/** Enough to know a face again; a record is no place for large pictures. */
const SMALLEST_WIDTH = 640;

/** The picture of the camera that looks at the user. */
export function FaceCamera({ ref, onFailure }: FaceCameraProps) {
  const camera = useRef<CameraView>(null);
  const [isAllowed, setIsAllowed] = useState(false);
  const [pictureSize, setPictureSize] = useState<string>();
  const latestOnFailure = useLatest(onFailure);

  useEffect(() => {
    Camera.requestCameraPermissionsAsync().then(
      ({ granted }) =>
        granted ? setIsAllowed(true) : latestOnFailure.current?.("generic/permissions_denied"),
      (error) => latestOnFailure.current?.(error),
    );
  }, [latestOnFailure]);

  useImperativeHandle(ref, () => ({
    async take() {
      const picture = await camera.current?.takePictureAsync({ base64: true, quality: 0.6 });
      if (!picture?.base64) throw new Error("The camera gave no picture");
      return `data:image/jpeg;base64,${picture.base64}`;
    },
  }));

  async function choosePictureSize() {
    const sizes = (await camera.current?.getAvailablePictureSizesAsync()) ?? [];
    setPictureSize(smallestOf(sizes));
  }

  if (!isAllowed) return null;
  return (
    <CameraView
      ref={camera}
      facing="front"
      pictureSize={pictureSize}
      onCameraReady={() => choosePictureSize().catch(() => undefined)}
      onMountError={onFailure}
      style={styles.picture}
    />
  );
}

/** Of sizes such as "1280x720". */
const smallestOf = (sizes: string[]) =>
  sizes
    .map((size) => ({ size, width: Math.max(...size.split("x").map(Number)) }))
    .filter(({ width }) => width >= SMALLEST_WIDTH)
    .sort((a, b) => a.width - b.width)[0]?.size;

const styles = StyleSheet.create({ picture: { flex: 1 } });
