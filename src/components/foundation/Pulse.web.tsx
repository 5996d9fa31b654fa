import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";

/** The browser animates by itself: dozens of these stand on a page just while its script is busy. */
export function Pulse({ style }: { style: StyleProp<ViewStyle> }) {
  return <View style={[styles.pulse, style]} />;
}

const styles = StyleSheet.create({
  pulse: {
    opacity: 0.4,
    animationKeyframes: { from: { opacity: 0.4 }, to: { opacity: 1 } },
    animationDuration: "700ms",
    animationTimingFunction: "ease-in-out",
    animationDirection: "alternate",
    animationIterationCount: "infinite",
  } as ViewStyle,
});
