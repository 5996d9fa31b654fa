import { type ReactElement, useContext, useEffect, useRef, useState } from "react";
import { FlatList, type FlatListProps, View } from "react-native";
import { elementId } from "#/components/foundation/elementId";
import { RecordBoundary } from "#/components/foundation/RecordBoundary";
import { UnboundedScrollContext } from "#/components/foundation/UnboundedScrollContext";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { recordKey } from "./recordIdentity";

export type RowListProps<Row> = Omit<
  FlatListProps<Row>,
  "data" | "renderItem" | "keyExtractor" | "id" | "ListFooterComponent" | "ListEmptyComponent"
> & {
  id?: string;
  rows: readonly Row[];
  renderRow: (row: Row, index: number) => ReactElement;
  /** By default a record is known by its type and id, and any other row by its position. */
  keyOf?: (row: Row, index: number) => string;
  footer?: ReactElement | false;
  ifEmpty?: ReactElement;
};

const byRecord = (row: unknown, index: number) => recordKey(row) ?? String(index);

/** What a card holds, such as an open question, mustn't go over to the record that newer data bring to its place. */
function keysOf<Row>(rows: readonly Row[], keyOf: (row: Row, index: number) => string = byRecord) {
  const keys = new Set<string>();
  rows.forEach((row, index) => {
    const key = keyOf(row, index);
    keys.add(keys.has(key) ? `${key} ${index}` : key);
  });
  return [...keys];
}

/** Whether a list scrolls by itself: never where its surroundings do. */
export const useOwnScroll = (scrollEnabled = true) => !useContext(UnboundedScrollContext) && scrollEnabled;

/** Draws the rows of a list, of a long one only those near the window. */
export function RowList<Row>({ scrollEnabled, ...list }: RowListProps<Row>) {
  return useOwnScroll(scrollEnabled) ? <ScrollingRows {...list} /> : <FlatRows {...list} />;
}

/** How many windows' height of rows is there: the one in sight and two on either side. */
const WINDOWS = 5;

function ScrollingRows<Row>({ id, rows, renderRow, keyOf, footer, ifEmpty, ...list }: RowListProps<Row>) {
  const keys = keysOf(rows, keyOf);
  return (
    <FlatList
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      windowSize={WINDOWS}
      {...elementId(id)}
      {...list}
      data={rows}
      keyExtractor={(_row, index) => keys[index]}
      renderItem={({ item, index }) => (
        <RecordBoundary record={item}>{renderRow(item, index)}</RecordBoundary>
      )}
      ListFooterComponent={footer || undefined}
      ListEmptyComponent={ifEmpty}
    />
  );
}

const STEP = 40;
const LOOK_INTERVAL = 250;

/** A list that lies in a page can't see it scroll, so it looks now and then whether its end comes near. */
function FlatRows<Row>({
  id,
  rows,
  renderRow,
  keyOf,
  footer,
  ifEmpty,
  style,
  contentContainerStyle,
  role,
}: RowListProps<Row>) {
  const { height: windowHeight } = useWindowSize();
  const [count, setCount] = useState(STEP);
  const end = useRef<View>(null);
  const keys = keysOf(rows, keyOf);
  const hasMore = count < rows.length;

  useEffect(() => {
    if (!hasMore) return;
    const timer = setInterval(() => {
      end.current?.measureInWindow((_left, top, width) => {
        const isHidden = width === 0;
        if (!isHidden && top < 2 * windowHeight) setCount((shown) => shown + STEP);
      });
    }, LOOK_INTERVAL);
    return () => clearInterval(timer);
  }, [hasMore, windowHeight]);

  return (
    <View {...elementId(id)} role={role} style={[style, contentContainerStyle]}>
      {rows.length === 0 && ifEmpty}
      {rows.slice(0, count).map((row, index) => (
        <View key={keys[index]}>
          <RecordBoundary record={row}>{renderRow(row, index)}</RecordBoundary>
        </View>
      ))}
      {hasMore && <View ref={end} collapsable={false} style={{ height: 1 }} />}
      {footer}
    </View>
  );
}
