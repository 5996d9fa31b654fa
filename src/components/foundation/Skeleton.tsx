/*
 * Builds pulsing outlines of pages, lists and cards to show while their content loads. The bars
 * all come down to `Skeleton`, which gives `Pulse` a size and a colour from the theme; the larger
 * outlines arrange such bars with `Circle`, `Column` and `repeat`. The window's size picks the
 * layout: large windows get rows and pairs side by side, small ones cards and stacked blocks with
 * their own margins. Nothing here reads the awaited data, so row counts and bar widths are fixed
 * or come from props.
 */
import { type ReactNode, useContext } from "react";
import { type DimensionValue, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useConfig } from "#/core/hooks/useConfig";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { detailWidth } from "./detailWidth";
import { Pulse } from "./Pulse";
import { FramelessCards } from "./reading";
import { space } from "./spacing";

interface SkeletonProps {
  width?: DimensionValue;
  height?: number;
  borderRadius?: number;
  /**
   * Comes last, so it can override the size and colour set before it.
   */
  style?: StyleProp<ViewStyle>;
}

/** A pulsing bar in place of content that is about to arrive; the other skeletons are made of it. */
export function Skeleton({ width = "100%", height = 16, borderRadius = 6, style }: SkeletonProps) {
  const backgroundColor = useBarColor();
  return <Pulse style={[{ width, height, borderRadius, backgroundColor }, style]} />;
}

/**
 * Also colours the borders of cards and sections, so that they match the bars. The fallback serves
 * an empty colour as well as a missing one.
 */
function useBarColor() {
  const { theme } = useConfig();
  return theme.divider || "#e0e0e0";
}

/**
 * Half the size as radius makes the square round: 40 gives 20.
 */
const Circle = ({ size }: { size: number }) => (
  <Skeleton width={size} height={size} borderRadius={size / 2} />
);

/**
 * Takes the width that the fixed bars of a row leave over; percentages inside it are measured
 * against that.
 */
const Column = ({ gap, children }: { gap?: number; children: ReactNode }) => (
  <View style={[styles.column, { gap }]}>{children}</View>
);

/**
 * Calls `row` with 0 up to `count` - 1; a count of 0 gives an empty array. The index can serve as
 * the key because the rows never change order.
 */
const repeat = (count: number, row: (index: number) => ReactNode) =>
  Array.from({ length: count }, (_, index) => row(index));

export function SkeletonListItem({ hasAvatar = false }: { hasAvatar?: boolean }) {
  return (
    <View style={styles.listItem}>
      {hasAvatar && <Circle size={40} />}
      <Column gap={6}>
        <Skeleton width="60%" height={14} />
        <Skeleton width="40%" height={11} />
      </Column>
      <Skeleton width={60} height={11} />
    </View>
  );
}

/**
 * Its seven columns have the fixed widths 130, 100, 120, 240 and 40, with two flexible ones among
 * them. `SkeletonPatientList` repeats them in its header; change both together or the header no
 * longer lines up.
 */
export function SkeletonPatientRow() {
  return (
    <View style={styles.patientRow}>
      <Skeleton width={130} height={13} />
      <Column>
        <Skeleton height={13} />
      </Column>
      <Skeleton width={100} height={13} />
      <Skeleton width={120} height={13} />
      <Column>
        <Skeleton width="70%" height={13} />
      </Column>
      <Skeleton width={240} height={13} />
      <Skeleton width={40} height={28} />
    </View>
  );
}

/**
 * The title keeps a height of 44 whatever its bar measures, and `style` is left to the caller,
 * which uses it to share a row evenly.
 */
function SkeletonSection({ style }: { style?: StyleProp<ViewStyle> }) {
  return (
    <View style={style}>
      <View style={styles.sectionTitle}>
        <Skeleton width="45%" height={18} />
      </View>
      <View style={[styles.sectionCard, { borderColor: useBarColor() }]}>
        <Skeleton width="30%" height={14} />
        <View style={styles.row}>
          <Circle size={40} />
          <Column gap={6}>
            <Skeleton width="55%" height={13} />
            <Skeleton width="35%" height={11} />
          </Column>
        </View>
      </View>
    </View>
  );
}

export function CardSkeleton({ style }: { style?: StyleProp<ViewStyle> }) {
  const borderColor = useBarColor();
  // Inside frameless cards the border, rounding and side padding go together, leaving the list
  // item and the caller's style.
  const isFrameless = useContext(FramelessCards);
  return (
    <View style={[!isFrameless && [styles.card, { borderColor }], style]}>
      <SkeletonListItem hasAvatar />
    </View>
  );
}

/**
 * `hasAvatar` matters only on a large window, since the cards of a small one always carry a
 * circle.
 */
