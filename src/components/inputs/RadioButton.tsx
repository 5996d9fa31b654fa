import type { ReactNode } from "react";
import { Pressable, type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from "react-native";
import { choiceProps } from "#/components/foundation/choiceProps";
import { BORDERLESS } from "#/components/foundation/inputProps";
import { useInputStyles } from "#/components/foundation/inputStyles";
import { Typography } from "#/components/foundation/Typography";
import { useConfig } from "#/core/hooks/useConfig";
import type { OptionsMap } from "#/fhir/display";

export type RadioButtonProps = Omit<ViewProps, "id" | "style"> & {
  id?: string;
  /** Shown in the map's own order. */
  options: OptionsMap;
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
  return (
    <View {...rest} testID="RadioButton" style={[sheet.container, borderless && BORDERLESS, style]}>
      {(label || append) && (
        <View style={styles.header}>
          {label ? <Typography style={sheet.label}>{label}</Typography> : null}
          {append}
        </View>
      )}
      <View
        role="radiogroup"
        aria-label={label}
        style={[styles.group, vertical && styles.column, { borderColor: theme.divider }]}
      >
        {Object.entries(options).map(([code, text], index) => {
          const isChosen = code !== "" && code === value;
          return (
            <Pressable
              key={code}
              {...choiceProps("radio", isChosen, () => {
                if (code) return onChange(code);
              })}
              style={({ pressed }) => [
                vertical ? styles.stacked : styles.button,
                index > 0 && (vertical ? styles.below : styles.beside),
                {
                  borderColor: theme.divider,
                  backgroundColor: isChosen ? theme.primary : getColor("white", "background"),
                },
                pressed && styles.pressed,
              ]}
            >
              <Typography
                family={isChosen ? "SEMIBOLD" : "REGULAR"}
                align="center"
                style={{ color: isChosen ? getColor("white", "black") : getColor("black", "white") }}
              >
                {text}
              </Typography>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: "row", alignItems: "center", gap: 8 },
  group: { flexDirection: "row", borderWidth: 0.5, borderRadius: 8, overflow: "hidden", marginVertical: 4 },
  column: { flexDirection: "column" },
  button: { flex: 1, minHeight: 40, padding: 6, justifyContent: "center" },
  stacked: { minHeight: 44, paddingVertical: 10, paddingHorizontal: 12, justifyContent: "center" },
  beside: { borderLeftWidth: 0.5 },
  below: { borderTopWidth: 0.5 },
  pressed: { opacity: 0.7 },
});
