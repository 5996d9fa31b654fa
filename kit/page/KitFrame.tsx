import { Link } from "expo-router";
import type { PropsWithChildren } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { StatusBarBackdrop } from "#/components/foundation/StatusBarBackdrop";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useConfig } from "#/core/hooks/useConfig";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { FAMILIES } from "../families";
import { Segments } from "./Segments";
import { CHOICES, useSettings } from "./settings";

/** The switches on top, the families beside the samples or, on a narrow window, above them. */
export function KitFrame({ family, children }: PropsWithChildren<{ family: string }>) {
  const { getColor } = useConfig();
  const { isLarge } = useWindowSize();
  const { settings, change } = useSettings();
  const line = { borderColor: getColor("divider") };

  return (
    <View style={[styles.page, { backgroundColor: getColor("grey0", "black") }]}>
      <StatusBarBackdrop color={getColor("background")} />
      <View role="banner" style={[styles.header, line, { backgroundColor: getColor("background") }]}>
        <Typography role="heading" aria-level={1} family="BOLD" size="lg">
          Component kit
        </Typography>
        <View style={styles.switches}>
          <Segments
            label="Theme"
            choices={CHOICES.theme}
            value={settings.theme}
            onChange={(theme) => change({ theme })}
          />
          <Segments
            label="Language"
            choices={CHOICES.language}
            value={settings.language}
            onChange={(language) => change({ language })}
          />
          <Segments
            label="Tenant"
            choices={CHOICES.tenant}
            value={settings.tenant}
            onChange={(tenant) => change({ tenant })}
          />
        </View>
      </View>
      <View style={[styles.body, isLarge && styles.sideBySide]}>
        <ScrollView
          role="navigation"
          horizontal={!isLarge}
          showsHorizontalScrollIndicator={false}
          style={[isLarge ? styles.sidebar : styles.strip, line]}
          contentContainerStyle={isLarge ? styles.sidebarContent : styles.stripContent}
        >
          {FAMILIES.map(({ name, title }) => (
            <Link key={name} href={{ pathname: "/[family]", params: { ...settings, family: name } }} replace>
              <Typography
                family={name === family ? "SEMIBOLD" : "REGULAR"}
                size="sm"
                style={name === family && styles.current}
              >
                {title}
              </Typography>
            </Link>
          ))}
        </ScrollView>
        <ScrollView role="main" style={styles.main} contentContainerStyle={styles.samples}>
          {children}
        </ScrollView>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  header: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    gap: space.md,
    paddingHorizontal: space.xl,
    paddingVertical: space.md,
    borderBottomWidth: 1,
  },
  switches: { flexDirection: "row", flexWrap: "wrap", flexShrink: 1, gap: space.md },
  body: { flex: 1, minHeight: 0 },
  sideBySide: { flexDirection: "row" },
  sidebar: { flexGrow: 0, width: 200, borderRightWidth: 1 },
  sidebarContent: { padding: space.xl, gap: space.lg },
  strip: { flexGrow: 0, flexShrink: 0, borderBottomWidth: 1 },
  stripContent: { paddingHorizontal: space.xl, paddingVertical: space.md, gap: space.xl },
  current: { textDecorationLine: "underline" },
  main: { flex: 1 },
  samples: { width: "100%", maxWidth: 1160, alignSelf: "center", padding: space.lg, gap: space.lg },
});
