/*
 * Shows one assistant with a button to remove them and three sections of rights. The card changes
 * nothing itself: removal is the parent's callback, and the assistant and `onUpdate` pass straight
 * to the sections. Each of these reads and writes the codes of its own area, so they can all work
 * on the same record.
 */
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { Card } from "#/components/foundation/Card";
import { Divider } from "#/components/foundation/Divider";
import { IconTile } from "#/components/foundation/IconTile";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { userName } from "#/components/organization/staffRecord";
import { useLocalized } from "#/core/hooks/useLocalized";
import { formatDate } from "#/fhir/dates";
import {
  MangementAppointment,
  MangementAvailability,
  MangementConsultation,
  type RightsProps,
} from "./RightsSection";

/**
 * Removing is required, while `onUpdate` is inherited as optional; without it the sections write
 * into the assistant object.
 */
interface ManagementCardProps extends RightsProps {
  onRemove: () => void;
}

/** One assistant of a doctor and what they may do. */
export function ManagementCard({ assistant, onRemove, onUpdate }: ManagementCardProps) {
  const { t } = useTranslation();
  const dateText = useLocalized(formatDate);
  // Localized from the record's `lastUpdated`. If that gives no text, the whole line is dropped,
  // label included.
  const added = dateText(assistant.meta?.lastUpdated, "LL");
  // One object for all three sections, so they can't end up with different records or callbacks.
  const rights = { assistant, onUpdate };
  return (
    <Card bodyStyle={styles.body}>
      <View style={styles.header}>
        <IconTile icon="user-circle" />
        <View style={styles.texts}>
          <Typography family="SEMIBOLD">{userName(assistant)}</Typography>
          {added ? <Typography size="sm">{`${t("added_on")} ${added}`}</Typography> : null}
        </View>
        <Button type="clear" icon="delete" color="warning" onPress={onRemove} />
      </View>
      <MangementAvailability {...rights} />
      <Divider />
      <MangementAppointment {...rights} />
      <Divider />
      <MangementConsultation {...rights} />
    </Card>
  );
}

const styles = StyleSheet.create({
  body: { gap: space.lg },
  header: { flexDirection: "row", alignItems: "center", gap: space.md },
  texts: { flex: 1 },
});
