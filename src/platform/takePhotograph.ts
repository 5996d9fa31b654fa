import { File } from "expo-file-system";
import { launchCameraAsync } from "expo-image-picker";
import { askForCamera } from "./cameraPermission";
import type { PickedFile } from "./pickFiles";

/** Readable on paper, and a fraction of the data that the camera's own file would cost to send. */
const QUALITY = 0.6;

/** Opens the device's camera; nothing after a cancellation. Absent where choosing a file offers the camera. */
export const takePhotograph: (() => Promise<PickedFile | undefined>) | undefined = async () => {
  if (!(await askForCamera())) throw new Error("The camera may not be used");
  const { assets } = await launchCameraAsync({ mediaTypes: "images", quality: QUALITY });
  const [photograph] = assets ?? [];
  if (!photograph) return undefined;
  const { uri, fileName, mimeType = "image/jpeg", fileSize } = photograph;
  return {
    name: fileName ?? uri.split("/").at(-1) ?? "photo.jpg",
    type: mimeType,
    size: fileSize,
    url: uri,
    readBase64: () => new File(uri).base64(),
  };
};
