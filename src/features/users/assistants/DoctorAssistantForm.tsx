/*
 * Lets a doctor add and remove assistants and hands each one's rights to a card. `useAssistants`
 * supplies the assigned references and `assign`, which is given the complete new list for adding
 * as well as for removing. While the dialog is open, `Selector` reports its choice into `chosen`,
 * and saving merges that with what was assigned before. The cards come from matching the assigned
 * references against the `assistants` prop, so that prop has to contain a user for their card to
 * appear.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { elementId } from "#/components/foundation/elementId";
import { Placeholder } from "#/components/foundation/Placeholder";
import { Section } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { succeeds } from "#/components/foundation/succeeds";
import { Typography } from "#/components/foundation/Typography";
import { NumberInput } from "#/components/inputs/NumberInput";
import { Modal } from "#/components/overlays/Modal";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { getReferenceString } from "#/fhir/references";
import type { UserRecord } from "../userRecord";
import { ManagementCard } from "./ManagementCard";
import { Selector } from "./Selector";
import { useAssistants } from "./useAssistants";

interface DoctorAssistantFormProps {
  /** The signed-in doctor. */
  user: UserRecord;
  /** The users who can be chosen. */
  assistants: readonly UserRecord[];
  /** Stores an assistant whose rights have changed. */
  onAssistantUpdate?: (assistant: UserRecord) => unknown;
}

/** Who works for a doctor, and what they may do. */
export function DoctorAssistantForm({ user, assistants, onAssistantUpdate }: DoctorAssistantFormProps) {
  const { t } = useTranslation();
  const { isLarge } = useWindowSize();
  const [timeSlot, setTimeSlot] = useState<number | undefined>(1);
  const [isChoosing, setIsChoosing] = useState(false);
  // The dialog's choice so far, not yet assigned. Cancelling leaves it as it is; `open` clears it.
  const [chosen, setChosen] = useState<UserRecord[]>([]);
  const { assigned, assign } = useAssistants(user);
  // Keeps the order of `assistants`, not the order of assignment. An assigned reference without a
  // matching user gets no card, yet it stays in `assigned` and survives the next save.
  const shown = assistants.filter((assistant) => assigned.includes(getReferenceString(assistant)));

  // Emptied before showing, as a choice left from a cancelled round would enable the save button
  // at once and be assigned with the new one.
  function open() {
    setChosen([]);
    setIsChoosing(true);
  }

  async function save() {
    // Somebody without a name couldn't be told from the others.
    const isNameless = chosen.some(
      ({ firstName, lastName }) => firstName === undefined || lastName === undefined,
    );
    // The old references must be included because `assign` gets the whole list, and the set drops
    // those chosen again: assigned A and B with chosen B and C give A, B, C.
    const references = [...new Set([...assigned, ...chosen.map(getReferenceString)])];
    // Where `assign` is called, its outcome is awaited before closing, so after a failure the
    // dialog stays open with the choice intact.
    if (isNameless || (await succeeds(() => assign(references)))) setIsChoosing(false);
  }

  // Saving is offered only with at least one user chosen; otherwise `onSave` is undefined.
  // Removing filters by reference, so taking B out of A, B, C assigns A, C. The placeholder
  // depends on `shown`, not on `assigned`, and thus also appears if none of the assigned users is
  // among `assistants`.
  return (
    <Section
      size="sm"
      id="assistant-management"
      titleText={t("scheduling")}
      bodyStyle={styles.body}
      style={isLarge && styles.tall}
    >
      <View
        {...elementId("appointment-doctorassistantform-timeslot")}
        style={[styles.timeSlot, isLarge && styles.row]}
      >
        <View style={isLarge && styles.share}>
          <Typography family="MEDIUM">{`${t("time_slot")} (${t("minute")})`}</Typography>
          <Typography size="sm">{t("feature_user.doctor_assistant_form.timeslot_description")}</Typography>
        </View>
        <NumberInput
          id="appointment-doctorassistantform-timeslotinput"
          name="timeSlot"
          placeholder=""
          inputProps={{ "aria-label": t("time_slot") }}
          value={timeSlot}
          onChange={setTimeSlot}
          style={isLarge && styles.share}
        />
      </View>
      <Button
        id="appointment-doctorassistantform-assistantadd"
        color="secondary"
        icon="add-circle"
        title={t("feature_user.doctor_assistant_form.add_assistant")}
        onPress={open}
      />
      <Modal show={isChoosing} setShow={setIsChoosing} title={t("select_assistant")}>
        <Selector assistants={assistants} onSelectionChange={setChosen} />
        <CancelSaveDelete
          id="-cancelsavedelete"
          onCancel={() => setIsChoosing(false)}
          onSave={chosen.length > 0 ? save : undefined}
        />
      </Modal>
      {shown.map((assistant) => (
        <ManagementCard
          key={assistant.id}
          assistant={assistant}
          onRemove={() => assign(assigned.filter((reference) => reference !== getReferenceString(assistant)))}
          onUpdate={onAssistantUpdate}
        />
      ))}
      {shown.length === 0 && (
        <Placeholder icons={["user"]} text="feature_user.doctor_assistant_form.no_assistants" />
      )}
    </Section>
  );
}

/**
 * On large windows the time slot's text and input lie side by side, and `share` gives each half of
 * the row. Otherwise they are stacked and neither style applies.
 */
const styles = StyleSheet.create({
  tall: { minHeight: 600 },
  body: { gap: space.xl },
  timeSlot: { gap: space.md },
  row: { flexDirection: "row", alignItems: "center" },
  share: { flex: 1 },
});
