/*
 * Puts a header with one switch per setting above the page, and the contents next to the page
 * itself. It holds no state of its own: values come from `useSettings`, and each switch sends its
 * choice back through `change`.
 */
import type { PropsWithChildren } from "react";
import { StyleSheet, View } from "react-native";
import { StatusBarBackdrop } from "#/components/foundation/StatusBarBackdrop";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useConfig } from "#/core/hooks/useConfig";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { Contents } from "./Contents";
import { Segments } from "./Segments";
import { CHOICES, type Settings, useSettings } from "./settings";

/**
 * The keys are the names of the settings, and their order is that of the switches. Each one must
 * also exist in `CHOICES`; a setting without a label here gets no switch.
 */
const SWITCHES = { theme: "Theme", language: "Language", tenant: "Tenant", server: "Server" } as const;

/** The switches on top, the contents beside the page or, on a narrow window, above it. */
export function KitFrame({ children }: PropsWithChildren) {
  const { getColor } = useConfig();
  // `Contents` asks the same question for itself. Both have to agree, as its sidebar needs the row
  // and its strip the column.
  const { isLarge } = useWindowSize();
  const { settings, change } = useSettings();

  // A switch passes on only its own key, for instance `{ theme: choice }`.
  return (
    <View style={[styles.page, { backgroundColor: getColor("grey0", "black") }]}>
      <StatusBarBackdrop color={getColor("background")} />
      <View
        role="banner"
        style={[styles.header, { borderColor: getColor("divider"), backgroundColor: getColor("background") }]}
      >
        <Typography role="heading" aria-level={1} family="BOLD" size="lg">
          Component kit
        </Typography>
        <View style={styles.switches}>
          {(Object.keys(SWITCHES) as (keyof Settings)[]).map((name) => (
            <Segments<string>
              key={name}
              label={SWITCHES[name]}
              choices={CHOICES[name]}
              value={settings[name]}
              onChange={(choice) => change({ [name]: choice })}
            />
          ))}
        </View>
      </View>
      <View style={[styles.body, isLarge && styles.sideBySide]}>
        <Contents />
        {children}
      </View>
    </View>
  );
}

/**
 * `minHeight: 0` lets the body become lower than its content on the web, so that the parts inside
 * scroll and the header stays in view.
 */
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
  switches: { flexDirection: "row", flexWrap: "wrap", flexShrink: 1, gap: space.sm },
  body: { flex: 1, minHeight: 0 },
  sideBySide: { flexDirection: "row" },
});
