/*
 * Draws the navigation in one of two frames around the same panel: a column that can narrow to a
 * rail, or a drawer over a dimmed page. Whether it is open lives in the app layout's state, which
 * the toggle, the backdrop and, in the drawer, the items at the bottom change; hovering is kept
 * apart, for the column alone. The links come from the tenant's list of features, matched with the
 * app's own and filtered by what the user may see.
 */
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { type PointerEvent, ScrollView, StyleSheet, View } from "react-native";
import { space } from "#/components/foundation/spacing";
import { Transition } from "#/components/foundation/Transition";
import { Typography } from "#/components/foundation/Typography";
import { Backdrop } from "#/components/overlays/Backdrop";
import { useConfig } from "#/core/hooks/useConfig";
import { useValue } from "#/core/hooks/useValue";
import { general$ } from "#/core/stores";
import { getExtensionCodes } from "#/fhir/extensions";
import { Icon } from "#/icons/Icon";
import { useBackRequest } from "#/platform/backRequest";
import { useBorrowedFocus } from "#/platform/borrowedFocus";
import { isFeatureVisibleForUser } from "./featureVisibility";
import { HEADER_HEIGHT } from "./headerHeight";
import { useAppLayout } from "./layoutContext";
import { NavItem } from "./NavItem";
import { SkipLink } from "./SkipLink";
import { useSidebarHover } from "./sidebarHover";
import { RAIL_WIDTH, SIDEBAR_WIDTH } from "./sidebarWidths";
import { TenantLogo, useHasTenantLogo } from "./TenantLogo";
import { useIsRail } from "./useIsRail";
import { useSignOut } from "./useSignOut";

/**
 * Shared by the toggle in the heading and by the drawer's focus handling, so both name the same
 * element.
 */
const TOGGLE_ID = "ui-sidebar-toggle";

/** A column beside the page, on a small window a drawer over it. */
export function Sidebar() {
  const { isScreenLarge } = useAppLayout();
  return isScreenLarge ? <Column /> : <Drawer />;
}

function Column() {
  const { setIsHoveringSidebar } = useSidebarHover();
  const isRail = useIsRail();
  // Entering counts only over the links, leaving only at the edge of the whole column, so moving
  // up to the heading doesn't end the hover.
  const hover = (isHovering: boolean) => (event: PointerEvent) => {
    // A finger has no way to hover: it would leave the sidebar open behind it.
    if (event.nativeEvent.pointerType !== "touch") setIsHoveringSidebar(isHovering);
  };
  return (
    <View
      onPointerLeave={hover(false)}
      style={[styles.column, { width: isRail ? RAIL_WIDTH : SIDEBAR_WIDTH }]}
    >
      <SkipLink />
      <Panel onReachLinks={hover(true)} />
    </View>
  );
}

function Drawer() {
  const { isSidebarOpen, setIsSidebarOpen } = useAppLayout();
  const close = () => setIsSidebarOpen(false);
  // A handler is given only while the drawer is open; a closed one has nothing to close.
  useBackRequest(isSidebarOpen ? close : undefined);
  useBorrowedFocus(isSidebarOpen, TOGGLE_ID);
  return (
    <Transition show={isSidebarOpen} mode="translate" style={styles.layer}>
      <View style={[StyleSheet.absoluteFill, styles.backdrop]}>
        <Backdrop id="ui-sidebar-backdrop" onPress={close} />
      </View>
      <View style={styles.drawer}>
        <Panel />
      </View>
    </Transition>
  );
}

interface PanelProps {
  /** Not of the heading: its button would run away from the pointer when the sidebar opens. */
  onReachLinks?: (event: PointerEvent) => void;
}

function Panel({ onReachLinks }: PanelProps) {
  const { theme, getColor } = useConfig();
  const isRail = useIsRail();
  // The feature links scroll by themselves, while the items below them stay in view however long
  // the list is.
  return (
    <View
      role="navigation"
      style={[styles.panel, isRail && styles.rail, { backgroundColor: getColor("primary", "black") }]}
    >
      <Heading isRail={isRail} />
      <Transition show={!isRail}>
        <View style={[styles.divider, { backgroundColor: theme.divider }]} />
      </Transition>
      <View onPointerEnter={onReachLinks} style={styles.body}>
        <ScrollView
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.items}
          style={styles.links}
        >
          <NavItem href="/dashboard" icon="home" name="ui.app_layout.dashboard" exact />
          <FeatureItems />
        </ScrollView>
        <View style={styles.items}>
          <DependentsItem />
          <LogoutItem />
        </View>
      </View>
    </View>
  );
}

