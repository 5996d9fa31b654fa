/*
 * Draws the row of controls at the right of the header: notifications, account and the mark of an
 * ongoing consultation, with language and theme added on a large window. Children come first in
 * the row, which is where the header puts its search button. Controls that lead somewhere go
 * through navigate from the app layout, while the theme is changed through the client.
 */
import type { PropsWithChildren } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { space } from "#/components/foundation/spacing";
import { LanguageInput } from "#/components/pickers/LanguageInput";
import { useClient } from "#/core/ClientProvider";
import { useConfig } from "#/core/hooks/useConfig";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { HeaderButton } from "./HeaderButton";
import { useHeader } from "./headerContext";
import { useAppLayout } from "./layoutContext";
import { OngoingConsultationMark } from "./OngoingConsultationMark";

/** What the header offers on every page of a large window, and on the home page of a small one. */
export function HomeControls({ color, children }: PropsWithChildren<{ color: string }>) {
  const { t } = useTranslation();
  const { setTheme } = useClient();
  // The theme button shows the theme it switches to, not the current one: in dark mode it has the
  // "light" icon and sets "light".
  const { isDarkMode, getColor } = useConfig();
  const { isLarge } = useWindowSize();
  const { navigate } = useAppLayout();
  // Only whether there are toasts matters here: one or twenty give the same dot, and none gives no
  // dot.
  const { toasts } = useHeader();

  return (
    <View style={styles.row}>
      {children}
      {isLarge && <LanguageInput size={32} />}
      <OngoingConsultationMark onPress={(id) => navigate(`/consultations/${id}`)} />
      <HeaderButton
        id="ui-applayout-header-notifications"
        icon="notification"
        color={color}
        label={t("notifications")}
        onPress={() => navigate("/notifications")}
      >
        {toasts.length > 0 && (
          <View style={[styles.dot, { backgroundColor: getColor(isLarge ? "primary" : "warning") }]} />
        )}
      </HeaderButton>
      {isLarge && (
        <View style={styles.faint}>
          <HeaderButton
            id="ui-applayout-header-theme"
            icon={isDarkMode ? "light" : "dark"}
            color={color}
            onPress={() => setTheme(isDarkMode ? "light" : "dark")}
          />
        </View>
      )}
      <HeaderButton
        id="ui-applayout-header-account"
        icon="user-circle"
        size={36}
        color={color}
        label={t("account")}
        onPress={() => navigate("/account")}
      />
    </View>
  );
}

/**
 * The automatic left margin pushes the row to the far end of the bar, whatever stands before it.
 * The dot is placed absolutely, so its coming and going doesn't move the icon.
 */
const styles = StyleSheet.create({
  row: { marginLeft: "auto", flexDirection: "row", alignItems: "center", gap: space.md },
  faint: { opacity: 0.75 },
  dot: { position: "absolute", top: 4, right: 6, width: 8, height: 8, borderRadius: 4 },
});
