import { Children, type PropsWithChildren } from "react";
import { StyleSheet, View, type ViewProps } from "react-native";
import { useConfig } from "#/core/hooks/useConfig";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { elementId } from "./elementId";
import { FramelessCards } from "./reading";
import { space } from "./spacing";
import { Typography } from "./Typography";
import { hintColor } from "./textColor";
import { READ } from "./typeScale";

type CaptionedProps = PropsWithChildren<Pick<ViewProps, "id" | "style"> & { label?: string }>;

/**
 * What can't stand beside its label, such as the card of a person: below it, and without a frame of its own. Without
 * content it wasn't recorded.
 */
export function Captioned({ id, label, style, children }: CaptionedProps) {
  const config = useConfig();
  const faint = [READ.label, { color: hintColor(config) }];
  return (
    <View {...elementId(id)} style={[styles.whole, style]}>
      {label ? <Typography style={faint}>{label}</Typography> : null}
      {children ? (
        <FramelessCards value={true}>{children}</FramelessCards>
      ) : (
        <Typography id={id && `${id}-placeholder`} style={faint}>
          N/A
        </Typography>
      )}
    </View>
  );
}

/** Whom something is for, who does it and who pays: side by side where each has room. */
export function Parties({ children }: PropsWithChildren) {
  const { isLarge } = useWindowSize();
  const style = [styles.party, isLarge && styles.column];
  return (
    <View style={styles.parties}>
      {Children.map(children, (party) => (party ? <View style={style}>{party}</View> : null))}
    </View>
  );
}

const styles = StyleSheet.create({
  whole: { width: "100%", gap: space.sm },
  parties: { flexDirection: "row", flexWrap: "wrap", rowGap: space.lg },
  party: { flexGrow: 1, flexShrink: 1, flexBasis: 310, minWidth: 0, maxWidth: 450 },
  // As wide as two facts, which stand above or below in columns of their own.
  column: { paddingRight: space.lg },
});
