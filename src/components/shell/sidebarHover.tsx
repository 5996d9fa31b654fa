/*
 * Shares one hover flag through a context: the provider holds it in state, and a change redraws
 * the hook's callers, not the unchanged children.
 */
import { createContext, type PropsWithChildren, useContext, useState } from "react";

interface SidebarHover {
  isHoveringSidebar: boolean;
  setIsHoveringSidebar: (isHovering: boolean) => void;
}

/**
 * Outside a provider the flag stays false and setting it only logs.
 */
const SidebarHoverContext = createContext<SidebarHover>({
  isHoveringSidebar: false,
  setIsHoveringSidebar: () => console.info("There is no sidebar."),
});

/** Apart from the layout, so that a passing pointer redraws the sidebar alone. */
export function SidebarHoverProvider({ children }: PropsWithChildren) {
  const [isHoveringSidebar, setIsHoveringSidebar] = useState(false);
  return (
    <SidebarHoverContext value={{ isHoveringSidebar, setIsHoveringSidebar }}>{children}</SidebarHoverContext>
  );
}

export const useSidebarHover = () => useContext(SidebarHoverContext);
