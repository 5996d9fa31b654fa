/*
 * Draws one text control of the swiper as a pressable with small white text, or steps aside for an
 * element given as label.
 */
import type { ReactNode } from "react";
import type { StyleProp, TextStyle, ViewStyle } from "react-native";
import { SmallPressable } from "#/components/foundation/SmallPressable";
import { Typography } from "#/components/foundation/Typography";

interface Props {
  /** An element is drawn as it is and handles its own presses. */
  label: ReactNode;
  labelStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  onPress?: () => void;
}

export function SwiperButton({ label, labelStyle, containerStyle, onPress }: Props) {
  // Such an element gets none of the other props, so onPress and both styles have no effect on it.
  if (typeof label !== "string") return label;
  return (
    <SmallPressable role="button" hitSlop={12} onPress={onPress} style={containerStyle}>
      <Typography size="sm" style={[{ color: "#fff" }, labelStyle]}>
        {label}
      </Typography>
    </SmallPressable>
  );
}
