import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { elementId } from "#/components/foundation/elementId";
import { space } from "#/components/foundation/spacing";

interface TabPageProps {
  id?: string;
  labelKey: string;
  scrollEnabled: boolean;
  /** The surroundings scroll, so the page is as high as its content. */
  isFlat?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The content of one tab. */
export function TabPage({ id, labelKey, scrollEnabled, isFlat = false, style, children }: TabPageProps) {
  const { t } = useTranslation();
  const panel = { role: "tabpanel", "aria-label": t(labelKey), ...elementId(id) } as const;
  if (!scrollEnabled) {
    return (
      <View {...panel} style={[isFlat ? styles.end : styles.filling, style]}>
        {children}
      </View>
    );
  }
  return (
    <ScrollView
      {...panel}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={[isFlat ? styles.flat : styles.scrolling, style]}
      contentContainerStyle={styles.end}
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // Lists in it scroll by themselves.
  filling: { flexGrow: 1, flexShrink: 1, minHeight: 0 },
  flat: { flexGrow: 0, flexShrink: 0 },
  scrolling: { flex: 1 },
  end: { paddingBottom: space.xl },
});
