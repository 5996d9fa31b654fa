/*
 * Draws a row or column of buttons and reports what the selection should become when one is
 * pressed. It keeps no selection itself: the caller passes the selected places in and has to pass
 * the new ones back for a press to show. Buttons are known by their index throughout, so two with
 * the same text stay separate. selectMultiple switches the reported value, the selection test and
 * the accessibility roles together.
 */
import { Pressable, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from "react-native";
import { choiceProps } from "#/components/foundation/choiceProps";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useConfig } from "#/core/hooks/useConfig";

/**
 * selectMultiple tells the two shapes apart, so a single choice deals in one index and a multiple
 * choice in an array of them.
 */
type Selection =
  | { selectMultiple?: false; selectedIndex?: number; onPress?: (index: number) => unknown }
  | { selectMultiple: true; selectedIndexes?: number[]; onPress?: (indexes: number[]) => unknown };

export type ButtonGroupProps = Selection & {
  buttons: string[];
  label?: string;
  vertical?: boolean;
  /** All buttons, or those at these places. */
  disabled?: boolean | number[];
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * Caller styles are laid over the group's own, state by state: base, selected, disabled, then
   * pressed. Where two set the same property, the later state wins.
   */
  buttonStyle?: StyleProp<ViewStyle>;
  selectedButtonStyle?: StyleProp<ViewStyle>;
  disabledStyle?: StyleProp<ViewStyle>;
  pressedStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  selectedTextStyle?: StyleProp<TextStyle>;
};

/** Joined buttons of which one, or any number, is selected. */
export function ButtonGroup(props: ButtonGroupProps) {
  // The selection fields stay on props, because checking props.selectMultiple is what narrows
  // their types further down.
  const { buttons, label, vertical = false, disabled = false } = props;
  const { theme, getColor } = useConfig();

  // Without selectedIndex or selectedIndexes no button counts as selected.
  const isSelected = (index: number) =>
    props.selectMultiple ? Boolean(props.selectedIndexes?.includes(index)) : props.selectedIndex === index;

  function press(index: number) {
    // A single choice reports the index even if that button is already selected; pressing again
    // doesn't deselect it.
    if (!props.selectMultiple) return props.onPress?.(index);
    const { selectedIndexes = [], onPress } = props;
    // Toggles into a new array and leaves the caller's untouched. From [0, 2], pressing 2 gives
    // [0] and pressing 1 gives [0, 2, 1], so the result follows the order of pressing and isn't
    // sorted.
    onPress?.(
      isSelected(index)
        ? selectedIndexes.filter((selected) => selected !== index)
        : [...selectedIndexes, index],
    );
  }

  return (
    <View
      role={props.selectMultiple ? "group" : "radiogroup"}
      aria-label={label}
      style={[styles.group, vertical && styles.column, props.containerStyle]}
    >
      {buttons.map((text, index) => {
        const selected = isSelected(index);
        // An array has to be told apart first, since even an empty one is truthy. [1] disables
        // just the second button, [] disables none.
        const isDisabled = Array.isArray(disabled) ? disabled.includes(index) : disabled;
        return (
          <Pressable
            // biome-ignore lint/suspicious/noArrayIndexKey: A button is its place; two may read the same.
            key={index}
            {...choiceProps(props.selectMultiple ? "checkbox" : "radio", selected, () => press(index))}
            disabled={isDisabled}
            style={({ pressed }) => [
              vertical ? styles.stacked : styles.button,
              { backgroundColor: getColor("white", "black") },
              props.buttonStyle,
              selected && [{ backgroundColor: theme.primary }, props.selectedButtonStyle],
              isDisabled && [styles.disabled, props.disabledStyle],
              pressed && [styles.pressed, props.pressedStyle],
            ]}
          >
            <Typography
              align="center"
              style={[
                { color: theme.primary },
                props.textStyle,
                selected && [{ color: getColor("white", "black") }, props.selectedTextStyle],
              ]}
            >
              {text}
            </Typography>
          </Pressable>
        );
      })}
    </View>
  );
}

/**
 * In a row the buttons share the width equally through flex; stacked ones have no flex and grow
 * with their text from a minimum of 44.
 */
const styles = StyleSheet.create({
  group: { flexDirection: "row", alignSelf: "stretch" },
  column: { flexDirection: "column" },
  button: { flex: 1, minHeight: 40, padding: space.sm, justifyContent: "center" },
  stacked: {
    minHeight: 44,
    paddingVertical: space.md,
    paddingHorizontal: space.md,
    justifyContent: "center",
  },
  disabled: { opacity: 0.4 },
  pressed: { opacity: 0.7 },
});
