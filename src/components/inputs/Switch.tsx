/*
 * Draws a toggle whose thumb slides between two ends. A press only asks the caller for the
 * opposite state; the colour and the thumb follow checked when that changes. The thumb's place is
 * an animated value that lives as long as the component, and an effect moves it after each change.
 */
import { type ReactNode, useEffect, useRef, useState } from "react";
import { ActivityIndicator, Animated, StyleSheet, View, type ViewProps } from "react-native";
import { choiceProps } from "#/components/foundation/choiceProps";
import { elementId } from "#/components/foundation/elementId";
import { SmallPressable } from "#/components/foundation/SmallPressable";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { tint } from "#/components/foundation/tint";
import { useConfig } from "#/core/hooks/useConfig";
import { HAS_ANIMATION_DRIVER } from "#/platform/animation";

export type SwitchProps = Omit<ViewProps, "id"> & {
  /** Of the toggle itself. */
  id?: string;
  checked: boolean;
  /** Without it the switch only shows the state. */
  onChange?: (checked: boolean) => unknown;
  label?: string;
  /** Something waits for an answer before the switch moves. */
  loading?: boolean;
  append?: ReactNode;
};

/**
 * The thumb's way from end to end: the track's width of 46 less its two borders of 2 and the
 * thumb's 20 is 22. A change to one of these sizes in the styles needs a new value here.
 */
const TRAVEL = 22;

export function Switch({
  id,
  checked,
  onChange,
  label,
  loading = false,
  "aria-label": ariaLabel,
  append,
  style,
  ...rest
}: SwitchProps) {
  const { theme, getColor } = useConfig();
  // Made once, already at the end that fits the first state, so a switch that starts as checked
  // doesn't slide in.
  const [position] = useState(() => new Animated.Value(checked ? TRAVEL : 0));
  const isDrawn = useRef(false);

  // Follows the state, not the press: a caller may keep a switch on.
  useEffect(() => {
    // The first run has nothing to move, as the value already stands in the right place.
    if (!isDrawn.current) {
      isDrawn.current = true;
      return;
    }
    const toValue = checked ? TRAVEL : 0;
    const movement = Animated.timing(position, {
      toValue,
      duration: 200,
      useNativeDriver: HAS_ANIMATION_DRIVER,
    });
    movement.start();
    // Stops a movement that is still under way when the state changes again or the switch goes
    // away; the next one starts from where the thumb is.
    return () => movement.stop();
  }, [checked, position]);

  return (
    <View {...rest} style={[styles.row, style]}>
      <SmallPressable
        {...elementId(id)}
        {...choiceProps("switch", checked, () => onChange?.(!checked))}
        aria-label={ariaLabel ?? label}
        aria-readonly={!onChange}
        aria-busy={loading || undefined}
        hitSlop={10}
        style={[
          styles.track,
          { backgroundColor: checked ? theme.secondary : tint(getColor("black", "white"), "44", "4") },
        ]}
      >
        <Animated.View style={[styles.thumb, { transform: [{ translateX: position }] }]}>
          {loading && <ActivityIndicator size={14} color={theme.secondary} />}
        </Animated.View>
      </SmallPressable>
      {label ? (
        <Typography family="MEDIUM" color="primary" style={styles.label}>
          {label}
        </Typography>
      ) : null}
      {append && <View style={styles.append}>{append}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: space.md },
  track: { width: 46, height: 24, borderRadius: 12, borderWidth: 2, borderColor: "transparent" },
  thumb: {
    width: 20,
    height: 20,
    borderRadius: 10,
    backgroundColor: "#fff",
    alignItems: "center",
    justifyContent: "center",
    boxShadow: "0 1px 3px rgba(0, 0, 0, 0.3)",
  },
  label: { flexShrink: 1 },
  append: { marginLeft: "auto" },
});
