/*
 * Draws one pressable line with the picked text, or a hint in its place, and an icon. It keeps no
 * state: the parent says whether the picker is open and reacts to the press.
 */
import { Pressable, StyleSheet, type TextStyle } from "react-native";
import { elementId } from "#/components/foundation/elementId";
import { FieldIcon } from "#/components/foundation/FieldIcon";
import { useInputStyles } from "#/components/foundation/inputStyles";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { hintColor } from "#/components/foundation/textColor";
import { useConfig } from "#/core/hooks/useConfig";
import type { IconName } from "#/icons/Icon";

interface PickerLineProps {
  id?: string;
  /** What is being picked, for screen readers. */
  title?: string;
  /**
   * Undefined and an empty string both count as nothing picked.
   */
  text?: string;
  /** Shown while nothing has been picked. */
  hint: string;
  icon: IconName;
  isOpen: boolean;
  onPress: () => void;
}

/** The inside of a field that shows what was picked and opens its picker. */
export function PickerLine({ id, title, text, hint, icon, isOpen, onPress }: PickerLineProps) {
  const config = useConfig();
  const { input } = useInputStyles();
  // The label joins what is there: title "Unit" with no text and the hint "Choose" reads "Unit:
  // Choose", and without a title just "Choose". The hint's colour comes last in the style list so
  // that it wins over the input's own.
  return (
    <Pressable
      {...elementId(id)}
      role="button"
      aria-label={[title, text || hint].filter(Boolean).join(": ")}
      aria-expanded={isOpen}
      onPress={onPress}
      style={styles.line}
    >
      <Typography numberOfLines={1} style={[textOf(input), !text && { color: hintColor(config) }]}>
        {text || hint}
      </Typography>
      <FieldIcon name={icon} />
    </Pressable>
  );
}

/**
 * Takes only the text's look from the input style, so that its box styles aren't applied a second
 * time inside the field.
 */
const textOf = ({ fontSize, fontFamily, color }: TextStyle) => ({ fontSize, fontFamily, color });

const styles = StyleSheet.create({
  line: {
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: space.sm,
  },
});