function Heading({ isRail }: { isRail: boolean }) {
  const { title } = useConfig();
  const { t } = useTranslation();
  const hasLogo = useHasTenantLogo();
  const { isSidebarOpen, setIsSidebarOpen, isScreenLarge } = useAppLayout();
  // On a small window the heading stands in the drawer, where the toggle is there to close it. On
  // a large one the arrow follows the stored state alone: with the sidebar opened just by
  // hovering, it still points right.
  const pointsLeft = isSidebarOpen || !isScreenLarge;
  return (
    <View style={[styles.heading, isRail && styles.railHeading]}>
      {!isRail && (
        <>
          <TenantLogo size={36} color="white" />
          {!hasLogo && (
            <Typography numberOfLines={1} family="SEMIBOLD" style={styles.title}>
              {title}
            </Typography>
          )}
        </>
      )}
      <View style={!isRail && styles.toggle}>
        <Icon
          id={TOGGLE_ID}
          name="arrow-right"
          color="white"
          aria-label={t(pointsLeft ? "icons.menu-close" : "icons.menu")}
          onPress={() => setIsSidebarOpen((wasOpen) => !wasOpen)}
          style={pointsLeft && styles.turned}
        />
      </View>
    </View>
  );
}

function FeatureItems(): ReactNode {
  const { features } = useAppLayout();
  const { features: tenantFeatures = [] } = useConfig();
  const tenantType = useValue(general$.tenantSettings.type);
  const user = useValue(general$.userProfile);
  const userFeatures = getExtensionCodes(user, "features");

  // The tenant's list sets the order and the choice; a key the app has no link for draws nothing.
  return tenantFeatures.map((key) => {
    // The own-property check matters for names such as "constructor", which a plain lookup would
    // find on the object's prototype.
    const link = Object.hasOwn(features, key) ? features[key] : undefined;
    // For an "ehr" tenant a key must be among the user's codes, unless it is "training"; for a
    // "patient" tenant every linked key shows.
    if (!link || !isFeatureVisibleForUser(key, tenantType, userFeatures)) return null;
    const { label, ...target } = link;
    return <NavItem key={key} {...target} name={label} />;
  });
}

/** Leads to the user's menu, the one place where a dependent's record is unlocked with a code. */
function DependentsItem() {
  const { onDependentUnlock, setIsMenuOpen, setIsSidebarOpen, isScreenLarge, isLocked } = useAppLayout();
  // Without an unlock handler there is nothing to lead to, and a locked app doesn't offer this way
  // into the menu.
  if (!onDependentUnlock || isLocked) return null;
  return (
    <NavItem
      id="ui-sidebar-dependents"
      icon="family-member-history"
      name="ui.app_layout.dependents"
      onPress={() => {
        setIsMenuOpen(true);
        // Only the drawer gives way. On a large window the same call would change the state that
        // the column's toggle keeps.
        if (!isScreenLarge) setIsSidebarOpen(false);
      }}
    />
  );
}

/**
 * Unlike the item above it, this one stays while the app is locked, so a user who can't give the
 * PIN still finds the way out.
 */
function LogoutItem() {
  const signOut = useSignOut();
  const { setIsSidebarOpen, isScreenLarge } = useAppLayout();
  return (
    <NavItem
      id="ui-sidebar-logout"
      icon="logout"
      name="logout"
      onPress={() => {
        signOut();
        if (!isScreenLarge) setIsSidebarOpen(false);
      }}
    />
  );
}

/**
 * Both frames use zIndex 25, above the 20 of the notification cards. The column is absolute, so
 * its change of width pushes nothing aside by itself.
 */
const styles = StyleSheet.create({
  column: { position: "absolute", top: 0, bottom: 0, left: 0, zIndex: 25 },
  layer: { position: "absolute", top: 0, bottom: 0, left: 0, right: 0, zIndex: 25 },
  backdrop: { backgroundColor: "rgba(0, 0, 0, 0.75)" },
  drawer: { width: SIDEBAR_WIDTH, flex: 1 },
  panel: { flex: 1, minHeight: 0, paddingHorizontal: space.xl, overflow: "hidden" },
  rail: { paddingHorizontal: space.lg },
  heading: { height: HEADER_HEIGHT, flexDirection: "row", alignItems: "center", gap: space.md },
  railHeading: { justifyContent: "center" },
  title: { flex: 1, color: "white", fontSize: 24 },
  toggle: { marginLeft: "auto" },
  turned: { transform: [{ rotate: "180deg" }] },
  divider: { height: 0.5 },
  // The same in both widths: an icon stays in place when the sidebar opens under the pointer.
  items: { gap: space.md },
  body: { flex: 1, minHeight: 0, marginTop: space.xl, marginBottom: space.xl, gap: space.xl },
  links: { flex: 1 },
});
