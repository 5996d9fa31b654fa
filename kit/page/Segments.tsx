/*
 * Draws a controlled single-choice control with the semantics of a radio group. It keeps no state
 * of its own: the chosen segment is derived from `value` on each render and a press only hands the
 * choice to `onChange`. The highlight therefore moves once the caller passes the new `value` back.
 */
import { Pressable, StyleSheet, View } from "react-native";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useConfig } from "#/core/hooks/useConfig";

interface SegmentsProps<T extends string> {
  label: string;
  /**
   * Each choice is its own visible text and its React key, so the strings must differ from each
   * other.
   */
  choices: readonly T[];
  value: T;
  onChange: (choice: T) => void;
}

/** A row of choices of which one holds. */
export function Segments<T extends string>({ label, choices, value, onChange }: SegmentsProps<T>) {
  const { getColor } = useConfig();
  return (
    <View
      role="radiogroup"
      aria-label={label}
      style={[styles.row, { backgroundColor: getColor("grey0", "black"), borderColor: getColor("divider") }]}
    >
      {choices.map((choice) => {
        // A `value` that is not among the choices leaves every segment unchecked; nothing falls
        // back to the first.
        const isChosen = choice === value;
        return (
          <Pressable
            key={choice}
            role="radio"
            aria-checked={isChosen}
            onPress={() => onChange(choice)}
            style={[styles.choice, isChosen && { backgroundColor: getColor("secondary") }]}
          >
            <Typography
              family={isChosen ? "MEDIUM" : "REGULAR"}
              color={isChosen ? "white" : undefined}
              style={styles.text}
            >
              {choice}
            </Typography>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    flexWrap: "wrap",
    flexShrink: 1,
    borderWidth: 1,
    borderRadius: 8,
    padding: space.xs,
  },
  choice: { borderRadius: 6, paddingHorizontal: space.md, paddingVertical: space.sm },
  text: { fontSize: 14 },
});
