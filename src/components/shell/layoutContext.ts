import type { Communication } from "fhir/r4";
import { createContext, useContext } from "react";
import type { IconName } from "#/icons/Icon";

export interface FeatureLink {
  href: string;
  icon: IconName;
  /** Already translated. */
  label: string;
  /** `href` opens outside the application. */
  external?: boolean;
  /** Links below this one: from what is added to `href` to label and icon. */
  features?: Readonly<Record<string, readonly [label: string, icon: IconName]>>;
}

/** The links of a portal by feature key, in their order. */
export type FeatureLinks = Readonly<Record<string, FeatureLink | undefined>>;

/** What the layout of a portal tells the shell. */
export interface HostLayout {
  /** Without its query. */
  pathname: string;
  features: FeatureLinks;
  navigate: (href: string) => void;
  back: () => void;
  checkActive: (href: string, exact?: boolean) => boolean;
  checkHome: () => boolean;
  onDependentAdd?: () => void;
  onDependentUnlock?: (patientId: string) => void;
  onNotification?: (notification: Communication) => void;
}

export interface ShellState {
  /** Kept over restarts. */
  isSidebarOpen: boolean;
  setIsSidebarOpen: (isOpen: boolean | ((wasOpen: boolean) => boolean)) => void;
  isMenuOpen: boolean;
  setIsMenuOpen: (isOpen: boolean) => void;
  isScreenLarge: boolean;
  /** The pages are closed behind the user's PIN, and so is what the shell itself shows of them. */
  isLocked: boolean;
  setIsLocked: (isLocked: boolean) => void;
}

export type AppLayoutState = HostLayout & ShellState;

const withoutShell = (...asked: unknown[]) => console.info("There is no shell to ask.", ...asked);

export const AppLayoutContext = createContext<AppLayoutState>({
  pathname: "",
  features: {},
  navigate: withoutShell,
  back: withoutShell,
  checkActive: () => false,
  checkHome: () => false,
  isSidebarOpen: false,
  setIsSidebarOpen: withoutShell,
  isMenuOpen: false,
  setIsMenuOpen: withoutShell,
  isScreenLarge: false,
  isLocked: false,
  setIsLocked: () => undefined,
});

export const useAppLayout = () => useContext(AppLayoutContext);
