/*
 * Animates a box's opacity between two values in a loop that starts on mount and stops on unmount.
 */
import { useEffect, useState } from "react";
import { Animated, type StyleProp, type ViewStyle } from "react-native";

const FAINT = 0.4;
const HALF_PULSE = 700;

/** A box that fades in and out without end. */
export function Pulse({ style }: { style: StyleProp<ViewStyle> }) {
  const [opacity] = useState(() => new Animated.Value(FAINT));

  useEffect(() => {
    const step = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: HALF_PULSE, useNativeDriver: true });
    // Ends where it began, so a new round starts without a jump; one round takes 1400 ms.
    const pulse = Animated.loop(Animated.sequence([step(1), step(FAINT)]));
    pulse.start();
    return () => pulse.stop();
  }, [opacity]);

  return <Animated.View style={[{ opacity }, style]} />;
}
