/*
 * Draws an entry of the sidebar in one of four forms: an action, an external link, a link to a
 * page, or a heading with links below it. NavItem separates actions from links, NavLink picks
 * among the link forms, and all of them end in Entry, which does the drawing. The layout context
 * tells which page is active and carries out navigation. On a narrow rail, entries shrink to their
 * icons and links below a heading can't be folded away.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { elementId } from "#/components/foundation/elementId";
import { SmallPressable } from "#/components/foundation/SmallPressable";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useConfig } from "#/core/hooks/useConfig";
import { Icon, type IconName } from "#/icons/Icon";
import { linkProps } from "#/platform/linkProps";
import { openExternalLink } from "#/platform/openLink";
import { type FeatureLink, useAppLayout } from "./layoutContext";
import { useIsRail } from "./useIsRail";

/**
 * Label and icon are left out because NavItem takes them as its own props, under "name" and
 * "icon".
 */
type LinkProps = Omit<FeatureLink, "label" | "icon"> & {
  /** Only the very page marks the entry, not those below it. */
  exact?: boolean;
};

/**
 * An entry either has an onPress of its own or describes a link, and the presence of onPress is
 * what tells them apart.
 */
type NavItemProps = {
  id?: string;
  icon: IconName;
  /** A translation key or a translated text. */
  name: string;
} & (LinkProps | { onPress: () => void });

/** One entry of the sidebar: a link to a page, perhaps with links below it, or an action. */
export function NavItem({ id, icon, name, ...target }: NavItemProps) {
  if ("onPress" in target) return <Entry id={id} icon={icon} name={name} onPress={target.onPress} />;
  return <NavLink id={id} icon={icon} name={name} {...target} />;
}

function NavLink({
  href,
  exact = false,
  external = false,
  features,
  ...look
}: LinkProps & Pick<EntryProps, "id" | "icon" | "name">) {
  // All hooks stand before the early returns, so their order stays the same even if an entry
  // changes its form.
  const { checkActive } = useAppLayout();
  const isRail = useIsRail();
  const open = useOpenPage();
  // Links below a heading start unfolded. The choice is local to this entry and is lost when it
  // unmounts.
  const [isOpen, setIsOpen] = useState(true);

  // Comes before the check for features, so an external link never shows links below it and is
  // never marked as active.
  if (external) return <Entry {...look} href={href} onPress={() => openExternalLink(href)} />;
  if (!features) {
    return <Entry {...look} href={href} isActive={checkActive(href, exact)} onPress={() => open(href)} />;
  }
  // In the full sidebar the heading has no href and only folds its links. It carries the active
  // mark just while folded, since the link below shows it otherwise. On the rail it becomes a link
  // to its own page. The keys of features are suffixes: "/records" with "/labs" opens
  // "/records/labs".
  return (
    <View>
      <Entry
        {...look}
        href={isRail ? href : undefined}
        isActive={!isOpen && checkActive(href, isRail)}
        isExpanded={isRail ? undefined : isOpen}
        onPress={() => (isRail ? open(href) : setIsOpen(!isOpen))}
      />
      {(isOpen || isRail) && (
        <View style={isRail ? styles.railLinks : styles.links}>
          {Object.entries(features).map(([suffix, [label, icon]]) => (
            <View key={suffix} style={styles.subRow}>
              {!isRail && <View style={styles.tick} />}
              <View style={styles.subEntry}>
                <Entry
                  href={href + suffix}
                  icon={icon}
                  name={label}
                  isActive={checkActive(href + suffix)}
                  onPress={() => open(href + suffix)}
                />
              </View>
            </View>
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * Gives a function that opens a page and, on a small screen, closes the sidebar so that the page
 * isn't left pushed aside. On a large screen the sidebar stays as it is.
 */
function useOpenPage() {
  const { navigate, setIsSidebarOpen, isScreenLarge } = useAppLayout();
  return (href: string) => {
    navigate(href);
    if (!isScreenLarge) setIsSidebarOpen(false);
  };
}

interface EntryProps {
  id?: string;
  /** Of a link. */
  href?: string;
  icon: IconName;
  name: string;
  isActive?: boolean;
  /** Of the links below, where they can be hidden. */
  isExpanded?: boolean;
  onPress: () => void;
}

/**
 * The presence of href decides between a link and a button. The accessible name is set explicitly
 * because the rail shows no text, and the arrow appears only when isExpanded is given, so plain
 * links have none.
 */
function Entry({ id, href, icon, name, isActive = false, isExpanded, onPress }: EntryProps) {
  const { t } = useTranslation();
  const { getColor } = useConfig();
  const isRail = useIsRail();
  // The active entry has a white background, so it needs an ink other than the white used for the
  // rest.
  const ink = isActive ? getColor("primary", "black") : "white";
  return (
    <SmallPressable
      {...elementId(id)}
      {...(href === undefined ? { role: "button", onPress } : linkProps(href, onPress))}
      aria-label={t(name)}
      aria-current={isActive ? "page" : undefined}
      aria-expanded={isExpanded}
      hitSlop={3}
      style={({ pressed }) => [
        styles.entry,
        isRail && styles.railEntry,
        isActive && styles.active,
        pressed && styles.pressed,
      ]}
    >
      <Icon name={icon} size={20} color={ink} />
      {!isRail && (
        <Typography
          numberOfLines={2}
          family={isActive ? "MEDIUM" : "REGULAR"}
          style={[styles.label, { color: ink }]}
        >
          {t(name)}
        </Typography>
      )}
      {isExpanded !== undefined && (
        <Icon
          name="arrow-right"
          size={20}
          color={ink}
          style={isExpanded ? styles.upwards : styles.downwards}
        />
      )}
    </SmallPressable>
  );
}

/**
 * Shared by the vertical line and the short ticks, so that they read as one drawing.
 */
const GUIDE = "rgba(255, 255, 255, 0.5)";

/**
 * The rail repeats the vertical and horizontal padding because the more specific values of "entry"
 * would win over a plain "padding". The right-pointing arrow is turned by 270 degrees to point up
 * when unfolded, and by 90 to point down when folded.
 */
const styles = StyleSheet.create({
  entry: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.md,
    borderRadius: 8,
    paddingVertical: space.sm,
    paddingHorizontal: space.md,
  },
  railEntry: { padding: space.sm, paddingVertical: space.sm, paddingHorizontal: space.sm },
  active: { backgroundColor: "white" },
  pressed: { opacity: 0.7 },
  label: { flex: 1, fontSize: 18, lineHeight: 20 },
  upwards: { transform: [{ rotate: "270deg" }] },
  downwards: { transform: [{ rotate: "90deg" }] },
  links: {
    marginLeft: space.xl,
    marginTop: space.sm,
    gap: space.sm,
    borderLeftWidth: 1,
    borderLeftColor: GUIDE,
  },
  railLinks: { marginTop: space.md, gap: space.md },
  subRow: { flexDirection: "row", alignItems: "center" },
  subEntry: { flex: 1 },
  tick: { width: 10, height: 1, backgroundColor: GUIDE },
});
