/*
 * Turns an organization into a card with its code in front, its name as the title and a row of
 * count badges as the subtitle. The counts are read from integer extensions, in the order of the
 * COUNTS table, which also decides the order of the badges. Counts that are missing or zero are
 * dropped, and without any left the row isn't drawn.
 */
import type { Organization } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { recordCard } from "#/components/cards/recordCard";
import { Badge } from "#/components/foundation/Badge";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useConfig } from "#/core/hooks/useConfig";
import { getExtension } from "#/fhir/extensions";
import { Icon } from "#/icons/Icon";

/** A part of a facility or an insurer. */
export const Department = recordCard<Organization>((department) => ({
  prepend: getExtension(department, "code")?.valueString,
  title: department.name,
  subtitle: <Counts department={department} />,
}));

/** The counts that the server adds, with the ends of their ids and their names. */
const COUNTS = [
  ["users", "users", "ui.department.users"],
  ["services", "services", "ui.department.services"],
  ["subscribers", "subscribers", "ui.department.subscribers"],
  ["policies", "policies", "ui.department.policies"],
  ["facilities", "facilities", "ui.department.facilities"],
  ["geographicalAreas", "geographical_areas", "ui.department.geographical_areas"],
] as const;

function Counts({ department }: { department: Partial<Organization> }) {
  const { t } = useTranslation();
  const { type, getColor } = useConfig();
  const ink = getColor("white", "black");
  // Filters and maps in one pass, as an empty array adds nothing to the result. With 12 users, 0
  // policies and no other count, one badge remains, reading 12 and the translated word for users.
  const shown = COUNTS.flatMap(([url, name, key]) => {
    const count = getExtension(department, url)?.valueInteger;
    // A missing count and a count of zero are both falsy and fall out together. Services need the
    // configured type "ehr" as well.
    return count && (name !== "services" || type === "ehr") ? [{ name, text: `${count} ${t(key)}` }] : [];
  });
  // An empty row would still take up its top margin.
  if (shown.length === 0) return null;

  return (
    <View style={styles.counts}>
      {shown.map(({ name, text }) => (
        <Badge
          key={name}
          id={`ui-department-${department.id}-${name}`}
          value={name === "users" ? <UserCount text={text} ink={ink} /> : text}
        />
      ))}
    </View>
  );
}

/**
 * Stands in for the plain text that the other badges get as their value; icon and text are given
 * the same ink so that they match.
 */
const UserCount = ({ text, ink }: { text: string; ink: string }) => (
  <View style={styles.users}>
    <Icon name="user" size={14} color={ink} />
    <Typography size="sm" family="MEDIUM" style={{ color: ink }}>
      {text}
    </Typography>
  </View>
);

const styles = StyleSheet.create({
  counts: {
    alignSelf: "stretch",
    flexDirection: "row",
    flexWrap: "wrap",
    gap: space.md,
    marginTop: space.sm,
  },
  users: { flexDirection: "row", alignItems: "center", gap: space.sm, paddingHorizontal: space.sm },
});
