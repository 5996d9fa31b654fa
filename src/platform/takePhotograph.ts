import { File } from "expo-file-system";
import { ImageManipulator, SaveFormat } from "expo-image-manipulator";
import { type ImagePickerAsset, launchCameraAsync } from "expo-image-picker";
import { askForCamera } from "./cameraPermission";
import { onErrand } from "./errands";
import { LONGEST_EDGE, QUALITY } from "./photographSize";
import type { PickedFile } from "./pickFiles";

/** Opens the device's camera; nothing after a cancellation. Absent where choosing a file offers the camera. */
export const takePhotograph: (() => Promise<PickedFile | undefined>) | undefined = async () => {
  if (!(await askForCamera())) throw new Error("The camera may not be used");
  // Asks for the permission by itself too, which Android does in a window of its own, however it was answered before.
  const { assets } = await onErrand(() => launchCameraAsync({ mediaTypes: "images" }), 2);
  const [photograph] = assets ?? [];
  if (!photograph) return undefined;
  const file = new File(await lightCopy(photograph));
  return {
    name: photograph.fileName ?? file.name,
    type: "image/jpeg",
    size: file.size,
    readBase64: () => file.base64(),
  };
};

/** A fraction of the megabytes that a camera writes: a slow connection carries those for minutes. */
async function lightCopy({ uri, width, height }: ImagePickerAsset): Promise<string> {
  const context = ImageManipulator.manipulate(uri);
  if (Math.max(width, height) > LONGEST_EDGE)
    context.resize(width > height ? { width: LONGEST_EDGE } : { height: LONGEST_EDGE });
  const image = await context.renderAsync();
  const copy = await image.saveAsync({ format: SaveFormat.JPEG, compress: QUALITY });
  return copy.uri;
}
