/*
 * Shows the patient how a medicine has been taken and offers a button to log a dose. It holds no
 * log of its own: `intakes` and `adherence` come in as props, and `onTake` does the saving, after
 * which the owner is expected to pass the new log. From the intakes it derives today's dose and
 * the latest lines to show.
 */
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { ActionRow } from "#/components/foundation/ActionRow";
import { Button } from "#/components/foundation/Button";
import { Section } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { READ } from "#/components/foundation/typeScale";
import { useRunning } from "#/components/foundation/useRunning";
import { useLocalized } from "#/core/hooks/useLocalized";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { formatDate } from "#/fhir/dates";
import type { IntakeLog } from "#/services/treatmentsService";
import { intakeOfDay } from "./intakeOfDay";

interface TreatmentIntakeProps {
  id?: string;
  /** What is taken. */
  medicine?: string;
  intakes: IntakeLog["intakes"];
  /**
   * While absent, its line is left out, though the space for it stays reserved.
   */
  adherence?: IntakeLog["adherence"];
  /**
   * The promise should last until the work is over, as it is what `run` is given to follow.
   */
  onTake: () => Promise<unknown>;
}

/**
 * The list is cut from the front without sorting, so the order of `intakes` decides which five
 * appear. In a small window they stand two to a row and need three rows, the height that `longLog`
 * reserves; change both together.
 */
const SHOWN_INTAKES = 5;

/** Whether the medicine was taken, and a button to say that it just was. */
export function TreatmentIntake({
  id = "featurerecord-treatmentintake",
  medicine,
  intakes,
  adherence,
  onTake,
}: TreatmentIntakeProps) {
  const { t } = useTranslation();
  const dateText = useLocalized(formatDate);
  const { isRunning, run } = useRunning();
  const { isLarge } = useWindowSize();
  // The day is taken anew on each render, and the line for today appears only if `intakeOfDay`
  // finds an intake.
  const today = intakeOfDay(intakes, new Date());

  // With `expected` null there is nothing to measure against, so the text gives just the doses
  // taken and the days: `taken` 9 and `days` 30 go in as count 9 and days 30.
  return (
    <Section
      borderless
      size="sm"
      id={id}
      titleText={t("feature_record.treatment_intake.title")}
      bodyStyle={styles.body}
    >
      {medicine ? <Typography style={READ.title}>{medicine}</Typography> : null}
      <View style={styles.summary}>
        {adherence && (
          <Typography style={READ.plain}>
            {adherence.expected === null
              ? t("feature_record.treatment_intake.history", { count: adherence.taken, days: adherence.days })
              : t("feature_record.treatment_intake.adherence", { ...adherence })}
          </Typography>
        )}
        {today && (
          <Typography style={READ.plain}>
            {t("feature_record.treatment_intake.taken_today", {
              time: dateText(today.effectiveDateTime, "LT"),
            })}
          </Typography>
        )}
      </View>
      <ActionRow>
        <Button
          id={`${id}-take`}
          color="secondary"
          title={t("feature_record.treatment_intake.take")}
          loading={isRunning}
          onPress={() => run(onTake)}
          containerStyle={styles.button}
        />
      </ActionRow>
      <View style={[styles.log, !isLarge && styles.longLog]}>
        {intakes.slice(0, SHOWN_INTAKES).map((intake) => (
          <Typography key={intake.id} style={[READ.plain, !isLarge && styles.half]}>
            {dateText(intake.effectiveDateTime, "L LT")}
          </Typography>
        ))}
      </View>
    </Section>
  );
}

/**
 * Heights below are counted in lines of the text style used for these entries, so they follow it
 * when it changes.
 */
const LINE = READ.plain.lineHeight;

const styles = StyleSheet.create({
  body: { gap: space.sm },
  // The log arrives after the page, and must not push away what is being read.
  summary: { minHeight: 2 * LINE },
  log: { minHeight: LINE, flexDirection: "row", flexWrap: "wrap", columnGap: space.lg },
  longLog: { minHeight: 3 * LINE },
  // Digits differ in width, and the times stand below each other.
  half: { minWidth: "47%" },
  button: { flex: 1 },
});
