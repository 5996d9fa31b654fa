import type { ViewProps } from "react-native";
import { SvgXml } from "react-native-svg";

export interface VectorPictureProps extends Pick<ViewProps, "id" | "testID" | "role" | "aria-label"> {
  /** The drawing as SVG. */
  xml: string | null;
  size: number;
  onError?: (error: unknown) => void;
}

/** A square that shows the whole drawing. The device's own image view can't draw vectors. */
export function VectorPicture({ size, ...drawing }: VectorPictureProps) {
  return <SvgXml {...drawing} width={size} height={size} />;
}
