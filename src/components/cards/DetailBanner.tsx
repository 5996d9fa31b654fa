/*
 * Draws a row with a title and an issue date at the start and whatever control the caller hands in
 * at the end. The title falls back to the identifier read from the record. A title, date or
 * control that is missing leaves no empty element behind.
 */
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { type StyleProp, StyleSheet, type TextStyle, View } from "react-native";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useLocalized } from "#/core/hooks/useLocalized";
import { formatDate } from "#/fhir/dates";
import { resourceIdentifier } from "#/fhir/identifiers";

interface DetailBannerProps {
  item: object;
  /** In place of the number that the record is known by. */
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  date?: string;
  addon?: ReactNode;
}

/** The head of a record's details. */
export function DetailBanner({ item, title, titleStyle, date, addon }: DetailBannerProps) {
  const { t } = useTranslation();
  // A "T" in the date means that it carries a time: "2025-03-04T09:05" is written with "LL [•]
  // LT", where the brackets keep the bullet literal, and "2025-03-04" with "LL" alone.
  const dateText = useLocalized(formatDate);
  // With `||` an empty title falls back to the identifier just as an absent one does.
  const shownTitle = title || resourceIdentifier(item);
  return (
    <View style={styles.banner}>
      <View style={styles.texts}>
        {shownTitle ? (
          <Typography family="MEDIUM" color="primary" style={titleStyle}>
            {shownTitle}
          </Typography>
        ) : null}
        {date ? (
          <Typography size="sm">
            {t("ui.detail_banner.issued_on")} {dateText(date, date.includes("T") ? "LL [•] LT" : "LL")}
          </Typography>
        ) : null}
      </View>
      {addon && <View style={styles.addon}>{addon}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { flexDirection: "row", alignItems: "center", gap: space.md },
  texts: { flex: 1 },
  addon: { flexDirection: "row", alignItems: "center", gap: space.sm },
});
