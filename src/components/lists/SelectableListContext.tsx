import { createContext, type PropsWithChildren, useContext, useState } from "react";

interface Selection {
  /** A position in the list's data, not among the shown rows. */
  selectedIndex: number;
  setSelectedIndex: (index: number) => void;
}

const Context = createContext<Selection>({
  selectedIndex: 0,
  setSelectedIndex: (index) => console.info("There is no list in which to select", index),
});

export function SelectableListProvider({ children }: PropsWithChildren) {
  const [selectedIndex, setSelectedIndex] = useState(0);
  return <Context value={{ selectedIndex, setSelectedIndex }}>{children}</Context>;
}

export const useSelectableList = () => useContext(Context);

/** True in the detail beside a list, where there is no room for another list with its detail. */
export const DetailPaneContext = createContext(false);
