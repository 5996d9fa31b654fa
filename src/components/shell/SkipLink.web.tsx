/*
 * Places a button at the top left of the sidebar that moves the focus to the page's content, and
 * tracks its own focus to show or hide itself.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { space } from "#/components/foundation/spacing";
import { pageFocus } from "#/platform/pageFocus";

/** Spares who goes by keyboard the way through the sidebar; it shows only while it has the focus. */
export function SkipLink() {
  const { t } = useTranslation();
  const [isFocused, setIsFocused] = useState(false);

  return (
    <View style={[styles.place, !isFocused && styles.unseen]}>
      <Button
        id="ui-sidebar-skip"
        title={t("ui.app_layout.skip_to_content")}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        onPress={pageFocus.toContent}
      />
    </View>
  );
}

/**
 * Hidden by opacity, the button can still take the focus that reveals it; without pointer events
 * it catches no clicks meant for what lies below.
 */
const styles = StyleSheet.create({
  place: { position: "absolute", top: space.md, left: space.md, width: 220, zIndex: 1 },
  unseen: { opacity: 0, pointerEvents: "none" },
});
