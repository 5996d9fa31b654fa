/*
 * Lets the user pick one record from a column that can be searched, filtered and sorted. The given
 * data become the shown rows, while the selection is kept apart in a context, by the record's
 * identity and its place in the data. Pressing a card stores that identity; the next render finds
 * the place again, gets the detail for it and marks the matching card. Places in the data and
 * among the shown rows are two different numbers that must not be mixed.
 */
import type { ComponentType, ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { ScrollView, StyleSheet, View, type ViewProps } from "react-native";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { Button } from "#/components/foundation/Button";
import { Placeholder } from "#/components/foundation/Placeholder";
import { RecordBoundary } from "#/components/foundation/RecordBoundary";
import { space } from "#/components/foundation/spacing";
import { UnboundedScrollContext } from "#/components/foundation/UnboundedScrollContext";
import { useConfig } from "#/core/hooks/useConfig";
import type { ListFilterOption, ListMoreFilter, ListSortOption } from "./filterRecords";
import { ListFilter } from "./ListFilter";
import type { SearchedTexts } from "./matchesSearch";
import { NothingFound } from "./NothingFound";
import { RowList } from "./RowList";
import { recordIdentity } from "./recordIdentity";
import { recordText } from "./recordText";
import { DetailPaneContext, SelectableListProvider, useSelectableList } from "./SelectableListContext";
import { useRecordDetail } from "./useRecordDetail";
import { useShownRows } from "./useShownRows";

export type SelectableListProps<Item> = Omit<ViewProps, "id" | "children"> & {
  id?: string;
  children?: ReactNode;
  data: readonly Item[];
  CardComponent: ComponentType<ResourceCardProps<Item>>;
  /**
   * The index is the place in data, whereas a card gets its place among the shown rows. With data
   * A, B, C shown as C, A, B and C selected, the card gets 0 and the detail 2.
   */
  DetailComponent?: ComponentType<{ item: Item; index: number }>;
  /** Reads the whole of a listed record. */
  onRead?: (item: Item) => unknown;
  onAdd?: () => void;
  filters?: readonly ListFilterOption<Item>[];
  more?: readonly ListMoreFilter<Item>[];
  sortOptions?: readonly ListSortOption<Item>[];
  searchedTexts: SearchedTexts<Item>;
  scrollEnabled?: boolean;
};

/** A column of cards beside the detail of the selected one. */
export function SelectableList<Item extends object>(props: SelectableListProps<Item>) {
  // A component reads context only from providers above it, so the one that calls
  // useSelectableList has to be a separate child. Each list thereby holds a selection of its own.
  return (
    <SelectableListProvider>
      <MasterAndDetail {...props} />
    </SelectableListProvider>
  );
}

function MasterAndDetail<Item extends object>({
  id: _id,
  children: _children,
  data,
  CardComponent,
  DetailComponent,
  onRead,
  onAdd,
  filters,
  more,
  sortOptions,
  searchedTexts,
  scrollEnabled = true,
  style,
  ...rest
}: SelectableListProps<Item>) {
  const { t } = useTranslation();
  const { theme } = useConfig();
  // Looks in data rather than in the shown rows, so a filter that hides the selected record
  // doesn't move the selection.
  const { selectedIndex, identity, select } = useSelectableList(data);
  const { rows, searchProps, sortProps } = useShownRows({
    data,
    filters,
    more,
    sortOptions,
    searchable: true,
    searchedTexts,
  });
  const detail = useRecordDetail(data, selectedIndex, onRead);

  // Tests data, not rows: where only a search or filter leaves nothing, the controls must stay for
  // the user to change it, and the list shows NothingFound. The return stands below the hooks,
  // which React needs called in the same order on every render.
  if (data.length === 0) {
    return (
      <Placeholder
        id="ui-selectablelist-placeholder"
        size="lg"
        icons={["folder-favorite"]}
        text="no_data"
        onAdd={onAdd}
        style={[styles.filling, style]}
      />
    );
  }

  const line = { borderColor: theme.divider };

  // The detail shows only while the selected record is among the rows. As includes compares
  // references, rows must hold the very objects of data. The pane scrolls, hence the
  // UnboundedScrollContext, under which a RowList in the detail lays its rows out flat.
  return (
    <View {...rest} style={[styles.frame, line, style]}>
      <View style={[styles.master, line]}>
        <View style={[styles.controls, line]}>
          <ListFilter {...searchProps} {...sortProps} filters={filters} more={more} forMasterDetail />
          {onAdd && (
            <Button
              id="ui-selectablelistadd"
              type="outline"
              color="secondary"
              icon="add-circle"
              title={t("ui.selectable_list.add")}
              onPress={onAdd}
            />
          )}
        </View>
        <RowList
          role="list"
          scrollEnabled={scrollEnabled}
          ifEmpty={<NothingFound />}
          rows={rows}
          renderRow={(item, index) => (
            <View role="listitem">
              <CardComponent
                item={item}
                index={index}
                id={`${recordText(item)}-${index}`}
                selected={recordIdentity(item) === identity}
                onPress={() => select(item)}
                style={[styles.card, index > 0 && styles.following]}
              />
            </View>
          )}
        />
      </View>
      <ScrollView
        // Neither what was typed into the detail of one record nor its scroll position belongs to the next.
        key={identity}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={styles.detail}
        contentContainerStyle={styles.detailContent}
      >
        {DetailComponent && detail && rows.includes(data[selectedIndex]) && (
          <DetailPaneContext value={true}>
            <UnboundedScrollContext value={true}>
              <RecordBoundary record={detail}>
                <DetailComponent item={detail} index={selectedIndex} />
              </RecordBoundary>
            </UnboundedScrollContext>
          </DetailPaneContext>
        )}
      </ScrollView>
    </View>
  );
}

/**
 * Cards give up their own margins, corners and borders to lie flush in the column; following draws
 * the line between them, from the second card on.
 */
const styles = StyleSheet.create({
  filling: { flexGrow: 1 },
  frame: {
    flex: 1,
    minHeight: 0,
    flexDirection: "row",
    borderWidth: 0.5,
    borderRadius: 8,
    overflow: "hidden",
  },
  master: { width: 400, borderRightWidth: 0.5 },
  controls: { padding: space.md, gap: space.md, borderBottomWidth: 0.5 },
  card: { marginTop: 0, marginBottom: 0, borderRadius: 0, borderWidth: 0 },
  following: { borderTopWidth: 0.5 },
  detail: { flex: 1 },
  detailContent: { padding: space.md },
});
