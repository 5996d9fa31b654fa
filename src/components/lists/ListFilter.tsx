import { useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { SearchBar } from "#/components/foundation/SearchBar";
import { space } from "#/components/foundation/spacing";
import { useAppSearch } from "#/components/shell/useAppSearch";
import type { ListFilterOption, ListMoreFilter } from "./filterRecords";
import { ListFilterPanel } from "./ListFilterPanel";
import type { SortSettings } from "./useListSort";

export interface ListFilterProps extends SortSettings<never> {
  searchable?: boolean;
  search?: string;
  /** Without it the field shows and sets the search that the page shares with the header. */
  setSearch?: (search: string) => void;
  /** The list has yet to follow the search. */
  loading?: boolean;
  filters?: readonly ListFilterOption<never>[];
  more?: readonly ListMoreFilter<never>[];
  /** The panel is as wide as the list that it lies over. */
  forMasterDetail?: boolean;
  wide?: boolean;
}

/** Whether there is anything to open beside the search field. */
export const hasFilterPanel = ({ filters, more, sortOptions }: ListFilterProps) =>
  [filters, more, sortOptions].some((choices) => choices?.length);

/** The search field of a list and the way to its sort choices and filters. */
export function ListFilter({
  searchable = true,
  search,
  setSearch,
  loading,
  filters = [],
  more = [],
  forMasterDetail = false,
  wide = false,
  ...sort
}: ListFilterProps) {
  const shared = useAppSearch();
  const bar = useRef<View>(null);
  const [isOpen, setIsOpen] = useState(false);
  const hasPanel = hasFilterPanel({ filters, more, ...sort });
  if (!searchable && !hasPanel) return null;

  return (
    <View ref={bar} collapsable={false} style={styles.bar}>
      {searchable && (
        <SearchBar
          id="ui-listfilter-searchbar"
          value={(setSearch ? search : shared.search) ?? ""}
          onChange={setSearch ?? shared.setSearch}
          loading={loading}
          style={styles.search}
        />
      )}
      {hasPanel && (
        <>
          <Button
            id="ui-listfilter-filterbtn"
            type="outline"
            color="secondary"
            icon="setting-2"
            aria-expanded={isOpen}
            onPress={() => setIsOpen(true)}
            buttonStyle={styles.button}
          />
          <ListFilterPanel
            {...sort}
            show={isOpen}
            onClose={() => setIsOpen(false)}
            anchor={bar}
            placement={forMasterDetail ? "whole" : wide ? "wide" : "narrow"}
            filters={filters}
            more={more}
          />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: "row", alignItems: "center", justifyContent: "flex-end", gap: space.md },
  /** Also where the bar is as wide as its content. */
  search: { flexGrow: 1, flexShrink: 1, width: 280, minWidth: 0 },
  button: { minWidth: 44, minHeight: 44 },
});
