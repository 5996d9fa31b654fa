/*
 * Draws the bar at the top of the app and decides what stands in it from the window size, the
 * current path and the descriptor that the page has put into the header context. A large window
 * gets breadcrumbs and the home controls on every page. A small one gets either the sidebar button
 * with the home controls, or a back button, a heading and one control that suits the page.
 * Searching on a small window replaces the whole bar and lays a panel over the page. Each change
 * of path ends the search.
 */
import { useEffect, useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import Toast from "react-native-toast-message";
import { space } from "#/components/foundation/spacing";
import { shownToast$ } from "#/components/overlays/shownToast";
import { useConfig } from "#/core/hooks/useConfig";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { useBackRequest } from "#/platform/backRequest";
import { BackButton } from "./BackButton";
import { Breadcrumbs } from "./Breadcrumbs";
import { crumbsOf } from "./crumbsOf";
import { DetailMoreMenu } from "./DetailMoreMenu";
import { HeaderButton } from "./HeaderButton";
import { HeaderSearchBar } from "./HeaderSearchBar";
import { HeaderSearchPanel } from "./HeaderSearchPanel";
import { HomeControls } from "./HomeControls";
import { useHeader } from "./headerContext";
import { HEADER_HEIGHT } from "./headerHeight";
import { useAppLayout } from "./layoutContext";
import { PageHeading } from "./PageHeading";

const TOAST_LIFE_AFTER_NAVIGATION = 3_000;

/** The bar above the page, which describes itself through `useToolbar` and `useAppTitle`. */
export function Header() {
  const { t } = useTranslation();
  const { getColor } = useConfig();
  const { isLarge } = useWindowSize();
  const { pathname, features, back, checkHome, setIsSidebarOpen } = useAppLayout();
  const { header, setSearch } = useHeader();
  const [isSearching, setIsSearching] = useState(false);

  // Runs on the first render too, so the search text starts out as an empty string.
  useEffect(() => {
    setSearch("");
    setIsSearching(false);
    // A message that comes later belongs to the new page, and has its whole time.
    const shown = shownToast$.message.get();
    const timer = setTimeout(() => {
      if (shown && shownToast$.message.get() === shown) Toast.hide();
    }, TOAST_LIFE_AFTER_NAVIGATION);
    // Moving on again within the three seconds cancels this timer, and the next run starts a new
    // one for the message shown by then.
    return () => clearTimeout(timer);
  }, [pathname]);

  const isSearchable = header?.type === "list" || header?.type === "dashboard";
  // Derived on each render, so the panel goes away by itself when the window grows large or the
  // page stops being searchable. isSearching stays set in that case, and the panel returns once
  // the conditions hold again.
  const isPanelOpen = isSearching && isSearchable && !isLarge;
  const closePanel = () => setIsSearching(false);
  // A handler is passed only while the panel is open, so that a back request closes the search
  // first; otherwise this component asks for none.
  useBackRequest(isPanelOpen ? closePanel : undefined);

  // A large window counts as home on every page, which is why neither the back button nor the page
  // heading appears there.
  const isHome = isLarge || checkHome();
  const crumbs = crumbsOf(pathname, features, t);
  const ink = isLarge ? getColor("black", "white") : "white";
  const background = isLarge ? getColor("background") : getColor("primary", "background");
  // Used in two places that exclude each other: among the home controls for a dashboard, and
  // beside the heading for a list.
  const searchToggle = <HeaderButton icon="search" color={ink} onPress={() => setIsSearching(true)} />;

  if (isPanelOpen) {
    return (
      <>
        <View role="banner" style={[styles.bar, { backgroundColor: background }]}>
          <HeaderSearchBar color={ink} onClose={closePanel} />
        </View>
        <HeaderSearchPanel header={header} onClose={closePanel} />
      </>
    );
  }
  return (
    <View role="banner" style={[styles.bar, { backgroundColor: background }]}>
      {isLarge && <Breadcrumbs crumbs={crumbs} />}
      {!isLarge && isHome && (
        <HeaderButton
          icon="hamberger"
          size={36}
          color={ink}
          onPress={() => setIsSidebarOpen((wasOpen) => !wasOpen)}
        />
      )}
      {!isHome && <BackButton color={ink} onPress={back} />}
      {isHome ? (
        <HomeControls color={ink}>{!isLarge && header?.type === "dashboard" && searchToggle}</HomeControls>
      ) : (
        <>
          <PageHeading crumbs={crumbs} color={ink} />
          {header?.type === "list" && searchToggle}
          {header?.type === "detail" && <DetailMoreMenu items={header.more} color={ink} />}
          {(!header || header.type === "dashboard") && <View style={styles.balance} />}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    // Large letters need more.
    minHeight: HEADER_HEIGHT,
    flexDirection: "row",
    alignItems: "center",
    gap: space.md,
    paddingHorizontal: space.xl,
    zIndex: 2,
  },
  /** As wide as the back button, so that the title stands in the middle. */
  balance: { width: 32 },
});
