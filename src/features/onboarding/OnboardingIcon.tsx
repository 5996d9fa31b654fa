/*
 * Draws a slide's icon at a size that suits the window's height and keeps it gently moving. The
 * component does the layout, while usePulse owns two animated values, one for the halo's opacity
 * and one for the icon's scale, and starts and stops what drives them. Where reduced motion is
 * asked for, no animation is started and the halo stays visible.
 */
import { useEffect, useState } from "react";
import { Animated, StyleSheet, View } from "react-native";
import { space } from "#/components/foundation/spacing";
import { tint } from "#/components/foundation/tint";
import { useReducedMotion } from "#/components/foundation/useReducedMotion";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { Icon, type IconName } from "#/icons/Icon";
import { HAS_ANIMATION_DRIVER } from "#/platform/animation";
import { useStartColors } from "./useStartColors";

const HALO_PULSE = 1_000;
const ICON_PULSE = 400;
const ICON_PAUSE = 4_000;
const BOX = 300;

/** A slide's picture: the icon on a disc, with a halo that comes and goes. */
export function OnboardingIcon({ name }: { name: IconName }) {
  const { ground, ink } = useStartColors();
  const { opacity, scale } = usePulse(name);
  const { height } = useWindowSize();
  // Leaves room for the texts on a low window.
  const size = Math.min(1, Math.max(0.4, (height - 380) / 400));

  // A transform doesn't change the room a view takes up, so the outer view is given the scaled
  // size itself, and scaling from the top left keeps the two aligned. At a height of 640 the
  // factor is (640 - 380) / 400 = 0.65 and the box 195; from 780 up it is full size, from 540 down
  // 0.4.
  return (
    <View style={{ width: BOX * size, height: BOX * size }}>
      <View style={[styles.box, { transform: [{ scale: size }], transformOrigin: "top left" }]}>
        <Animated.View style={[styles.halo, { backgroundColor: tint(ink, "10"), opacity }]} />
        <View style={[styles.ring, { backgroundColor: tint(ink, "30") }]}>
          <View style={[styles.disc, { backgroundColor: ink }]}>
            <Animated.View style={{ transform: [{ scale }] }}>
              <Icon name={name} size={120} color={ground} />
            </Animated.View>
          </View>
        </View>
      </View>
    </View>
  );
}

function usePulse(name: IconName) {
  // Made in a state initialiser, so that the same value lives through all renders and a running
  // animation keeps its target.
  const [opacity] = useState(() => new Animated.Value(0));
  const [scale] = useState(() => new Animated.Value(1));
  const isStill = useReducedMotion();

  useEffect(() => {
    const run = (value: Animated.Value, toValue: number, duration: number) =>
      Animated.timing(value, { toValue, duration, useNativeDriver: HAS_ANIMATION_DRIVER });

    opacity.setValue(isStill ? 1 : 0);
    if (isStill) return;
    const halo = Animated.loop(Animated.sequence([run(opacity, 1, HALO_PULSE), run(opacity, 0, HALO_PULSE)]));
    // One pulse lasts 800 ms and the timer starts one every 4,000, so the icon rests for 3,200
    // between them.
    const pulse = () => Animated.sequence([run(scale, 0.75, ICON_PULSE), run(scale, 1, ICON_PULSE)]).start();

    halo.start();
    // The interval first fires after a full pause, so the first pulse is started by hand.
    pulse();
    const timer = setInterval(pulse, ICON_PAUSE);
    // The pulse's animation isn't kept in a variable, so it is stopped through its value. Without
    // this the timer would go on after the slide is gone, or run beside a new one when the effect
    // starts again.
    return () => {
      clearInterval(timer);
      halo.stop();
      scale.stopAnimation();
    };
  }, [name, opacity, scale, isStill]);

  return { opacity, scale };
}

const styles = StyleSheet.create({
  box: { width: BOX, height: BOX, alignItems: "center", justifyContent: "center" },
  halo: { position: "absolute", width: 300, height: 300, borderRadius: 150 },
  ring: { padding: space.xl, borderRadius: 130 },
  disc: { width: 200, height: 200, borderRadius: 100, alignItems: "center", justifyContent: "center" },
});
