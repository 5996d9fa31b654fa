import { useState } from "react";
import type { LayoutChangeEvent } from "react-native";
import type { TableFields } from "./TableField";
import { tableWidth } from "./tableWidth";

/** Whether a table's columns can be read in the list's place, which may be a part of a wide window alone. */
export function useTableRoom(fields: TableFields) {
  const [room, setRoom] = useState(Number.POSITIVE_INFINITY);
  return {
    hasRoom: room >= tableWidth(fields),
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => setRoom(nativeEvent.layout.width),
  };
}
