/*
 * Shows records as a column of cards that can be searched, filtered, sorted and opened. The
 * records pass through `useShownRows`, which gives the rows to draw and the props that tie the
 * search and sort controls to them. Pressing a card either hands the record to the caller or opens
 * it in a dialog. An empty `data` and an empty result of a search are kept apart and lead to
 * different placeholders.
 */
import { type ComponentType, useState } from "react";
import { useTranslation } from "react-i18next";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { Button } from "#/components/foundation/Button";
import { Placeholder, type PlaceholderProps } from "#/components/foundation/Placeholder";
import { RecordBoundary } from "#/components/foundation/RecordBoundary";
import { SearchBar } from "#/components/foundation/SearchBar";
import { space } from "#/components/foundation/spacing";
import { Modal } from "#/components/overlays/Modal";
import { FilterButton, type FilterButtonProps } from "#/components/pickers/FilterButton";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import type { ListFilterOption, ListMoreFilter, ListSortOption } from "./filterRecords";
import { ListFilter } from "./ListFilter";
import type { Searchable } from "./matchesSearch";
import { NothingFound } from "./NothingFound";
import { RowList, useOwnScroll } from "./RowList";
import { useShownRows } from "./useShownRows";

type ListProps<Item> = Searchable<Item> & {
  /** Root of the cards' ids. */
  id?: string;
  data: readonly Item[];
  CardComponent: ComponentType<ResourceCardProps<Item>>;
  /** Shows a pressed record in a dialog. */
  DetailComponent?: ComponentType<{ item: Item; index: number }>;
  /** Takes a pressed record in place of the dialog. */
  onDetail?: (item: Item) => void;
  /**
   * Without it there is no add button, neither in the toolbar nor on its own.
   */
  onAdd?: () => void;
  filters?: readonly ListFilterOption<Item>[];
  more?: readonly ListMoreFilter<Item>[];
  sortOptions?: readonly ListSortOption<Item>[];
  /** A row of choices above the cards on a large window. */
  filterButton?: FilterButtonProps;
  /** Stands in for the cards where filters are offered but there are no records. */
  placeholder?: PlaceholderProps;
  /**
   * Decides, through `useOwnScroll`, whether the list fills a fixed space or grows with its cards.
   */
  scrollEnabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A column of cards with a search, filters and a detail dialog. */
export function List<Item extends object>({
  id = "ui-list",
  data,
  CardComponent,
  DetailComponent,
  onDetail,
  onAdd,
  filters = [],
  more = [],
  sortOptions = [],
  searchedTexts,
  filterButton,
  searchable = true,
  placeholder,
  scrollEnabled,
  style,
}: ListProps<Item>) {
  const { t } = useTranslation();
  const { isLarge } = useWindowSize();
  const { rows, searchProps, sortProps } = useShownRows({
    data,
    filters,
    more,
    sortOptions,
    searchable,
    searchedTexts,
  });
  // Holds the record as it was when pressed. The current version is looked up in `data` at each
  // render, and this one is the fallback if it is no longer there. It isn't cleared when the
  // dialog closes, as `isDetailShown` alone governs that.
  const [opened, setOpened] = useState<{ item: Item; index: number }>();
  const [isDetailShown, setIsDetailShown] = useState(false);
  // What was stored from within the dialog is shown in it.
  const detail = opened && (data.find((item) => isSame(item, opened.item)) ?? opened.item);
  const filling = useOwnScroll(scrollEnabled) ? styles.scrolling : styles.growing;

  // The bare placeholder takes the place of the whole list only if there is no search text and no
  // filter. Otherwise the controls must stay, or a user whose search left `data` empty would have
  // no field to clear it in.
  if (data.length === 0 && !searchProps.search && filters.length + more.length === 0) {
    return (
      <Placeholder
        id="ui-list-placeholder"
        size="lg"
        icons={["folder-favorite"]}
        text="no_data"
        onAdd={onAdd}
        style={[styles.growing, style]}
      />
    );
  }

  // `onDetail` wins over the dialog. The index is the card's place among the shown rows at that
  // moment and isn't updated if they are reordered while the dialog is open.
  function open(item: Item, index: number) {
    if (onDetail) return onDetail(item);
    setOpened({ item, index });
    setIsDetailShown(true);
  }

  // Made once for two places that exclude each other: the toolbar on a large window, or a line of
  // its own.
  const addButton = onAdd && (
    <Button id="ui-list-add" icon="add-circle" color="secondary" title={t("ui.list.add")} onPress={onAdd} />
  );
  // `filterButton` doesn't count, since it is drawn only on a large window and these controls only
  // on smaller ones.
  const hasControls = searchable || filters.length + more.length + sortOptions.length > 0;

  // The choice below `Modal` depends on `data`, not on `rows`: records that are all filtered out
  // give `NothingFound`, while no records at all give the caller's placeholder, if there is one.
  return (
    <View style={[styles.body, filling, style]}>
      {!isLarge && hasControls && (
        <ListFilter {...searchProps} {...sortProps} searchable={searchable} filters={filters} more={more} />
      )}
      {isLarge && (searchable || filterButton || onAdd) ? (
        <View style={styles.toolbar}>
          {filterButton && <FilterButton id="ui-list--filterbutton" {...filterButton} />}
          <View style={styles.right}>
            {searchable && (
              <SearchBar
                id="search"
                value={searchProps.search}
                onChange={searchProps.setSearch}
                loading={searchProps.loading}
                style={styles.search}
              />
            )}
            {addButton}
          </View>
        </View>
      ) : (
        addButton
      )}
      {DetailComponent && (
        <Modal
          show={isDetailShown}
          setShow={setIsDetailShown}
          title={t("ui.list.detail")}
          size="lg"
          fullScreen
        >
          {opened && detail && (
            <RecordBoundary record={detail}>
              <DetailComponent item={detail} index={opened.index} />
            </RecordBoundary>
          )}
        </Modal>
      )}
      {data.length > 0 ? (
        <RowList
          role="list"
          scrollEnabled={scrollEnabled}
          ifEmpty={<NothingFound />}
          style={filling}
          rows={rows}
          renderRow={(item, index) => (
            <View role="listitem">
              <CardComponent
                item={item}
                index={index}
                id={`${id}-${index}`}
                onPress={() => open(item, index)}
                style={{ marginTop: index ? 10 : 0 }}
              />
            </View>
          )}
        />
      ) : (
        placeholder && (
          <Placeholder id="ui-list--placeholder" size="lg" {...placeholder} style={styles.growing} />
        )
      )}
    </View>
  );
}

/**
 * Ids are compared together with the resource type, as a patient and an organization may share
 * one. Records without an id match only as the same object; otherwise two missing ids would count
 * as equal and the wrong record would open.
 */
const isSame = (a: { id?: string; resourceType?: string }, b: typeof a) =>
  a === b || (a.id !== undefined && a.id === b.id && a.resourceType === b.resourceType);

/**
 * `minHeight: 0` lets the list become smaller than its content, which it must for the cards to
 * scroll inside it.
 */
const styles = StyleSheet.create({
  body: { gap: space.md },
  scrolling: { flex: 1, minHeight: 0 },
  growing: { flexGrow: 1 },
  toolbar: { flexDirection: "row", alignItems: "center", gap: space.md },
  right: { marginLeft: "auto", flexDirection: "row", alignItems: "center", gap: space.md },
  search: { width: 280 },
});
