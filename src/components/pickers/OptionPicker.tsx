import { type ReactNode, type RefObject, useLayoutEffect, useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useInputStyles } from "#/components/foundation/inputStyles";
import { Placeholder } from "#/components/foundation/Placeholder";
import { SearchBar } from "#/components/foundation/SearchBar";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { AnchoredPanel } from "#/components/overlays/AnchoredPanel";
import { BottomSheet } from "#/components/overlays/BottomSheet";
import { DROPDOWN_SEARCH_ROW_HEIGHT } from "#/components/overlays/dropdownPlacement";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { pickerSearchRank } from "#/fhir/catalogueLookup";
import { bestFirst, type OptionRow, withHeadings } from "./groupedOptions";
import { KeyCatcher } from "./KeyCatcher";
import { focusList, moveToOption, searchEntryProps } from "./listboxProps";
import { type OptionContent, OptionList } from "./OptionList";
import type { Picker } from "./usePicker";

export interface OptionPickerProps<Item> {
  picker: Picker;
  /** The view beside which a drop-down opens. */
  anchor: RefObject<View | null>;
  /** Every offered option in display order; asked for only while the list is open. */
  listOptions: () => OptionRow<Item>[];
  matches: (search: string, row: OptionRow<Item>) => boolean;
  chosen: readonly string[];
  onChoose: (code: string) => void;
  /** Draws a row's content in place of its label. */
  renderContent?: (content: OptionContent<Item>) => ReactNode;
  labelSize?: "md" | "lg";
  title?: string;
  /** Opens beside the field on a small window too. */
  dropdown?: boolean;
  side?: "left" | "right";
  /** Of the drop-down, where the window has room for it. */
  preferredHeight: (windowHeight: number) => number;
  /** Of the drop-down; it is never narrower than its field. */
  minWidth?: number;
  sheetHeight?: "50%" | "75%";
  searchable?: boolean;
  dropdownSearchId?: string;
  sheetSearchId?: string;
  multiple?: boolean;
  rowGap?: { dropdown: number; sheet: number };
  actions?: ReactNode;
  /** Stands above the options. */
  selection?: ReactNode;
  /** Stands below the options of a sheet. */
  footer?: ReactNode;
}

const NO_GAP = { dropdown: 0, sheet: 0 };

/** The searchable list that a picker opens: beside its field on a large window, else as a bottom sheet. */
export function OptionPicker<Item>({
  picker,
  anchor,
  title,
  dropdown = false,
  side = "left",
  preferredHeight,
  minWidth,
  sheetHeight = "50%",
  dropdownSearchId = "ui-selectwrapper-search",
  rowGap = NO_GAP,
  actions,
  selection,
  footer,
  ...list
}: OptionPickerProps<Item>) {
  const { isLarge, height } = useWindowSize();
  const styles = useInputStyles();
  const { isOpen, close, listId } = picker;
  // Outlives the list, which shows the same options when it is opened again. The next search takes its place.
  const [search, setSearch] = useState("");
  const searching = { search, setSearch, listId };

  if (isLarge || dropdown) {
    return (
      <AnchoredPanel
        show={isOpen}
        onClose={close}
        label={title}
        anchor={anchor}
        side={side}
        preferredHeight={preferredHeight(height)}
        minWidth={minWidth}
      >
        {(panelHeight) => (
          <OptionSearch
            {...list}
            {...searching}
            searchId={dropdownSearchId}
            rowGap={rowGap.dropdown}
            listHeight={panelHeight - DROPDOWN_SEARCH_ROW_HEIGHT}
            arrange={(field) => (
              <>
                {(field || actions) && (
                  <View style={layout.topRow}>
                    {field && <View style={layout.search}>{field}</View>}
                    {actions}
                  </View>
                )}
                {selection}
              </>
            )}
          />
        )}
      </AnchoredPanel>
    );
  }

  return (
    <BottomSheet show={isOpen} onDismiss={close} onBack={close} label={title} style={{ height: sheetHeight }}>
      <OptionSearch
        {...list}
        {...searching}
        searchId={list.sheetSearchId}
        rowGap={rowGap.sheet}
        arrange={(field) => (
          <>
            <View style={layout.titleRow}>
              <Typography role="heading" style={[styles.modalTitle, layout.title]}>
                {title}
              </Typography>
              <View style={layout.actions}>{actions}</View>
            </View>
            {selection}
            {field}
          </>
        )}
      />
      {footer}
    </BottomSheet>
  );
}

