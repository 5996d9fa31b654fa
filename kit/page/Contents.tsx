/*
 * Draws the links to the families of components and, grouped by feature, to the screens. A large
 * window gets a sidebar that scrolls down, a smaller one a strip that scrolls sideways. The
 * current settings are handed to each link, and the path decides which entry is marked as current.
 */
import { type Href, Link, usePathname } from "expo-router";
import { Fragment } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useConfig } from "#/core/hooks/useConfig";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { FAMILIES } from "../families";
import { SCREENS, screenLink } from "../screens";
import { useSettings } from "./settings";

/**
 * A `Set` keeps the order of first sight, so features stand in the order of their first screens.
 */
const FEATURES = [...new Set(SCREENS.map(({ feature }) => feature))];

/** The way to every family of components and every screen. */
export function Contents() {
  const { getColor } = useConfig();
  const { isLarge } = useWindowSize();
  const { settings } = useSettings();
  // Comes without the query, so the comparisons below hold whatever settings the address carries.
  const pathname = usePathname();
  const line = { borderColor: getColor("divider") };

  return (
    <ScrollView
      role="navigation"
      horizontal={!isLarge}
      showsHorizontalScrollIndicator={false}
      style={[isLarge ? styles.sidebar : styles.strip, line]}
      contentContainerStyle={isLarge ? styles.sidebarContent : styles.stripContent}
    >
      {FAMILIES.map(({ name, title }) => (
        <Entry
          key={name}
          title={title}
          href={{ pathname: "/[family]", params: { ...settings, family: name } }}
          isCurrent={pathname === `/${name}`}
        />
      ))}
      {FEATURES.map((feature) => (
        <Fragment key={feature}>
          <Typography family="SEMIBOLD" size="sm" color="primary">
            Screens: {feature}
          </Typography>
          {SCREENS.filter((screen) => screen.feature === feature).map((screen) => (
            <Entry
              key={screen.name}
              title={screen.title}
              href={screenLink(screen, settings)}
              isCurrent={pathname === `/screens/${feature}/${screen.name}`}
            />
          ))}
        </Fragment>
      ))}
    </ScrollView>
  );
}

/**
 * With `replace`, going through the entries does not pile up pages in the history.
 */
function Entry({ title, href, isCurrent }: { title: string; href: Href; isCurrent: boolean }) {
  return (
    <Link href={href} replace>
      <Typography family={isCurrent ? "SEMIBOLD" : "REGULAR"} size="sm" style={isCurrent && styles.current}>
        {title}
      </Typography>
    </Link>
  );
}

/**
 * A ScrollView grows by default; `flexGrow: 0` holds the sidebar to its width and the strip to its
 * height. The strip must not shrink either, or a tall page below could squeeze it.
 */
const styles = StyleSheet.create({
  sidebar: { flexGrow: 0, width: 200, borderRightWidth: 1 },
  sidebarContent: { padding: space.xl, gap: space.lg },
  strip: { flexGrow: 0, flexShrink: 0, borderBottomWidth: 1 },
  stripContent: { paddingHorizontal: space.xl, paddingVertical: space.md, gap: space.xl },
  current: { textDecorationLine: "underline" },
});
