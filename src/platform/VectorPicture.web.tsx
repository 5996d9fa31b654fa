/*
 * Draws the SVG text through an ordinary image, percent-encoded because a bare # would end the
 * data address early.
 */
import { Image } from "react-native";
import type { VectorPictureProps } from "./VectorPicture";

export function VectorPicture({ xml, size, onError: _, ...rest }: VectorPictureProps) {
  const uri = `data:image/svg+xml,${encodeURIComponent(xml ?? "")}`;
  return <Image {...rest} source={{ uri }} resizeMode="contain" style={{ width: size, height: size }} />;
}
