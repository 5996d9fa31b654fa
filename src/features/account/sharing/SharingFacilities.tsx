/*
 * Draws a card for each facility it is given, with badges for its ties to the patient, a switch
 * for whether it may read the record and, for an authorized one, a button to revoke that. It keeps
 * no state of its own: facilities, flags and callbacks come from the parent. A press goes back up
 * with the facility's `tenantId`, and the parent decides what to send and what to show next.
 */
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Badge } from "#/components/foundation/Badge";
import { Button } from "#/components/foundation/Button";
import { Card } from "#/components/foundation/Card";
import { Section } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import type { SharingFacility } from "#/services/sharingService";
import { AnsweredSwitch } from "../AnsweredSwitch";
import type { Whose } from "./useRecordOwner";

interface SharingFacilitiesProps {
  facilities: readonly SharingFacility[];
  /**
   * Handed to `t` as its options: with `context` "of", i18next takes the variant of a text that
   * ends in `_of` and can fill in `patient`. Without it the plain text is used.
   */
  whose: Whose;
  /** Whether the record is shared at all. */
  isActive: boolean;
  /**
   * Holds back the switches and revoke buttons of all cards, not just those of the card that was
   * pressed.
   */
  isBusy: boolean;
  /**
   * Gets the switch's new position, which runs opposite to the stored flag: a checked switch is a
   * facility that isn't `excluded`.
   */
  onMayRead: (tenantId: string, mayRead: boolean) => Promise<unknown>;
  onRevoke: (tenantId: string) => void;
}

/**
 * The order here is the order on the card: a facility that is enrolled and authorized, but has no
 * appointment, gets two badges, the enrolled one first. `as const` keeps the flags literal, so
 * that `facility[flag]` type-checks.
 */
const BADGES = [
  { flag: "enrolled", color: "primary", text: "record_sharing.patient.enrolled" },
  { flag: "appointment", color: "secondary", text: "record_sharing.patient.appointment" },
  { flag: "authorized", color: "success", text: "record_sharing.patient.authorized" },
] as const;

/** The facilities that have to do with the patient, and which of them may read the record. */
export function SharingFacilities({
  facilities,
  whose,
  isActive,
  isBusy,
  onMayRead,
  onRevoke,
}: SharingFacilitiesProps) {
  const { t } = useTranslation();
  // While the record isn't shared, a facility's switch is off and has no handler, even if the
  // facility isn't excluded. The revoke button looks only at `authorized` and `isBusy`, so it can
  // still be pressed then. Cards are keyed by `tenantId` and keep their identity when the list
  // changes, but their ids count positions and may move to another facility.
  return (
    <Section
      borderless
      size="sm"
      id="patient-sharing-facilities"
      titleText={t("record_sharing.patient.facilities", whose)}
      bodyStyle={styles.cards}
    >
      {facilities.length === 0 && <Typography>{t("record_sharing.patient.facilities_empty")}</Typography>}
      {facilities.map((facility, position) => (
        <Card
          key={facility.tenantId}
          id={`patient-sharing-facility-${position}`}
          role="group"
          aria-label={facility.name || facility.tenantId}
          title={facility.name || facility.tenantId}
          bodyStyle={styles.card}
        >
          <View style={styles.badges}>
            {BADGES.filter(({ flag }) => facility[flag]).map(({ flag, color, text }) => (
              <Badge
                key={flag}
                id={`patient-sharing-${flag}-${position}`}
                type="outline"
                status={color}
                value={t(text)}
              />
            ))}
          </View>
          <AnsweredSwitch
            id={`patient-sharing-facility-switch-${position}`}
            label={t("record_sharing.patient.allowed", whose)}
            checked={isActive && !facility.excluded}
            onChange={isActive && !isBusy ? (mayRead) => onMayRead(facility.tenantId, mayRead) : undefined}
          />
          {facility.authorized && (
            <Button
              id={`patient-sharing-revoke-${position}`}
              type="outline"
              color="error"
              title={t("record_sharing.patient.revoke")}
              disabled={isBusy}
              onPress={() => onRevoke(facility.tenantId)}
            />
          )}
        </Card>
      ))}
    </Section>
  );
}

const styles = StyleSheet.create({
  cards: { gap: space.md },
  card: { gap: space.md },
  badges: { flexDirection: "row", flexWrap: "wrap", gap: space.sm },
});
