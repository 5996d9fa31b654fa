/*
 * Lays out the free slots of one day as buttons, grouped by groupSlots with the help of the roles
 * and services. A press is remembered here and reported to the caller with its whole selection,
 * not just its time. Which button looks chosen follows selectedTime where the caller gives one,
 * and the remembered press otherwise, so the list works with or without a form behind it.
 */
import type { HealthcareService } from "fhir/r4";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useConfig } from "#/core/hooks/useConfig";
import { useLocalized } from "#/core/hooks/useLocalized";
import { timeKey } from "#/fhir/dates";
import { type FreeSlot, groupSlots, type ResolvedRole, type SlotSelection } from "./slotSelection";

export interface PractitionerAvailabilityProps {
  /** The free slots of one day. */
  availability: readonly FreeSlot[];
  roles?: readonly ResolvedRole[];
  services?: readonly HealthcareService[];
  /** "HH:mm" */
  selectedTime?: string;
  onChangeTimeSlot?: (selection: SlotSelection) => void;
}

/** A button for each free time of a day, below the facility or service that offers it. */
export function PractitionerAvailability({
  availability,
  roles = [],
  services = [],
  selectedTime,
  onChangeTimeSlot,
}: PractitionerAvailabilityProps) {
  const { type } = useConfig();
  const grouped = useLocalized(groupSlots);
  const [pressed, setPressed] = useState<string>();
  // Read once per render, so all buttons are measured against the same instant. No timer runs
  // here: a slot that passes meanwhile is disabled at the next render.
  const now = Date.now();

  // Two roles can offer the same start, so the time alone would mark both buttons. A selection
  // without a role has no key.
  const keyOf = ({ slot, role }: SlotSelection) => role && `${role} ${slot.start}`;

  function choose(selection: SlotSelection) {
    setPressed(keyOf(selection));
    onChangeTimeSlot?.(selection);
  }

  // A group must hold at least one selection, since its first one decides about the title. With
  // the type "ehr" only groups of a service get one; elsewhere a missing title becomes a
  // non-breaking space that keeps the line's height.
  return (
    <View style={styles.groups}>
      {grouped(availability, roles, services).map(({ key, title, selections }, group) => (
        <View key={key} style={styles.group}>
          {type !== "ehr" || selections[0].service ? (
            // A facility's name is read after its times, which must not slide away under a finger.
            <Typography family="MEDIUM">{title || "\u00a0"}</Typography>
          ) : null}
          <View role="group" aria-label={title} style={styles.times}>
            {selections.map((selection) => {
              const { start } = selection.slot;
              const time = timeKey(start);
              const isPast = Date.parse(start) < now;
              // A given selectedTime is compared by clock time alone: "09:00" marks the 09:00
              // button in each group that has one. Otherwise the key of the last press decides,
              // and the check for undefined keeps selections without a key from matching before
              // anything is pressed.
              const isChosen = selectedTime
                ? selectedTime === time
                : pressed !== undefined && pressed === keyOf(selection);
              return (
                <Button
                  key={`${selection.slot.id} ${start}`}
                  id={`ui-practitioneravailability-${group}-${time}`}
                  title={time}
                  color={isChosen ? "secondary" : "warning"}
                  aria-pressed={isChosen}
                  disabled={isPast}
                  containerStyle={styles.time}
                  onPress={() => choose(selection)}
                />
              );
            })}
          </View>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  groups: { gap: space.lg },
  group: { gap: space.sm },
  times: { flexDirection: "row", flexWrap: "wrap", gap: space.md },
  // Digits differ in width, and the times stand below each other.
  time: { minWidth: 84 },
});
