/*
 * Draws a bar with the day's name between two arrows, and the caller's content beneath it. It
 * holds no state: the text and both handlers come in as props, so whoever renders it decides which
 * day is shown and what a press does. Both arrows are one component, told apart by id, label and
 * rotation.
 */
import type { PropsWithChildren } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { SmallPressable } from "#/components/foundation/SmallPressable";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useConfig } from "#/core/hooks/useConfig";
import { Icon } from "#/icons/Icon";

interface LayoutProps {
  /** Names the day. */
  current: string;
  onPrev: () => void;
  onNext: () => void;
}

/** A day with arrows to those beside it. */
export function Layout({ current, onPrev, onNext, children }: PropsWithChildren<LayoutProps>) {
  const { t } = useTranslation();
  return (
    <View style={styles.page}>
      <View style={styles.bar}>
        <Arrow
          id="appointments-day-previous"
          label={t("ui.date_picker.previous")}
          isTurned
          onPress={onPrev}
        />
        <Typography aria-live="polite" family="BOLD" color="primary" align="center" style={styles.current}>
          {current}
        </Typography>
        <Arrow id="appointments-day-next" label={t("ui.date_picker.next")} onPress={onNext} />
      </View>
      {children}
    </View>
  );
}

interface ArrowProps {
  id: string;
  label: string;
  isTurned?: boolean;
  onPress: () => void;
}

/**
 * A single glyph serves both directions: `isTurned` rotates it by 180 degrees. The icon alone says
 * nothing to a screen reader, so `label` has to carry the meaning.
 */
function Arrow({ id, label, isTurned = false, onPress }: ArrowProps) {
  const { getColor } = useConfig();
  return (
    <SmallPressable id={id} role="button" aria-label={label} onPress={onPress} style={styles.arrow}>
      <Icon
        name="arrow-right"
        size={24}
        color={getColor("primary", "white")}
        style={isTurned && styles.turned}
      />
    </SmallPressable>
  );
}

/**
 * `minHeight: 0` lets the page become smaller than its content on the web, so a scrolling child
 * stays within it. `flexShrink` makes a long day name give way, while the arrows keep their fixed
 * 44 by 44.
 */
const styles = StyleSheet.create({
  page: { flex: 1, minHeight: 0, gap: space.md },
  bar: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: space.md },
  current: { fontSize: 16, flexShrink: 1 },
  arrow: { width: 44, height: 44, alignItems: "center", justifyContent: "center" },
  turned: { transform: [{ rotate: "180deg" }] },
});
