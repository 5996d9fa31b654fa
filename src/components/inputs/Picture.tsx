/*
 * A square card that shows the given image, or a hospital icon in the secondary colour when the
 * value is missing or empty.
 */
import { StyleSheet } from "react-native";
import { Card, type CardProps } from "#/components/foundation/Card";
import { useConfig } from "#/core/hooks/useConfig";
import { Icon } from "#/icons/Icon";
import { PictureImage } from "./PictureImage";

/**
 * Taken off the size of the content: a frame of 64 holds an image of 52, which leaves 6 on each
 * side as it is centred.
 */
const INSET = 12;

export type PictureProps = Omit<CardProps, "size" | "children"> & {
  size?: number;
  /** The image's address, as a rule a data URL. */
  value?: string;
};

export function Picture({ size = 64, value, style, ...card }: PictureProps) {
  const { getColor } = useConfig();
  return (
    <Card
      {...card}
      size="sm"
      style={[styles.frame, { width: size, height: size, backgroundColor: getColor("white") }, style]}
    >
      {value ? (
        <PictureImage uri={value} size={size - INSET} />
      ) : (
        <Icon name="hospital" size={size - INSET} color={getColor("secondary")} />
      )}
    </Card>
  );
}

/**
 * The card's padding is set to 0 so that the inset alone decides the margin.
 */
const styles = StyleSheet.create({
  frame: { padding: 0, alignItems: "center", justifyContent: "center", overflow: "hidden" },
});
