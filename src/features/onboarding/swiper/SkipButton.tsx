/*
 * Places a SwiperButton in one of the upper corners, over the pages.
 */
import type { ComponentProps } from "react";
import { StyleSheet } from "react-native";
import { SwiperButton } from "./SwiperButton";

type Props = Omit<ComponentProps<typeof SwiperButton>, "label"> & {
  position: "top-left" | "top-right";
  label?: ComponentProps<typeof SwiperButton>["label"];
};

/** The skip button above the pages. */
export function SkipButton({ position, label = "Skip", containerStyle, ...button }: Props) {
  const side = position === "top-left" ? styles.left : styles.right;
  // The caller's containerStyle comes last and can move the button. The spread can't undo label or
  // containerStyle, as both were taken out of the props before.
  return <SwiperButton label={label} containerStyle={[styles.top, side, containerStyle]} {...button} />;
}

const styles = StyleSheet.create({
  top: { position: "absolute", top: 20, zIndex: 10 },
  left: { left: 30 },
  right: { right: 30 },
});
