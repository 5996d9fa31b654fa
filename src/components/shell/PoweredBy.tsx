/*
 * Stacks a translated caption over the application's logo, centred in a column that the caller can
 * place and style.
 */
import { useTranslation } from "react-i18next";
import { StyleSheet, View, type ViewProps } from "react-native";
import { elementId } from "#/components/foundation/elementId";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useConfig } from "#/core/hooks/useConfig";
import { Icon } from "#/icons/Icon";

/** Names the maker of the application. */
export function PoweredBy({ id, style, ...rest }: ViewProps) {
  const { t } = useTranslation();
  const { theme } = useConfig();
  // The caller's style comes after the column's own and so wins where both set the same thing; the
  // other props go to the outer view.
  return (
    <View {...elementId(id)} {...rest} style={[styles.column, style]}>
      <Typography family="ITALIC" align="center" style={styles.caption}>
        {t("ui.powered_by")}
      </Typography>
      <View style={styles.box}>
        <Icon name="logo" size={40} width={200} height={40} color={theme.primary} style={styles.logo} />
      </View>
    </View>
  );
}

/**
 * The box is as wide as the column and cuts off what stands out: in 160 of width, the 200 wide
 * logo loses 20 on each side.
 */
const styles = StyleSheet.create({
  column: { alignItems: "center", gap: space.sm },
  caption: { opacity: 0.6 },
  box: {
    alignSelf: "stretch",
    height: 40,
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
  },
  logo: { width: 200 },
});
