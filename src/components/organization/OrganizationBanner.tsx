/*
 * Shows a hospital icon beside an organization's name, the labels of its type and its aliases, all
 * taken straight from the organization passed in. The remaining card props go to the outer card,
 * and the icon sits in a smaller card of its own.
 */
import type { Organization } from "fhir/r4";
import { StyleSheet, View } from "react-native";
import { Badge } from "#/components/foundation/Badge";
import { Card, type CardProps } from "#/components/foundation/Card";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useConfig } from "#/core/hooks/useConfig";
import { useLocalized } from "#/core/hooks/useLocalized";
import { labelsOf } from "#/fhir/display";
import { Icon } from "#/icons/Icon";

/**
 * A style can't be passed, and a bodyStyle wouldn't take effect, as the row layout is set after
 * the caller's props.
 */
type OrganizationBannerProps = Omit<CardProps, "style"> & { organization: Organization };

/** Who an organization is. */
export function OrganizationBanner({ organization, id, ...rest }: OrganizationBannerProps) {
  const labels = useLocalized(labelsOf);
  const { theme } = useConfig();
  const { name, type, alias = [] } = organization;
  return (
    <Card {...rest} id={id} size="sm" bodyStyle={styles.row}>
      <Card id={`${id}-logo`} size="sm" style={styles.logo}>
        <Icon name="hospital" size={64} color={theme.secondary} />
      </Card>
      <View style={styles.texts}>
        <Typography size="xl" family="MEDIUM">
          {name}
        </Typography>
        <Typography size="sm">{labels(type)}</Typography>
        <View style={styles.aliases}>
          {alias.map((other, position) => {
            // The position keeps a repeated alias apart: "Clinic" in places 0 and 2 gives
            // "Clinic-0" and "Clinic-2".
            const badgeId = `${other}-${position}`;
            return <Badge key={badgeId} id={badgeId} value={other} />;
          })}
        </View>
      </View>
    </Card>
  );
}

/**
 * The automatic top margin pushes the aliases to the foot of the text column, and the logo stays
 * white whatever the theme.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: space.md },
  logo: { backgroundColor: "#fff", alignSelf: "flex-start" },
  texts: { flex: 1, gap: space.sm },
  aliases: { flexDirection: "row", flexWrap: "wrap", gap: space.sm, marginTop: "auto" },
});
