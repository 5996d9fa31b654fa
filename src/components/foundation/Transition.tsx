import { type ReactNode, useEffect, useState } from "react";
import { Animated, type StyleProp, type ViewStyle } from "react-native";
import { HAS_ANIMATION_DRIVER } from "#/platform/animation";

interface TransitionProps {
  show: boolean;
  /** Milliseconds. */
  duration?: number;
  /** The movement that goes with the fade; any word but the first two fades only. */
  mode?: "scale" | "translate" | (string & {});
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Fades its content in and out; hidden content takes no room. */
export function Transition({ show, duration = 100, mode = "scale", style, children }: TransitionProps) {
  const [progress] = useState(() => new Animated.Value(show ? 1 : 0));
  const [isMounted, setIsMounted] = useState(show);
  if (show && !isMounted) setIsMounted(true);

  useEffect(() => {
    const animation = Animated.timing(progress, {
      toValue: show ? 1 : 0,
      duration,
      useNativeDriver: HAS_ANIMATION_DRIVER,
    });
    // A hide that a new show cuts short doesn't finish, and the content stays.
    animation.start(({ finished }) => {
      if (finished && !show) setIsMounted(false);
    });
    return () => animation.stop();
  }, [show, duration, progress]);

  if (!isMounted) return null;
  return (
    <Animated.View style={[style, { opacity: progress, transform: movement(mode, progress) }]}>
      {children}
    </Animated.View>
  );
}

function movement(mode: string, progress: Animated.Value) {
  const between = (from: number, to: number) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [from, to] });
  if (mode === "scale") return [{ scale: between(0.9, 1) }];
  if (mode === "translate") return [{ translateX: between(-50, 0) }];
  return [];
}