type OptionSearchProps<Item> = Pick<
  OptionPickerProps<Item>,
  | "listOptions"
  | "matches"
  | "chosen"
  | "onChoose"
  | "renderContent"
  | "labelSize"
  | "searchable"
  | "multiple"
> & {
  listId: string;
  search: string;
  setSearch: (search: string) => void;
  searchId?: string;
  rowGap: number;
  /** Absent in a sheet, whose list takes the room that is left. */
  listHeight?: number;
  /** Puts the search field between the other things above the options. */
  arrange: (field: ReactNode) => ReactNode;
};

/** Mounted while the list is open, so that a closed picker costs nothing however many options it has. */
function OptionSearch<Item>({
  listId,
  search,
  setSearch,
  listOptions,
  matches,
  chosen,
  onChoose,
  renderContent,
  labelSize,
  searchable = true,
  multiple = false,
  searchId,
  rowGap,
  listHeight,
  arrange,
}: OptionSearchProps<Item>) {
  /** The code that the user has gone to, which stays theirs when options arrive; or a place among the found ones. */
  const [active, setActive] = useState<string | number>(-1);
  // The compiler would sort all options again for each key: for all it knows, the filter below changes them.
  const options = useMemo(listOptions, [listOptions]);
  const rows = withHeadings(search.trim() ? found(options, search, matches) : options);
  const activeIndex = typeof active === "number" ? active : rows.findIndex(({ code }) => code === active);
  const activeId = rows[activeIndex] && `${listId}-${activeIndex}`;

  // Before anybody can see the list: the next key is meant for it.
  useLayoutEffect(() => focusList(listId), [listId]);

  function moveBy(step: number) {
    const to = activeIndex + step;
    if (rows[to]) setActive(rows[moveToOption({ listId, from: activeIndex, to })].code);
  }

  function handleKey(key: string) {
    switch (key) {
      case "ArrowDown":
        moveBy(1);
        return true;
      case "ArrowUp":
        moveBy(-1);
        return true;
      case "Enter":
        if (rows[activeIndex]) onChoose(rows[activeIndex].code);
        return true;
      default:
        return false;
    }
  }

  function changeSearch(text: string) {
    setSearch(text);
    setActive(text.trim() ? 0 : -1);
  }

  return (
    <KeyCatcher onKey={handleKey}>
      {arrange(
        searchable && (
          <SearchBar
            id={searchId}
            inputContainerStyle={layout.entry}
            value={search}
            onChange={changeSearch}
            entryProps={{ selectTextOnFocus: true, ...searchEntryProps({ listId, activeId }) }}
          />
        ),
      )}
      {rows.length === 0 && (
        <Placeholder
          bordered={false}
          aria-live="polite"
          text={options.length > 0 ? "no_result" : "no_data"}
          style={layout.empty}
        />
      )}
      <OptionList
        rows={rows}
        listId={listId}
        activeId={activeId}
        chosen={chosen}
        onChoose={onChoose}
        renderContent={renderContent}
        labelSize={labelSize}
        multiple={multiple}
        rowGap={rowGap}
        maxHeight={listHeight}
      />
    </KeyCatcher>
  );
}

const found = <Item,>(
  options: readonly OptionRow<Item>[],
  search: string,
  matches: OptionPickerProps<Item>["matches"],
) =>
  bestFirst(
    options.filter((row) => matches(search, row)),
    ({ code, label }) => pickerSearchRank(search, code, label),
  );

const layout = StyleSheet.create({
  topRow: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "flex-end",
    gap: space.sm,
  },
  empty: { padding: space.md },
  // A drop-down may be narrower than a field of a form.
  entry: { minWidth: 0 },
  search: { flexGrow: 1, flexShrink: 1, flexBasis: 140 },
  // What doesn't fit beside the title goes below it.
  titleRow: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    columnGap: space.md,
    rowGap: space.sm,
  },
  title: { flexGrow: 1, flexShrink: 1 },
  actions: { flexDirection: "row", alignItems: "center", gap: space.sm },
});
