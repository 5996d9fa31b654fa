/*
 * Gathers the window size, the sidebar setting and the state of menu and lock into one context for
 * everything drawn inside. The sidebar's state lives in the user settings of the store, while menu
 * and lock are local and start as false with each mount.
 */
import { type PropsWithChildren, useEffect, useState } from "react";
import { useClient } from "#/core/ClientProvider";
import { useValue } from "#/core/hooks/useValue";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { general$ } from "#/core/stores";
import { HeaderProvider } from "./HeaderProvider";
import { AppLayoutContext, type HostLayout, type ShellState } from "./layoutContext";
import { SidebarHoverProvider } from "./sidebarHover";

/**
 * Host settings are spread last into the context value, so a member of ShellState given here
 * replaces the provider's own.
 */
export type AppLayoutProps = PropsWithChildren<HostLayout & Partial<ShellState>>;

/** Lets the shell and the page on show see each other. */
export function AppLayoutProvider({ children, ...host }: AppLayoutProps) {
  const { isLarge } = useWindowSize();
  const isSidebarOpen = useValue(general$.userSettings.isSidebarOpen) ?? false;
  const { isAuthenticated } = useClient();
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  const [isLocked, setIsLocked] = useState(false);

  // A menu that one user leaves open isn't for the next.
  useEffect(() => () => setIsMenuOpen(false), [isAuthenticated]);

  return (
    <AppLayoutContext
      value={{
        isSidebarOpen,
        setIsSidebarOpen,
        isMenuOpen,
        setIsMenuOpen,
        isScreenLarge: isLarge,
        isLocked,
        setIsLocked,
        ...host,
      }}
    >
      <SidebarHoverProvider>
        <HeaderProvider>{children}</HeaderProvider>
      </SidebarHoverProvider>
    </AppLayoutContext>
  );
}

/**
 * Takes a value or a function of the old one, like a React state setter. A setting not stored yet
 * counts as closed, so a toggle yields true.
 */
const setIsSidebarOpen: ShellState["setIsSidebarOpen"] = (isOpen) =>
  general$.userSettings.isSidebarOpen.set((wasOpen) =>
    typeof isOpen === "function" ? isOpen(wasOpen ?? false) : isOpen,
  );
