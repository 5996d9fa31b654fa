import { useClient } from "#/core/ClientProvider";
import { useAppLayout } from "./layoutContext";
import { RAIL_WIDTH, SIDEBAR_WIDTH } from "./sidebarWidths";

/** What the sidebar takes of the window's width, beside which everything else stands. */
export function useSidebarInset(): number {
  const { isAuthenticated } = useClient();
  const { isSidebarOpen, isScreenLarge } = useAppLayout();
  if (!isAuthenticated || !isScreenLarge) return 0;
  return isSidebarOpen ? SIDEBAR_WIDTH : RAIL_WIDTH;
}
