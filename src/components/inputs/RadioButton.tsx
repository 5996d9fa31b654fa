/*
 * Turns a map of codes and labels into a group of buttons that shows one of them as selected. The
 * group works with positions, so the value is translated to an index on the way in and a press
 * back to a code on the way out. The choice itself belongs to the caller; a press shows once value
 * has changed.
 */
import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from "react-native";
import { BORDERLESS } from "#/components/foundation/inputProps";
import { useInputStyles } from "#/components/foundation/inputStyles";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useConfig } from "#/core/hooks/useConfig";
import type { OptionsMap } from "#/fhir/display";
import { ButtonGroup } from "./ButtonGroup";

export type RadioButtonProps = Omit<ViewProps, "id" | "style"> & {
  id?: string;
  /** Shown in the map's own order. */
  options: OptionsMap;
  /**
   * Undefined or a code that options lack selects no button.
   */
  value?: string;
  onChange: (code: string) => unknown;
  label?: string;
  append?: ReactNode;
  vertical?: boolean;
  normal?: boolean;
  borderless?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** One of a few options, as a group of joined buttons. */
export function RadioButton({
  options,
  value,
  onChange,
  label,
  append,
  vertical = false,
  normal,
  borderless,
  style,
  ...rest
}: RadioButtonProps) {
  const { theme, getColor } = useConfig();
  const sheet = useInputStyles({ normal });
  // Keys and values of an object come in the same order, so a position stands for the same option
  // in codes and in the labels. Keys that look like whole numbers come first, in ascending order:
  // "10" and "2" stand as "2", "10".
  const codes = Object.keys(options);
  return (
    <View {...rest} testID="RadioButton" style={[sheet.container, borderless && BORDERLESS, style]}>
      {(label || append) && (
        <View style={styles.header}>
          {label ? <Typography style={sheet.label}>{label}</Typography> : null}
          {append}
        </View>
      )}
      <ButtonGroup
        label={label}
        vertical={vertical}
        buttons={Object.values(options)}
        selectedIndex={value === undefined ? -1 : codes.indexOf(value)}
        onPress={(index) => {
          const code = codes[index];
          // An index without a code, or an empty code, reports nothing.
          if (code) return onChange(code);
        }}
        containerStyle={[styles.group, { borderColor: theme.divider, backgroundColor: theme.divider }]}
        buttonStyle={{ backgroundColor: getColor("white", "background") }}
        textStyle={{ color: getColor("black", "white") }}
        selectedTextStyle={styles.chosen}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: "row", alignItems: "center", gap: space.md },
  // The lines between the buttons are the group's own colour.
  group: {
    gap: StyleSheet.hairlineWidth,
    marginVertical: space.sm,
    borderWidth: 0.5,
    borderRadius: 8,
    overflow: "hidden",
  },
  chosen: { fontFamily: "SEMIBOLD" },
});
