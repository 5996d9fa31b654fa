import type { PropsWithChildren } from "react";
import { StyleSheet, View, type ViewProps } from "react-native";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { elementId } from "./elementId";
import { type FactRank, FactRankContext, ReadingContext } from "./reading";
import { space } from "./spacing";

type FactsProps = ViewProps & {
  /** One below the other on a wide window too. */
  inLines?: boolean;
};

/** What is known of one thing. Each fact takes the room that it needs; what isn't one gets a line of its own by `WHOLE_LINE`. */
export function Facts({ id, inLines = false, style, ...rest }: FactsProps) {
  const layout = useWindowSize().isLarge && !inLines ? "grid" : "lines";
  return (
    <ReadingContext value={layout}>
      <View {...elementId(id)} {...rest} style={[styles.facts, styles[layout], style]} />
    </ReadingContext>
  );
}

/** Gives the fields in it their rank among the facts; while they can be edited it changes nothing. */
export const Ranked = ({ as, children }: PropsWithChildren<{ as?: FactRank }>) => (
  <FactRankContext value={as}>{children}</FactRankContext>
);

export const WHOLE_LINE = { width: "100%" } as const;

const styles = StyleSheet.create({
  facts: { flexDirection: "row", flexWrap: "wrap", alignItems: "baseline", width: "100%" },
  lines: { maxWidth: 560, columnGap: space.lg, rowGap: space.sm },
  grid: { rowGap: space.md },
});
