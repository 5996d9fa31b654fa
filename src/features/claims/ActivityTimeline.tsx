/*
 * Draws dated entries as a vertical timeline, with a rail on the left and a card on the right of
 * each row. The entries are drawn in the order given, without sorting. Each row draws its own
 * piece of the line, which reaches across the gap to the next row, so that the pieces join into
 * one. An empty list gives a placeholder instead, and the window size decides whether a card has a
 * fixed width or fills the row.
 */
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Badge } from "#/components/foundation/Badge";
import { Card } from "#/components/foundation/Card";
import { iconSize } from "#/components/foundation/iconSizes";
import { Placeholder } from "#/components/foundation/Placeholder";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useConfig } from "#/core/hooks/useConfig";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import type { ThemeColorKey } from "#/core/tenant";
import { Icon } from "#/icons/Icon";

export interface Activity {
  /**
   * Goes only into the id of the badge, where a missing one leaves the part after the underscore
   * empty. Rows are keyed by their index, not by this.
   */
  id?: string;
  /** As the user reads it. */
  date: string;
  /** What stands in the badge. */
  status?: string;
  /**
   * Passed to the badge as its status, so it has no effect on an entry that has no `status` text.
   */
  color: ThemeColorKey;
  /**
   * Undefined and empty are treated alike: the card has no text line.
   */
  text?: string;
  recordedBy?: string;
}

interface ActivityTimelineProps {
  id?: string;
  /** In the order in which they are shown. */
  activities: readonly Activity[];
  /** Of the cards on a large window. */
  width?: number;
}

/**
 * Width of the rail and both sides of the circle. Half of it, 10, is the corner radius that makes
 * the square round.
 */
const CIRCLE = 20;

/** What happened, one below the other along a line. */
export function ActivityTimeline({ id, activities, width = 500 }: ActivityTimelineProps) {
  const { t } = useTranslation();
  const { theme, getColor } = useConfig();
  const { isLarge } = useWindowSize();
  // The hooks stand above this return because React needs them to run in the same order on each
  // render, with entries or without.
  if (activities.length === 0) {
    return <Placeholder id={id && `${id}-placeholder`} bordered size="md" text="no_data" />;
  }

  // With three entries, rows 0 and 1 let their line run `space.md` below the row, and row 2 ends
  // its line at 0, so nothing hangs below the last card. The circle comes after the line so that
  // its filled background covers it.
  return (
    <View style={styles.timeline}>
      {activities.map((activity, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: What happened has its place in time.
        <View key={index} style={styles.activity}>
          <View style={styles.rail}>
            <View
              style={[
                styles.line,
                { backgroundColor: theme.divider, bottom: index === activities.length - 1 ? 0 : -space.md },
              ]}
            />
            <View
              style={[
                styles.circle,
                { borderColor: theme.divider, backgroundColor: getColor("white", "black") },
              ]}
            />
          </View>
          <Card id="claimActivity" style={isLarge ? { width } : styles.filling} bodyStyle={styles.body}>
            <View style={styles.heading}>
              <Typography size="sm" color="primary" style={styles.date}>
                {activity.date || "—"}
              </Typography>
              {activity.status !== undefined && (
                <Badge
                  type="bulk"
                  id={`ClaimActivityLog_${activity.id ?? ""}`}
                  status={activity.color}
                  value={activity.status}
                />
              )}
            </View>
            {activity.text ? <Typography>{activity.text}</Typography> : null}
            {activity.recordedBy && (
              <View style={styles.recorder}>
                <Typography size="sm">{`${t("recorded_by")} : `}</Typography>
                <Icon name="user-circle" size={iconSize.inText} color={theme.primary} />
                <Typography size="sm">{activity.recordedBy}</Typography>
              </View>
            )}
          </Card>
        </View>
      ))}
    </View>
  );
}

/**
 * The `gap` of `timeline` and the negative `bottom` of the line both use `space.md`. Change them
 * together, or the line breaks between rows or runs into the next one.
 */
const styles = StyleSheet.create({
  timeline: { gap: space.md, marginTop: space.md },
  activity: { flexDirection: "row", gap: space.xl },
  rail: { width: CIRCLE, alignItems: "center" },
  line: { position: "absolute", top: 0, width: 1 },
  circle: { width: CIRCLE, height: CIRCLE, borderRadius: CIRCLE / 2, borderWidth: 1 },
  filling: { flex: 1 },
  body: { gap: space.sm },
  heading: { flexDirection: "row", alignItems: "center", gap: space.md },
  date: { flex: 1 },
  recorder: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: space.sm },
});
