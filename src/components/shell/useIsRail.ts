import { useAppLayout } from "./layoutContext";
import { useSidebarHover } from "./sidebarHover";

/** Whether the sidebar shows its icons alone. */
export function useIsRail(): boolean {
  const { isSidebarOpen, isScreenLarge } = useAppLayout();
  const { isHoveringSidebar } = useSidebarHover();
  return isScreenLarge && !isSidebarOpen && !isHoveringSidebar;
}
