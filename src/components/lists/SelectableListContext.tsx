import { createContext, type PropsWithChildren, useContext, useEffect, useState } from "react";
import { recordIdentity } from "./recordIdentity";

interface Selected {
  /** Of the record; nothing before there was one. */
  identity?: string;
  /** Where it last stood in the list's data, not among the shown rows. */
  index: number;
}

interface Selection {
  selected: Selected;
  setSelected: (selected: Selected) => void;
}

const Context = createContext<Selection>({
  selected: { index: 0 },
  setSelected: (selected) => console.info("There is no list in which to select", selected),
});

export function SelectableListProvider({ children }: PropsWithChildren) {
  const [selected, setSelected] = useState<Selected>({ index: 0 });
  return <Context value={{ selected, setSelected }}>{children}</Context>;
}

/** The selected record's place in the data. Only where the record is gone, the one in its place is selected. */
export function useSelectableList(data: readonly object[]) {
  const { selected, setSelected } = useContext(Context);
  const place = data.findIndex((record) => recordIdentity(record) === selected.identity);
  const selectedIndex = place < 0 ? selected.index : place;
  const record = data[selectedIndex];
  const identity = record && recordIdentity(record);

  const select = (chosen: object) =>
    setSelected({ identity: recordIdentity(chosen), index: data.indexOf(chosen) });

  // Also the first one, which nobody has pressed, stays selected when newer data put another one before it.
  useEffect(() => {
    if (record && (identity !== selected.identity || selectedIndex !== selected.index)) select(record);
  });

  return { selectedIndex, identity, select };
}

/** True in the detail beside a list, where there is no room for another list with its detail. */
export const DetailPaneContext = createContext(false);
