/*
 * Shows a pulsing icon button while the store holds an ongoing consultation, and nothing
 * otherwise. The button hands that consultation's id to its caller's handler; the pulse is a
 * component of its own, so its animation starts and ends with the mark.
 */
import { useEffect, useState } from "react";
import { useTranslation } from "react-i18next";
import { Animated, Easing, StyleSheet } from "react-native";
import { elementId } from "#/components/foundation/elementId";
import { SmallPressable } from "#/components/foundation/SmallPressable";
import { useReducedMotion } from "#/components/foundation/useReducedMotion";
import { useConfig } from "#/core/hooks/useConfig";
import { useValue } from "#/core/hooks/useValue";
import { ongoingConsultation$ } from "#/core/stores";
import { Icon } from "#/icons/Icon";
import { HAS_ANIMATION_DRIVER } from "#/platform/animation";

/** Leads back to the consultation that is under way. */
export function OngoingConsultationMark({ onPress }: { onPress: (consultationId: string) => void }) {
  const { t } = useTranslation();
  const consultation = useValue(ongoingConsultation$.current);
  if (!consultation) return null;

  // A consultation without a patient name gets the bare text, with no dash left hanging.
  const label = [t("ui.header.ongoing_consultation"), consultation.patientName].filter(Boolean).join(" — ");
  // With 6 added on each side, the 32 wide circle answers to presses over 44.
  return (
    <SmallPressable
      {...elementId("ui-applayout-header-ongoing-consultation")}
      role="button"
      aria-label={label}
      hitSlop={6}
      onPress={() => onPress(consultation.id)}
      style={styles.circle}
    >
      <Pulse />
    </SmallPressable>
  );
}

function Pulse() {
  const { getColor } = useConfig();
  const [scale] = useState(() => new Animated.Value(1));
  const isStill = useReducedMotion();

  useEffect(() => {
    if (isStill) return;
    const step = (toValue: number, easing: (value: number) => number) =>
      Animated.timing(scale, { toValue, easing, duration: 600, useNativeDriver: HAS_ANIMATION_DRIVER });
    // One beat goes from 1 to 1.25 and back in 1.2 seconds. It must end at the scale it starts
    // from, or each repeat would jump.
    const pulse = Animated.loop(
      Animated.sequence([step(1.25, Easing.out(Easing.quad)), step(1, Easing.in(Easing.quad))]),
    );
    pulse.start();
    // Without this the loop would run on after the mark is gone or the user turns to reduced
    // motion.
    return () => pulse.stop();
  }, [scale, isStill]);

  return (
    <Animated.View style={{ transform: [{ scale }] }}>
      <Icon name="triage" color={getColor("error")} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  circle: { width: 32, height: 32, alignItems: "center", justifyContent: "center", borderRadius: 16 },
});
