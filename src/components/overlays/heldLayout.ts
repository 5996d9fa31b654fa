import { createContext, useState } from "react";

/** Keeps the layout around an open window; gives what ends that. */
export const HeldLayoutContext = createContext<(() => () => void) | undefined>(undefined);

/** The wanted layout, once no window is open in it: a turned device would close that with what is typed there. */
export function useHeldLayout<Layout>(wanted: Layout) {
  const [openWindows, setOpenWindows] = useState(0);
  const [layout, setLayout] = useState(wanted);
  if (openWindows === 0 && layout !== wanted) setLayout(wanted);
  const [hold] = useState(() => () => {
    setOpenWindows((count) => count + 1);
    return () => setOpenWindows((count) => count - 1);
  });
  return { layout, hold };
}
