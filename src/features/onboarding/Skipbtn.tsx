/*
 * Draws the skip button of the introduction and takes it away on the last slide, where the footer
 * offers the way out instead.
 */
import { Pressable, StyleSheet } from "react-native";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { tint } from "#/components/foundation/tint";
import { useIsLastSlide } from "./useIsLastSlide";
import { useStartColors } from "./useStartColors";

export function Skipbtn({ handleSkip, skipLabel }: { handleSkip: () => void; skipLabel: string }) {
  const { ink, accent } = useStartColors();
  // Leaving early is allowed here because no hook follows; one added below this line would break
  // React's fixed order of hooks.
  if (useIsLastSlide()) return null;

  return (
    <Pressable
      role="button"
      onPress={handleSkip}
      style={({ pressed }) => [styles.button, pressed && { backgroundColor: tint(accent, "20") }]}
    >
      <Typography size="lg" style={{ color: ink }}>
        {skipLabel}
      </Typography>
    </Pressable>
  );
}

/**
 * Taken out of the layout and raised, so that it lies above the pages.
 */
const styles = StyleSheet.create({
  button: {
    position: "absolute",
    top: 12,
    right: 12,
    zIndex: 10,
    minHeight: 52,
    justifyContent: "center",
    paddingHorizontal: space.lg,
    borderRadius: 26,
  },
});
