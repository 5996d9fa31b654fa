import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { ScrollView, StyleSheet, View, type ViewStyle } from "react-native";
import { concealed } from "#/components/foundation/concealed";
import { elementId } from "#/components/foundation/elementId";
import { space } from "#/components/foundation/spacing";
import { inertProps } from "#/platform/inertProps";

interface TabPageProps {
  id?: string;
  labelKey: string;
  scrollEnabled: boolean;
  /** The surroundings scroll, so the page is as high as its content. */
  isFlat?: boolean;
  /** Another page is shown. This one goes on unseen, as wide as before, and so shows what is current when it comes back. */
  isBehind?: boolean;
  children: ReactNode;
}

/** The content of one tab. */
export function TabPage({
  id,
  labelKey,
  scrollEnabled,
  isFlat = false,
  isBehind = false,
  children,
}: TabPageProps) {
  const { t } = useTranslation();
  const panel = {
    role: "tabpanel",
    "aria-label": t(labelKey),
    ...elementId(id),
    ...inertProps(isBehind),
  } as const;
  if (!scrollEnabled) {
    return (
      <View {...panel} style={[isFlat ? styles.end : styles.filling, isBehind && BEHIND]}>
        {children}
      </View>
    );
  }
  return (
    <ScrollView
      {...panel}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={[isFlat ? styles.flat : styles.scrolling, isBehind && BEHIND]}
      contentContainerStyle={styles.end}
    >
      {children}
    </ScrollView>
  );
}

const BEHIND: ViewStyle = { ...StyleSheet.absoluteFill, ...concealed, overflow: "hidden" };

const styles = StyleSheet.create({
  // Lists in it scroll by themselves.
  filling: { flexGrow: 1, flexShrink: 1, minHeight: 0 },
  flat: { flexGrow: 0, flexShrink: 0 },
  scrolling: { flex: 1 },
  end: { paddingBottom: space.xl },
});
