/*
 * Draws one read-only record either as a stacked entry, set off from the one before by a line
 * above, or as a tile in a row of two or three. From `index` come the number in the corner, the
 * line and a tile's column, and from the column its side paddings and the place of the divider.
 * The parent lays tiles out with `TILES`, whose column gap of zero leaves the spacing between
 * tiles to those paddings.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useConfig } from "#/core/hooks/useConfig";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { elementId } from "./elementId";
import { Facts } from "./Facts";
import { space } from "./spacing";
import { Typography } from "./Typography";
import { hintColor } from "./textColor";
import { READ } from "./typeScale";

interface Props {
  id?: string;
  titleId?: string;
  /**
   * Counts from zero, while the label shows one more: 0 reads "#1". Without it no number is drawn.
   */
  index?: number;
  addon?: ReactNode;
  /** Several stand side by side. */
  isTile?: boolean;
  inLines?: boolean;
  children: ReactNode;
}

/** A record that can only be read: its facts, with its number small in the corner. */
export function ReadRecord({ id, titleId, index, addon, isTile = false, inLines, children }: Props) {
  const config = useConfig();
  const { isLarge } = useWindowSize();
  // False for index 0 as well as for no index, so the first record has no line above it.
  const isFollowing = !!index && !isTile;
  const perRow = isLarge ? 3 : 2;
  const column = (index ?? 0) % perRow;
  const gap = isLarge ? space.xxl : space.xl;
  // With three per row and a gap of 24, the columns get left and right paddings of 0/16, 8/8 and
  // 16/0. Each pair sums to 16, and neighbours stay 24 apart; the divider of column 1 sits at 8 -
  // 12 = -4, halfway between the contents.
  const insets = tileInsets(column, perRow, gap);
  return (
    <View
      {...elementId(id)}
      style={[
        isTile && [isLarge ? styles.third : styles.half, insets],
        isFollowing && [styles.following, { borderColor: config.theme.divider }],
      ]}
    >
      {isTile && column > 0 && (
        // Without it a tile's number would seem to begin its neighbour's title.
        <View
          style={[styles.between, { left: insets.paddingLeft - gap / 2, borderColor: config.theme.divider }]}
        />
      )}
      {index !== undefined && (
        <Typography
          id={titleId}
          style={[
            READ.label,
            styles.number,
            isFollowing && styles.belowLine,
            isTile && { right: insets.paddingRight },
            { color: hintColor(config) },
          ]}
        >
          {`#${index + 1}`}
        </Typography>
      )}
      <Facts inLines={inLines} style={isTile && styles.stack}>
        {children}
      </Facts>
      {addon && <View style={styles.addon}>{addon}</View>}
    </View>
  );
}

/** Of the box around tiles. */
export const TILES = { flexDirection: "row", flexWrap: "wrap", gap: 0, rowGap: space.lg } as const;

/** Keeps the tiles of a row apart, and their contents equally wide. */
const tileInsets = (column: number, perRow: number, gap: number) => ({
  paddingLeft: (gap * column) / perRow,
  paddingRight: (gap * (perRow - 1 - column)) / perRow,
});

const styles = StyleSheet.create({
  half: { width: "50%" },
  third: { width: "33.3%" },
  following: { borderTopWidth: 0.5, paddingTop: space.md },
  between: { position: "absolute", top: 0, bottom: 0, borderLeftWidth: 0.5 },
  number: { position: "absolute", right: 0, top: 0 },
  belowLine: { top: space.md },
  stack: { flexDirection: "column", flexWrap: "nowrap", alignItems: "flex-start", rowGap: 0 },
  addon: { alignItems: "flex-start" },
});
