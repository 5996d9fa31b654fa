import { type ReactNode, useContext } from "react";
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from "react-native";
import { useConfig } from "#/core/hooks/useConfig";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { elementId } from "./elementId";
import { FactRankContext, ReadingContext } from "./reading";
import { space } from "./spacing";
import { Typography } from "./Typography";
import { hintColor } from "./textColor";
import { READ } from "./typeScale";
import { spokenWith, UnseenLabel } from "./unseenLabel";

interface FactProps {
  id?: string;
  label?: string;
  value?: string;
  prepend?: ReactNode;
  append?: ReactNode;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** A value to read, with its label where the value alone wouldn't tell what it is. */
export function Fact({ id, label, value, prepend, append, style, textStyle }: FactProps) {
  const config = useConfig();
  const { isLarge } = useWindowSize();
  const place = useContext(ReadingContext);
  const rank = useContext(FactRankContext);
  const faint = { color: hintColor(config) };

  if (value && rank && rank !== "aside") {
    return (
      <View {...elementId(id)} style={[styles.ranked, rank === "title" && styles.title, style]}>
        {label ? <UnseenLabel text={label} /> : null}
        {prepend}
        <Typography
          selectable
          {...(rank === "title" && RECORD_HEADING)}
          {...(label && spokenWith(label, value))}
          style={[READ[rank], styles.text, textStyle]}
        >
          {value}
        </Typography>
        {append}
      </View>
    );
  }

  const isAside = rank === "aside" || !value;
  const isColumn = !rank && (place === "grid" || (place === "page" && isLarge));
  const layout = isColumn
    ? place === "grid" && [styles.column, { width: `${shareOf(value, label, !!prepend)}%` } as const]
    : [styles.beside, !isAside && styles.line];
  return (
    <View {...elementId(id)} style={[layout, style]}>
      {label ? (
        <Typography style={[READ.label, faint, !isColumn && !isAside && besideLabel(label)]}>
          {label}
        </Typography>
      ) : null}
      <View style={[styles.value, !isAside && styles.filling]}>
        {prepend}
        <Typography
          selectable
          style={[
            !value ? [READ.label, faint] : rank === "aside" ? READ.plain : READ.value,
            styles.text,
            textStyle,
          ]}
        >
          {value || "N/A"}
        </Typography>
        {append}
      </View>
    </View>
  );
}

/** Of the group's width: a longer text takes the room of several. */
const shareOf = (value = "", label = "", hasIcon = false) =>
  value.length > 60 ? 100 : value.length > 22 || label.length > 28 || hasIcon ? 50 : 25;

/** The values of a record stand below each other, beside their labels; a long label has a line of its own. */
const besideLabel = (label: string) => (label.length > 24 ? styles.line : styles.label);

/** Below the section's title. */
const RECORD_HEADING = { role: "heading", "aria-level": 3 } as const;

const styles = StyleSheet.create({
  ranked: { flexDirection: "row", alignItems: "baseline", maxWidth: "100%" },
  beside: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "baseline",
    columnGap: space.sm,
    maxWidth: "100%",
  },
  // Clear of the record's number in the corner.
  title: { width: "100%", paddingRight: space.xxl },
  line: { width: "100%" },
  column: { minWidth: 150, paddingRight: space.lg },
  // A value that finds no room beside it goes below it.
  label: { minWidth: "47%" },
  value: { flexDirection: "row", alignItems: "center", gap: space.sm, maxWidth: "100%" },
  filling: { flexGrow: 1, flexShrink: 1 },
  // The label stands on the line of the words, whatever icon is beside them.
  text: { flexShrink: 1, alignSelf: "baseline" },
});
