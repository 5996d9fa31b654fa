/*
 * Draws a card that can't be pressed, with a calendar icon in the theme's disabled colour above a
 * centred notice. The caller's style comes last in the list, so it can override the card's own
 * alignment, gap and padding, for instance to fit a strip or a column.
 */
import { useTranslation } from "react-i18next";
import { type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { ItemCard } from "#/components/foundation/ItemCard";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useConfig } from "#/core/hooks/useConfig";
import { Icon } from "#/icons/Icon";

/** Stands where a day has neither appointments nor free times. */
export function NothingOnDay({ style }: { style?: StyleProp<ViewStyle> }) {
  const { t } = useTranslation();
  const { theme } = useConfig();
  return (
    <ItemCard isPressable={false} style={[styles.card, style]}>
      <Icon name="calendar" size={50} color={theme.disabled} />
      <Typography align="center">{t("no_available_slot")}</Typography>
    </ItemCard>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: "center", justifyContent: "center", gap: space.md, padding: space.lg },
});
