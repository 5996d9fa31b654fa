/*
 * Shows a user's roles as a row of badges that wraps when it runs out of width. userRoles yields
 * the roles, and each one serves as the key, as the end of the badge's id and, through
 * userRoleKey, as the way to its translated text; a role must therefore not occur twice.
 */
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Badge } from "#/components/foundation/Badge";
import { space } from "#/components/foundation/spacing";
import { useConfig } from "#/core/hooks/useConfig";
import type { UserProfile } from "#/fhir/userProfile";
import { userRoleKey } from "#/i18n/keys";
import { userRoles } from "./staffRecord";

interface RoleBadgesProps {
  /** Root of the badges' ids. */
  id: string;
  /**
   * Handed to userRoles as it is, even when undefined.
   */
  user?: UserProfile;
  /**
   * Left out, the condition in the style list gives undefined, which React Native skips, and the
   * badges start at the edge.
   */
  align?: "center";
}

/** The roles of a member of staff. */
export function RoleBadges({ id, user, align }: RoleBadgesProps) {
  const { t } = useTranslation();
  const { getColor } = useConfig();
  return (
    <View style={[styles.row, align && styles.centred]}>
      {userRoles(user).map((role) => (
        <Badge
          key={role}
          id={`${id}-${role}`}
          type="bulk"
          status="black"
          value={t(userRoleKey(role))}
          textStyle={{ fontSize: 14, color: getColor("black", "white") }}
          badgeStyle={[
            styles.badge,
            { borderColor: getColor("divider"), backgroundColor: getColor("grey0") },
          ]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", gap: space.sm },
  centred: { justifyContent: "center" },
  badge: { borderWidth: 0.5, paddingHorizontal: space.md },
});
