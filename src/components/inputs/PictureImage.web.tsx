/*
 * Gives every address, vector or not, to the one image view.
 */
import { Image } from "react-native";
import type { PictureImageProps } from "./PictureImage";

export function PictureImage({ uri, size }: PictureImageProps) {
  return <Image source={{ uri }} resizeMode="contain" style={{ width: size, height: size }} />;
}