export function SkeletonList({ rows = 8, hasAvatar = true }: { rows?: number; hasAvatar?: boolean }) {
  const { isLarge } = useWindowSize();
  return (
    <View style={[styles.list, !isLarge && [styles.cards, styles.narrow]]}>
      {repeat(rows, (index) =>
        isLarge ? <SkeletonListItem key={index} hasAvatar={hasAvatar} /> : <CardSkeleton key={index} />,
      )}
    </View>
  );
}

export function SkeletonPatientList({ rows = 8 }: { rows?: number }) {
  const { isLarge } = useWindowSize();
  // The fixed bars of the table alone take 630, before any gaps, so a small window gets cards
  // instead.
  if (!isLarge) return <SkeletonList rows={rows} />;
  return (
    <View style={styles.list}>
      <View style={styles.patientHeader}>
        <Skeleton width={130} height={11} />
        <Column>
          <Skeleton width="60%" height={11} />
        </Column>
        <Skeleton width={100} height={11} />
        <Skeleton width={120} height={11} />
        <Column>
          <Skeleton width="50%" height={11} />
        </Column>
        <Skeleton width={240} height={11} />
        <Skeleton width={40} height={11} />
      </View>
      {repeat(rows, (index) => (
        <SkeletonPatientRow key={index} />
      ))}
    </View>
  );
}

/**
 * On a small window `narrow` comes after `page` in the style list, so its side padding replaces
 * that of the page.
 */
export function SkeletonDetail() {
  const { isLarge } = useWindowSize();
  return (
    // Begins at the top in a row as well, like the page that it stands for.
    <View style={[styles.column, styles.page, !isLarge && styles.narrow]}>
      <View style={styles.detail}>
        <View style={styles.row}>
          <Circle size={56} />
          <Column gap={8}>
            <Skeleton width="50%" height={18} />
            <Skeleton width="35%" height={13} />
          </Column>
        </View>
        {repeat(3, (index) => (
          <View key={index} style={styles.block}>
            <Skeleton width="30%" height={14} />
            <Skeleton height={11} />
            <Skeleton width="80%" height={11} />
            <Skeleton width="60%" height={11} />
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * A small window leaves out the call-out and gives the big bar a fifth of the window's height: 800
 * tall makes 160. A large window fixes it at 250.
 */
export function SkeletonDashboard() {
  const { isLarge, height } = useWindowSize();
  // False on a small window, where the pairs stack: `flex: 1` would then split height instead of
  // width.
  const share = isLarge && styles.share;
  const pair = [styles.pair, isLarge && styles.sideBySide];

  return (
    <View style={[styles.column, styles.dashboard, !isLarge && [styles.narrow, styles.narrowTop]]}>
      <Skeleton width={220} height={isLarge ? 30 : 24} />
      <View style={pair}>
        {isLarge && (
          <View style={[styles.callOut, share]}>
            <Skeleton width="60%" height={16} />
            <Skeleton width="45%" height={12} />
            <Skeleton width={300} height={44} borderRadius={8} />
          </View>
        )}
        <Skeleton height={isLarge ? 250 : height / 5} borderRadius={isLarge ? 20 : 12} style={share} />
      </View>
      {repeat(2, (index) => (
        <View key={index} style={pair}>
          <SkeletonSection style={share} />
          <SkeletonSection style={share} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1 },
  row: { flexDirection: "row", alignItems: "center", gap: space.md },
  listItem: { flexDirection: "row", alignItems: "center", paddingVertical: space.md, gap: space.md },
  patientRow: { flexDirection: "row", alignItems: "center", paddingVertical: space.md, gap: space.lg },
  patientHeader: {
    flexDirection: "row",
    alignItems: "center",
    paddingVertical: space.md,
    gap: space.lg,
    opacity: 0.5,
  },
  sectionTitle: { height: 44, marginBottom: space.md, justifyContent: "center" },
  sectionCard: {
    borderWidth: 0.5,
    borderRadius: 12,
    padding: space.md,
    marginBottom: space.md,
    gap: space.md,
  },
  card: { borderWidth: 0.5, borderRadius: 12, paddingHorizontal: space.md },
  list: { flex: 1, paddingHorizontal: space.xl, paddingTop: space.md, overflow: "hidden" },
  cards: { gap: space.md },
  /** The margins of a page on a small window. */
  narrow: { paddingHorizontal: space.md },
  narrowTop: { paddingTop: space.md },
  page: { paddingHorizontal: space.xl },
  detail: { ...detailWidth, paddingVertical: space.md, gap: space.xl },
  block: { gap: space.md },
  dashboard: { paddingTop: space.xs, paddingHorizontal: space.xl, gap: space.lg },
  pair: { gap: space.lg },
  callOut: { gap: space.md, alignItems: "center", justifyContent: "center" },
  sideBySide: { flexDirection: "row" },
  share: { flex: 1 },
});
