import { Navigator, Slot, usePathname } from "expo-router";
import { createContext, type PropsWithChildren, type ReactNode, useContext } from "react";
import { StyleSheet, View } from "react-native";
import { AppErrorBoundary } from "#/components/foundation/AppErrorBoundary";
import { KeptPage } from "#/core/hooks/useKeptEntries";

const ArePagesOpen = createContext(true);

interface PageGateProps {
  isOpen: boolean;
  /** Shown in place of the page while the gate is closed. */
  instead?: ReactNode;
}

/** Draws the page of the `Pages` inside it only while it is open. */
export function PageGate({ isOpen, instead, children }: PropsWithChildren<PageGateProps>) {
  const isOpenAround = useContext(ArePagesOpen);
  return (
    <>
      <View style={isOpen ? styles.open : styles.closed}>
        <ArePagesOpen value={isOpenAround && isOpen}>{children}</ArePagesOpen>
      </View>
      {!isOpen && instead}
    </>
  );
}

interface PagesProps {
  /** The routes of this layout that have a layout of their own. */
  layouts?: readonly string[];
}

/**
 * Where a layout of the signed-in area draws its page. Behind a closed gate the layouts themselves stay: the
 * router forgets the address inside one that isn't drawn.
 */
export const Pages = ({ layouts = [] }: PagesProps) => (
  <Navigator>
    <CurrentPage layouts={layouts} />
  </Navigator>
);

function CurrentPage({ layouts }: Required<PagesProps>) {
  const isOpen = useContext(ArePagesOpen);
  const { state } = Navigator.useContext();
  const route = state.routes[state.index];
  const record = recordOf(route);
  // The address would still be the last page's while this one is first drawn.
  const page = [useContext(KeptPage), route.name, record].join("/");
  if (!isOpen && !layouts.includes(route.name)) return null;
  return (
    <KeptPage value={page}>
      <FailsafePage key={record} />
    </KeptPage>
  );
}

/** What a page shows or has typed in it belongs to the record that its address names, never to the next one. */
function recordOf({ name, params = {} }: { name: string; params?: object }) {
  const ids = Array.from(name.matchAll(/\[(\w+)\]/g), ([, id]) => (params as Record<string, unknown>)[id]);
  return ids.join("/");
}

/**
 * The page of the layout that draws it. One that fails leaves everything around it standing: drawn anew, the
 * layouts would have forgotten the address.
 */
export function FailsafePage() {
  const pathname = usePathname();
  return (
    <AppErrorBoundary resetKey={pathname}>
      <Slot />
    </AppErrorBoundary>
  );
}

const styles = StyleSheet.create({ open: { display: "contents" }, closed: { display: "none" } });
