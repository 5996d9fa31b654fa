import { type ComponentType, useDeferredValue, useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View, type ViewProps } from "react-native";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { Placeholder } from "#/components/foundation/Placeholder";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { textOnTint } from "#/components/foundation/textColor";
import { tint } from "#/components/foundation/tint";
import { useAppSearch } from "#/components/shell/useAppSearch";
import { useConfig } from "#/core/hooks/useConfig";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import type { ListFilterOption, ListMoreFilter, ListSortOption } from "./filterRecords";
import { ListPaging, ROWS_PER_PAGE } from "./ListPaging";
import { ListTopBar } from "./ListTopBar";
import type { Searchable } from "./matchesSearch";
import { NothingFound } from "./NothingFound";
import { RecordTable } from "./RecordTable";
import { RowList, useOwnScroll } from "./RowList";
import type { TableProps } from "./Table";
import type { TableFields } from "./TableField";
import { useListRows } from "./useListRows";
import { usePages } from "./usePages";
import { type ListQuery, useServerQuery } from "./useServerQuery";
import { useTableRoom } from "./useTableRoom";
import { isWideLayout } from "./wideLayout";

type ListWrapperProps<Item> = ListBodyProps<Item> & Searchable<Item>;

/**
 * All but the search. `searchable` false takes its field away. The list itself heeds a search of its own, and with
 * true that of the header too, which the page has otherwise applied.
 */
export type ListBodyProps<Item> = Omit<ViewProps, "id"> & {
  /** Root of the ids of the cards and the paging bar. */
  id: string;
  data?: readonly Item[];
  /** Draws a record on a narrow window, */
  CardComponent: ComponentType<ResourceCardProps<Item>>;
  /** and these columns on a wide one, where without any the cards stay, */
  fields: TableFields;
  /** which may show texts and elements made from the record. */
  tableMapFn?: (item: Item) => object;
  tableProps?: Partial<TableProps<object>>;
  /** Table rows open their record as cards do. */
  rowPress?: boolean;
  onDetail?: (item: Item) => void;
  filters?: readonly ListFilterOption<Item>[];
  more?: readonly ListMoreFilter<Item>[];
  sortOptions?: readonly ListSortOption<Item>[];
  /** Searches apart from the header. */
  contextualSearch?: boolean;
  onAdd?: () => void;
  addTitle?: string;
  /** Names the rows after their number. */
  itemLabel?: string;
  pageSize?: number;
  scrollEnabled?: boolean;
  /** The server searches and filters; `data` is its latest answer. */
  serverMode?: boolean;
  onQuery?: (query: ListQuery) => void;
  /** How many records match on the server. */
  total?: number;
  /** The server has more matches than it gave. */
  overflow?: boolean;
  loading?: boolean;
};

/** The body of a list screen: one set of rows, as a table on a wide window and as cards on a narrow one. */
export function ListWrapper<Item extends object>({
  id,
  data = NO_RECORDS as Item[],
  CardComponent,
  fields,
  tableMapFn,
  tableProps,
  rowPress = false,
  onDetail,
  filters = [],
  more = [],
  sortOptions,
  searchedTexts,
  searchable,
  contextualSearch = false,
  onAdd,
  addTitle,
  itemLabel,
  pageSize = 10,
  scrollEnabled = false,
  serverMode = false,
  onQuery,
  total,
  overflow = false,
  loading = false,
  style,
  ...rest
}: ListWrapperProps<Item>) {
  const { t } = useTranslation();
  const config = useConfig();
  const { width } = useWindowSize();
  const sharedSearch = useAppSearch();
  const [ownSearch, setOwnSearch] = useState<string>();
  const { search, setSearch } = contextualSearch
    ? { search: ownSearch, setSearch: setOwnSearch }
    : sharedSearch;
  const [rowsPerPage, setRowsPerPage] = useState(pageSize);
  const isAsking = useServerQuery({ search, filters, more, onQuery: serverMode ? onQuery : undefined });

  // The field shows a key at once, the rows follow when there is time.
  const followedSearch = useDeferredValue(search);
  const { rows: found, sortProps } = useListRows({
    data: serverMode ? (NO_RECORDS as Item[]) : data,
    filters,
    more,
    sortOptions,
    search: followedSearch,
    searchable: searchable ?? contextualSearch,
    searchedTexts,
  });
  const rows = serverMode ? data : found;
  const { shown, isPaged, page, pageCount, setPage } = usePages(rows, serverMode ? pageSize : rowsPerPage);

  const { hasRoom, onLayout } = useTableRoom(fields);
  const filling = useOwnScroll(scrollEnabled) ? styles.scrolling : undefined;

  if (rows.length === 0 && !search && filters.length + more.length === 0) {
    return (
      <Placeholder
        id="ui-listwrapper-placeholder"
        size="lg"
        icons={["folder-favorite"]}
        text="no_data"
        onAdd={onAdd}
        addTitle={addTitle}
        style={[styles.filling, style]}
      />
    );
  }

  const isWaiting = isAsking || (serverMode && loading);
  return (
    <View onLayout={onLayout} {...rest} style={[filling, style]}>
      <ListTopBar
        {...(!serverMode && sortProps)}
        searchable={searchable}
        search={search}
        setSearch={setSearch}
        loading={isWaiting}
        filters={filters}
        more={more}
        total={serverMode && total !== undefined ? total : rows.length}
        itemLabel={itemLabel}
        onAdd={onAdd}
        addTitle={addTitle}
      />
      {serverMode && overflow && (
        <View style={[styles.overflow, { backgroundColor: tint(config.getColor("warning"), "20", "2") }]}>
          <Typography style={{ color: textOnTint(config, "warning") }}>{t("refine_search")}</Typography>
        </View>
      )}
      {rows.length === 0 && !isWaiting && <NothingFound />}
      {rows.length === 0 ? null : isWideLayout(width) && fields.length > 0 && hasRoom ? (
        <RecordTable
          records={shown}
          project={tableMapFn}
          onDetail={rowPress ? onDetail : undefined}
          {...tableProps}
          fields={fields}
          scrollEnabled={scrollEnabled}
          style={[styles.table, tableProps?.style]}
        />
      ) : (
        <RowList
          role="list"
          scrollEnabled={scrollEnabled}
          rows={shown}
          renderRow={(item, index) => (
            <View role="listitem">
              <CardComponent
                item={item}
                index={index}
                id={`${id}-${index}`}
                onPress={onDetail && (() => onDetail(item))}
                style={index === 0 && styles.firstCard}
              />
            </View>
          )}
        />
      )}
      {isPaged && (
        <ListPaging
          id={id}
          page={page}
          pageCount={pageCount}
          onPage={setPage}
          rowsPerPage={rowsPerPage}
          onRowsPerPage={!serverMode && rows.length > ROWS_PER_PAGE[0] ? setRowsPerPage : undefined}
        />
      )}
    </View>
  );
}

const NO_RECORDS: object[] = [];

const styles = StyleSheet.create({
  filling: { flexGrow: 1 },
  scrolling: { flex: 1, minHeight: 0 },
  overflow: {
    borderRadius: 8,
    paddingVertical: space.md,
    paddingHorizontal: space.md,
    marginBottom: space.md,
  },
  // Above the paging bar, over which a short table's menus hang.
  table: { marginTop: space.md, zIndex: 1 },
  firstCard: { marginTop: 0 },
});
