import { Image } from "react-native";
import { fromBase64 } from "#/platform/base64";
import { VectorPicture } from "#/platform/VectorPicture";

const SVG_ADDRESS = "data:image/svg+xml;base64,";

export interface PictureImageProps {
  /** The image's address, as a rule a data URL. */
  uri: string;
  size: number;
}

/** A square that shows the whole image. The device's own image view can't draw vectors. */
export function PictureImage({ uri, size }: PictureImageProps) {
  if (uri.startsWith(SVG_ADDRESS)) {
    return <VectorPicture xml={readText(uri.slice(SVG_ADDRESS.length))} size={size} onError={report} />;
  }
  return <Image source={{ uri }} resizeMode="contain" style={{ width: size, height: size }} />;
}

function readText(base64: string): string | null {
  try {
    return new TextDecoder().decode(fromBase64(base64));
  } catch (error) {
    report(error);
    return null;
  }
}

const report = (error: unknown) => console.warn("Picture not readable:", error);
