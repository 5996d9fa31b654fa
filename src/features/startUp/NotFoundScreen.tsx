/*
 * Shown in place of a page when the address leads nowhere. It holds no state: the texts come from
 * the translations, the colours from the configuration, and the only way on is a link to the
 * dashboard that goes through the router.
 */
import { useRouter } from "expo-router";
import { useTranslation } from "react-i18next";
import { Pressable, StyleSheet, View } from "react-native";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useConfig } from "#/core/hooks/useConfig";
import { linkProps } from "#/platform/linkProps";

export function NotFoundScreen() {
  const { t } = useTranslation();
  const { getColor } = useConfig();
  // A push keeps the unknown address in the history, so going back from the dashboard leads here
  // again.
  const router = useRouter();

  // The English words stand in only where the translation comes back empty. The link gets both its
  // path and the push from linkProps.
  return (
    <View role="main" style={[styles.page, { backgroundColor: getColor("white", "background") }]}>
      <Typography family="BOLD" color="primary" style={styles.code}>
        404
      </Typography>
      <Typography role="heading" aria-level={1} family="MEDIUM" size="lg" align="center">
        {t("page_not_found") || "Page not found"}
      </Typography>
      <Pressable
        {...linkProps("/dashboard", () => router.push("/dashboard"))}
        style={({ pressed }) => [
          styles.button,
          { backgroundColor: getColor("primary") },
          pressed && styles.pressed,
        ]}
      >
        <Typography family="MEDIUM" size="sm" style={{ color: getColor("white", "black") }}>
          {t("go_home") || "Go to Dashboard"}
        </Typography>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: "center", justifyContent: "center", gap: space.md, padding: space.xl },
  code: { fontSize: 72 },
  button: { marginTop: space.md, paddingHorizontal: space.xl, paddingVertical: space.md, borderRadius: 8 },
  pressed: { opacity: 0.7 },
});
