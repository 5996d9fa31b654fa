/*
 * Draws a large spinner in the theme's secondary text colour, with a translated label because it
 * has no visible text.
 */
import { useTranslation } from "react-i18next";
import { ActivityIndicator as Spinner, StyleSheet, View } from "react-native";
import { useConfig } from "#/core/hooks/useConfig";
import { textColor } from "./textColor";

/** Fills the place of a page that is loading. */
export function ActivityIndicator() {
  const { t } = useTranslation();
  const config = useConfig();
  return (
    <View style={styles.box}>
      <Spinner aria-label={t("loading")} size={60} color={textColor(config, "secondary")} />
    </View>
  );
}

/**
 * `flex: 1` takes the free height, in which the spinner is then centred.
 */
const styles = StyleSheet.create({ box: { flex: 1, alignSelf: "center", justifyContent: "center" } });
