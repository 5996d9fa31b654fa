/*
 * Draws a mock portal from the colours it is given: a bar in the primary colour and, beside it, a
 * block for each of the others. It keeps no state, so an edit in the form shows as soon as the
 * parent renders again. The frame and its ground come from the current theme instead, and so stay
 * as they are while colours are tried out.
 */
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { inkOn } from "#/components/foundation/readable";
import { Section } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useConfig } from "#/core/hooks/useConfig";
import { BRAND_COLOR_TEXTS } from "./brandColorTexts";
import type { BrandColor } from "./portalBranding";

interface PortalPreviewProps {
  id: string;
  colors: Record<BrandColor, string>;
}

/**
 * Primary is left out because it fills the bar. The order here is the order of the blocks.
 */
const BESIDE_THE_BAR = ["secondary", "warning", "success", "error", "disabled"] as const;

/** A small picture of the portal in the colours that are being chosen. */
export function PortalPreview({ id, colors }: PortalPreviewProps) {
  const { t } = useTranslation();
  const { theme } = useConfig();
  // The blocks are labelled with the titles that the form uses, so a block can be matched to its
  // input.
  const nameOf = (color: BrandColor) => t(BRAND_COLOR_TEXTS[color].titleKey);

  // Worked out from the chosen colour, since a fixed ink could vanish against some choices. The
  // text and the rule in the bar share it.
  const ink = { color: inkOn(colors.primary) };

  return (
    <Section id={id} size="sm" titleText={t("feature_organization.portal_settings.preview")}>
      <View style={[styles.portal, { backgroundColor: theme.white, borderColor: theme.divider }]}>
        <View style={[styles.bar, { backgroundColor: colors.primary }]}>
          <Typography size="sm" family="SEMIBOLD" style={ink}>
            {nameOf("primary")}
          </Typography>
          <View style={[styles.rule, { backgroundColor: ink.color }]} />
        </View>
        <View style={styles.items}>
          {BESIDE_THE_BAR.map((color) => (
            <View key={color} style={[styles.item, { backgroundColor: colors[color] }]}>
              <Typography size="sm" style={{ color: inkOn(colors[color]) }}>
                {nameOf(color)}
              </Typography>
            </View>
          ))}
        </View>
      </View>
    </Section>
  );
}

/**
 * Hidden overflow cuts the bar's square corners to the rounded frame.
 */
const styles = StyleSheet.create({
  portal: { flexDirection: "row", minHeight: 220, borderWidth: 0.5, borderRadius: 8, overflow: "hidden" },
  bar: { width: 90, paddingVertical: space.md, paddingHorizontal: space.sm, gap: space.md },
  rule: { height: 1, opacity: 0.5 },
  items: { flex: 1, padding: space.md, gap: space.md },
  item: { padding: space.md, borderRadius: 8 },
});
