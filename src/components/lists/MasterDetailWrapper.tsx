import { useContext } from "react";
import { StyleSheet, View } from "react-native";
import type { PlaceholderProps } from "#/components/foundation/Placeholder";
import { HeldLayoutContext, useHeldLayout } from "#/components/overlays/heldLayout";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { List } from "./List";
import { SelectableList, type SelectableListProps } from "./SelectableList";
import { DetailPaneContext } from "./SelectableListContext";
import { splitsMasterDetail } from "./wideLayout";

type MasterDetailWrapperProps<Item> = Omit<SelectableListProps<Item>, "children"> & {
  /** Takes a pressed record where there is no room for its detail. */
  onDetail?: (item: Item) => void;
  /** Decides in place of the window's width whether the detail stands beside the list. */
  split?: boolean;
  /** Of the list that stands alone. */
  placeholder?: PlaceholderProps;
};

/** A list with its detail beside it or, on a narrow window, in a dialog. */
export function MasterDetailWrapper<Item extends object>({
  id: _id,
  CardComponent,
  DetailComponent,
  data,
  filters,
  more,
  sortOptions,
  searchedTexts,
  placeholder = { icons: ["folder-favorite"], text: "no_data" },
  onAdd,
  onDetail,
  onRead,
  scrollEnabled = true,
  split,
  style,
  ...rest
}: MasterDetailWrapperProps<Item>) {
  const { width } = useWindowSize();
  const isInDetail = useContext(DetailPaneContext);
  const { layout: isSplit, hold } = useHeldLayout(splitsMasterDetail(width, split) && !isInDetail);
  const list = {
    CardComponent,
    DetailComponent,
    data,
    filters,
    more,
    sortOptions,
    searchedTexts,
    onAdd,
    scrollEnabled,
  };

  return (
    <View {...rest} style={[styles.filling, style]}>
      <HeldLayoutContext value={hold}>
        {isSplit ? (
          <SelectableList {...list} id="ui-masterdetailwrapper-selectablelist" onRead={onRead} />
        ) : (
          <List {...list} id="ui-masterdetailwrapper-list" onDetail={onDetail} placeholder={placeholder} />
        )}
      </HeldLayoutContext>
    </View>
  );
}

const styles = StyleSheet.create({ filling: { flex: 1 } });
