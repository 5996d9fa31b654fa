/*
 * Draws a rounded text button in the colours of the start pages, changing its background from the
 * ink colour to a tinted accent while it is pressed.
 */
import { Pressable, StyleSheet } from "react-native";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { tint } from "#/components/foundation/tint";
import { useStartColors } from "./useStartColors";

export function BtnGetStarted({ title, onPress }: { title: string; onPress: () => void }) {
  const { ink, onInk, accent } = useStartColors();

  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.button, { backgroundColor: pressed ? tint(accent, "20") : ink }]}
    >
      <Typography family="SEMIBOLD" style={{ color: onInk }}>
        {title}
      </Typography>
    </Pressable>
  );
}

/**
 * The radius is half the minimum height, 26 of 52, which makes the ends half circles; a taller
 * button would have straight parts there.
 */
const styles = StyleSheet.create({
  button: { minHeight: 52, justifyContent: "center", paddingHorizontal: space.xl, borderRadius: 26 },
});
